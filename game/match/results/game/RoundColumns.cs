/*
 * Builds and fills the scrolling grid of rounds: a row of headings and a row for each player, all
 * inside one content area that may be wider than its viewport. Build leaves the rows empty. The
 * players' rows must get their RoundScore columns before Show runs, which adds the headings, fills
 * those columns in place and may put a head start before them. Show adds on each call and clears
 * nothing, so it suits one call per instance.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk.networking;
using Vesk.utils.localization;

namespace Tricks.Matches;

/// <summary>
/// The middle of the last summary, with a column for each round. A few are wide and say all; up to twelve are narrow; more scroll
/// sideways, by a bar that keys can reach.
/// </summary>
internal sealed class RoundColumns : Element
{
    public const float HeadingHeight = 42;
    /// <summary>
    /// Eight more than PlayerRow.Height, which leaves that gap between the rows: the first begins
    /// at 42, the second at 144.
    /// </summary>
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
    /// <param name="headStarts">They get a column before the rounds, if anybody had one.</param>
    /// <returns>Whether the headings are bare numbers.</returns>
    public bool Show(TricksGameResultsEntry own, TricksGameResultsEntry opponents, (int Own, int Opponents) headStarts)
    {
        var rounds = own.roundScores?.Keys.ToList() ?? [];
        // One player's head start is enough: both rows then get the column, so that they stay in
        // line with the headings.
        var hasHeadStart = headStarts != (0, 0);
        var count = rounds.Count + (hasHeadStart ? 1 : 0);
        var areNarrow = count > MostWideColumns;
        // Up to 12 columns share the visible width; 15 make the content 15 / 12 = 1.25 times as
        // wide. The cast keeps the fraction. The element's own width must be settled by now.
        content.Width = Rectangle.Width * Math.Max(1, count / (float)MostColumnsInView);
        if (hasHeadStart)
            AddHeading(L.LT(areNarrow ? "match.endofgame.headstart.narrow" : "match.endofgame.headstart"));
        foreach (var round in rounds)
            AddHeading(areNarrow ? $"{round}" : TableWords.Round(round));

        foreach (var (row, entry, headStart) in new[] { (Own, own, headStarts.Own), (Opponents, opponents, headStarts.Opponents) })
        {
            // Pairs by position and stops at the shorter side, so the columns must stand in the
            // order of the entry's rounds. The head start is added afterwards; put in earlier, it
            // would be taken for the first round.
            foreach (var (column, (_, round)) in row.Children.Zip(entry.roundScores ?? []))
                column.Get<RoundScore>()!.Show(round, areNarrow);
            if (hasHeadStart)
                AddFirstColumn(row).ShowHeadStart(headStart, areNarrow);
        }
        return areNarrow;
    }

    private static RoundScore AddFirstColumn(Transform row)
    {
        // Build leaves a column inactive, so it is switched on here as well as moved to the front.
        var column = row.gameObject.Add(RoundScore.Build());
        (column.transform.Index, column.IsActive) = (0, true);
        return column.Get<RoundScore>()!;
    }

    /// <summary>
    /// The same layout values as in RoundScore.Build: the width is shared evenly, however long the
    /// words, and headings stay above their scores.
    /// </summary>
    private void AddHeading(string words) => headings.gameObject.Add(Heading(words).With(new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 }));
}
