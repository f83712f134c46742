using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;
using tricks.vesk.networking;

namespace Tricks.Matches;

/// <summary>
/// The middle of the last summary, with a column for each round. A few are wide and say all; up to twelve are narrow; more scroll
/// sideways, by a bar that keys can reach.
/// </summary>
internal sealed class RoundColumns : Element
{
    public const float HeadingHeight = 42;
    public const float RowPitch = 102;

    private const int MostWideColumns = 5;
    private const int MostColumnsInView = 12;

    [Authored] public Transform Own = null!;
    [Authored] public Transform Opponents = null!;

    [Authored] private Transform headings = null!;
    [Authored] private RectangleTransform content = null!;

    public static SceneObject Build()
    {
        var columns = new RoundColumns
        {
            content = Place.AlongLeft(0),
            headings = Place.AlongTop(HeadingHeight),
            Own = Place.AlongTop(PlayerRow.Height, y: HeadingHeight),
            Opponents = Place.AlongTop(PlayerRow.Height, y: HeadingHeight + RowPitch),
        };
        var bar = new ScrollBar { Direction = TrackDirection.LeftToRight, Navigation = new Navigation(NavigationMode.Vertical) };
        return new SceneObject("Rounds")
        {
            new RectangleTransform(), new HitArea(), columns,
            new ScrollView { Content = columns.content, HorizontalBar = bar, ScrollsHorizontally = true, ScrollsVertically = false },
            new SceneObject("Viewport")
            {
                Place.Fill(0, 0, 0, 14), new Mask(),
                new SceneObject("Columns") { columns.content, Row("Headings", columns.headings), Row("You", columns.Own), Row("Opponent", columns.Opponents) },
            },
            Lists.Bar(bar).At(Place.AlongBottom(10, left: 8, right: 8)),
        };

        static SceneObject Row(string name, Transform place) => new(name) { place, new HorizontalLayout { ExpandsHeight = true } };
    }

    public static SceneObject Heading(string words) =>
        Texts.Line(words, Letters.Text(15, FontWeight.Medium).In(Palette.QuietInk), Alignment.Centre).Named("Heading");

    /// <summary>Once each player's row holds a <see cref="RoundScore"/> for each round.</summary>
    /// <returns>Whether the headings are bare numbers.</returns>
    public bool Show(TricksGameResultsEntry own, TricksGameResultsEntry opponents, TricksScoreChart chart)
    {
        var rounds = own.roundScores?.Keys.ToList() ?? [];
        var areNarrow = rounds.Count > MostWideColumns;
        content.Width = Rectangle.Width * Math.Max(1, rounds.Count / (float)MostColumnsInView);
        foreach (var round in rounds)
            headings.gameObject.Add(Heading(areNarrow ? $"{round}" : TableWords.Round(round)).With(new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 }));

        foreach (var (row, entry) in new[] { (Own, own), (Opponents, opponents) })
        {
            foreach (var (column, (_, round)) in row.Children.Zip(entry.roundScores ?? []))
                column.Get<RoundScore>()!.Show(chart.BandName(round.tricksWon), round.treasuresTaken, areNarrow);
        }
        return areNarrow;
    }
}
