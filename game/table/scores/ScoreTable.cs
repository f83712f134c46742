/*
 * Lays out what each number of tricks pays as a row of columns and lights, for each player, the
 * column that their count falls in. ShowChart merges equal neighbours into columns, rebuilds the
 * numbers and hands both Reach objects a list with one Stretch per count. ShowTricks changes only
 * a count; its Reach looks up the Stretch and glides there. A chart must therefore be shown before
 * a count other than zero is set.
 */
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>
/// What the tricks of the round pay, on one scale for both players. Each has a mark at the column that their tricks have reached: the
/// opponent's hangs above it, on the side of that plate, the player's stands below. Both columns are lit.
/// </summary>
internal sealed class ScoreTable : Component
{
    private const float Width = 292;
    private const float Height = 66;
    private const float NamesWidth = 70;
    private const float Margin = 4;
    private const float MarkSize = 28;
    private const float TricksY = -15;
    private const float PointsY = 12;

    [Authored] private Reach own = null!;
    [Authored] private Reach opponents = null!;
    [Authored] private RectangleTransform numbers = null!;

    public static SceneObject Build()
    {
        var table = new ScoreTable { numbers = Place.Fill() };
        return new SceneObject("Score table")
        {
            Place.Centre(Width, Height), table, Parts.Coat(Surfaces.ScoresInTable),
            Reach.Build(TableSide.Opponent).Its(out table.opponents), Reach.Build(TableSide.You).Its(out table.own),
            RowName("table.row.tricks", TricksY), RowName("table.row.points", PointsY),
            new SceneObject("Numbers") { table.numbers },
        };
    }

    /// <param name="ownPoints">For each number of tricks, from none on.</param>
    /// <param name="opponentsPoints">Some charts pay the computer otherwise.</param>
    public void ShowChart(IReadOnlyList<int> ownPoints, IReadOnlyList<int> opponentsPoints)
    {
        // Walks a copy, so that destroying the children can't disturb the loop.
        foreach (var old in numbers.Children.ToArray())
            old.gameObject.DestroyNow();

        // Pairs both players' pay, so a column ends where either changes: 0, 0, 1, 1 against 0, 0,
        // 1, 2 gives the columns 0–1, 2 and 3. Zip stops at the shorter chart.
        List<ScoreColumn> columns = [.. ScoreColumn.Of([.. ownPoints.Zip(opponentsPoints)])];
        List<Stretch> stretches = [];
        // The columns fill -76 to 142 of a table that reaches from -146 to 146. Two columns of 4
        // and 3 shares would split those 218 into about 125 and 93.
        var share = (Width - NamesWidth - Margin) / columns.Sum(static column => column.Width);
        var left = NamesWidth - Width / 2;
        foreach (var column in columns)
        {
            var stretch = new Stretch(left + column.Width * share / 2, column.Width * share);
            numbers.gameObject.Add(Number(column.Tricks, Letters.Text(15, FontWeight.Medium).In(Palette.Hex(0xdbe6e2)), stretch, TricksY));
            numbers.gameObject.Add(Number(PointsIn(column), Letters.Display(21).In(Palette.BrassLight), stretch, PointsY));
            // Repeats the stretch for each count in the column, so that the list can be indexed by
            // tricks: 7–9 adds three entries.
            stretches.AddRange(Enumerable.Repeat(stretch, column.Most - column.Fewest + 1));
            left += stretch.Width;
        }
        own.Follow(stretches);
        opponents.Follow(stretches);

        // All counts of a column pay alike, so the lowest speaks for them.
        string PointsIn(ScoreColumn column) => (ownPoints[column.Fewest], opponentsPoints[column.Fewest]) is var (yours, others) && yours == others
            ? $"{yours}"
            : $"{yours} <sprite name=\"{TextStyles.OpponentsIcon}\"> {others}";
    }

    public void ShowTricks(TableSide side, int count) => (side == TableSide.You ? own : opponents).Tricks = count;

    /// <summary>Those of its own side, unless two people have changed seats.</summary>
    public void Dress(TableSide side, TableSide colours) => (side == TableSide.You ? own : opponents).Colours = colours;

    private static SceneObject RowName(string key, float y) => new SceneObject("Row")
    {
        Place.Left(10, y, NamesWidth - 8, 24), Texts.Fitted(key, Letters.Text(14).In(Palette.QuietOnLacquer), Alignment.Left),
    }.Localized();

    private static SceneObject Number(string text, TextStyle style, Stretch column, float y) =>
        new(text) { Place.Centre(column.Width, 28, column.Middle, y), Texts.Fitted(text, style) };

    /// <summary>Where a column lies, from the middle of the table.</summary>
    private readonly record struct Stretch(float Middle, float Width);

    /// <summary>A player's mark, and the light on its column. Both glide there.</summary>
    private sealed class Reach : Component
    {
        private static readonly PanelLook Lit = Paints.Lined(Colour.White.At(0.15f), 9, Paints.Line(Colour.White.At(0.75f), 1.4f));

        [Authored] private RectangleTransform place = null!;
        [Authored] private Image mark = null!;
        [Authored] private Panel light = null!;
        private IReadOnlyList<Stretch> columns = [];
        private Tween? gliding;

        public TableSide Colours { set => (mark.Sprite, light.Colour) = (value.Mark(), value.Colour()); }

        public int Tricks
        {
            get;
            set
            {
                if (field == value)
                    return;
                field = value;
                gliding?.Stop();
                // Starts from where the light is now, even if a glide was stopped halfway. Counts
                // in one column share a stretch, so once it has arrived, going from 7 to 8 within
                // 7–9 starts no glide.
                var (from, to) = (new Stretch(place.AnchoredPosition.X, place.SizeDelta.X), columns[value]);
                if (from != to)
                    gliding = this.Tween(Timing.MarkGlides, way => Lie(new(Scalar.Lerp(from.Middle, to.Middle, way), Scalar.Lerp(from.Width, to.Width, way))));
            }
        }

        public static SceneObject Build(TableSide side)
        {
            // Initialisers run in the order written, and the setter of Colours writes to mark and
            // light, so it must come after them.
            var reach = new Reach
            {
                place = Place.Centre(0, Height),
                mark = new Image { BlocksRays = false },
                light = Parts.Coat(Lit),
                Colours = side,
            };
            // Negative is up. The mark's middle lies 43 from the table's, so it overlaps the edge
            // at 33 by 4.
            var edge = side == TableSide.You ? 1 : -1;
            return new SceneObject($"{side}")
            {
                reach.place, reach,
                new SceneObject("Light") { Place.Fill(2, 4, 2, 4), reach.light },
                new SceneObject("Mark") { Place.Centre(MarkSize, MarkSize, y: edge * (Height + MarkSize - 8) / 2), reach.mark },
            };
        }

        /// <param name="newColumns">For each number of tricks, from none on.</param>
        public void Follow(IReadOnlyList<Stretch> newColumns)
        {
            // A glide left running would go on pulling towards the old chart's column, so it ends
            // here and the light jumps.
            gliding?.Stop();
            columns = newColumns;
            // If the new chart is too short for the current count, its last column serves. The
            // chart needs at least one entry, or the index is -1 and throws.
            Lie(columns[Math.Min(Tricks, columns.Count - 1)]);
        }

        private void Lie(Stretch stretch) =>
            (place.AnchoredPosition, place.SizeDelta) = (new Vector2(stretch.Middle, 0), new Vector2(stretch.Width, Height));
    }
}
