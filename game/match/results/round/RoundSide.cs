/*
 * Lays out one half of a round's summary and counts its points up. Build mirrors the positions by
 * side and leaves the labels empty; the name, the band and the figures for tricks and Treasures
 * are filled from outside. Prepare must follow that, since it reads the band's text; it stores the
 * round in score and shows the state before the tricks count. ShowBand and CountUp then return the
 * tweens that bring in the rest, and Show redraws points, total, distance to the goal and bar for
 * each number counted.
 */
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;
using tricks.vesk.networking.effects;
using Vesk.utils.localization;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>One player's half of a round's summary: the player's on the left, the opponent's as its mirror image.</summary>
internal sealed class RoundSide : Component
{
    /// <summary>
    /// The centre of the line, not its top; RoundSummary puts the caption between the halves at the
    /// same height.
    /// </summary>
    public const float ForTricksY = 217;
    public const float ForTreasuresY = 251;

    private const float NameWidth = 240;

    private static readonly PanelLook BandLook = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Ink, 3), Paints.Line(Palette.Brass, 1.4f, inside: 5));

    [Authored] public Label PlayerName = null!;
    [Authored] public Label Band = null!;
    [Authored] public Label Tricks = null!;
    [Authored] public Label ForTricks = null!;
    [Authored] public Label ForTreasures = null!;
    [Authored] public Label Points = null!;
    [Authored] public Label Total = null!;

    [Authored] private Label bandNote = null!;
    [Authored] private Label toGo = null!;
    [Authored] private Image medallion = null!;
    [Authored] private ProgressBar bar = null!;

    /// <summary>
    /// Won includes the Treasures. With 15 points now, 6 of them for this round's tricks and 2 for
    /// its Treasures, Before is 7, Treasures 2 and Won 8: the count runs from 2 to 8, the total
    /// from 9 to 15.
    /// </summary>
    private (int Before, int Treasures, int Won, int Goal) score;

    public static Vector2 MedallionSize => new(204, 204);

    public static SceneObject Build(TableSide side)
    {
        // The sign of x in Around: the player's medallion stands at -262, the opponent's at 262.
        var outwards = side == TableSide.You ? -1 : 1;
        var inwards = side == TableSide.You ? Alignment.Right : Alignment.Left;
        var half = new RoundSide
        {
            PlayerName = Texts.Fitted("", Letters.Display(24)),
            Band = new Label("", Letters.Display(21).In(Palette.BrassLight), Alignment.Centre) { Wraps = false, Margins = new Border(20, 0), BlocksRays = false },
            Tricks = Texts.Fitted("", Letters.Display(30).In(side.ColourOnPorcelain())),
            Points = Texts.Fitted("", Letters.Display(72).In(side.BrightColourOnPorcelain()), inwards),
            ForTricks = Texts.Fitted("", Letters.Display(26)),
            ForTreasures = Texts.Fitted("", Letters.Display(26)),
            Total = Texts.Fitted("", Letters.Display(42)),
            bandNote = Texts.Fitted("", Letters.Text(15, FontWeight.Medium).In(Palette.QuietInk)),
            toGo = Texts.Fitted("", Letters.Text(15, FontWeight.Medium).In(Palette.QuietInk)),
            medallion = new Image { BlocksRays = false },
            bar = new ProgressBar { IsOpponents = side == TableSide.Opponent, BlocksRays = false },
        };
        half.PlayerName.IsRaw = true;
        return new SceneObject($"{side}")
        {
            Place.Fill(), half,
            new SceneObject("Medallion") { Around(262, 136, MedallionSize.X, MedallionSize.Y), half.medallion },
            new SceneObject("Band") { Around(262, 226, 0, 36), new ContentFitter { Width = Fit.Preferred }, Parts.Coat(BandLook), half.Band },
            new SceneObject("Player")
            {
                Around(262, 270, NameWidth + 37, 40), new HorizontalLayout { Spacing = 7, Alignment = Alignment.Centre },
                new SceneObject("Mark") { LayoutElement.Fixed(30, 30), new Image(side.Mark()) { BlocksRays = false } },
                new SceneObject("Name") { half.PlayerName },
            },
            new SceneObject("Tricks") { Around(262, 310, 300, 44), half.Tricks },
            new SceneObject("Band's meaning") { Around(262, 339, 300, 22), half.bandNote },
            new SceneObject("Points") { Around(78, 151, 120, 104), half.Points },
            new SceneObject("For tricks") { Around(92, ForTricksY, 44, 38), half.ForTricks },
            new SceneObject("For Treasures") { Around(92, ForTreasuresY, 44, 38), half.ForTreasures },
            new SceneObject("Bar") { Around(205, 478, 270, 16), half.bar },
            new SceneObject("To go") { Around(205, 502, 270, 22), half.toGo },
            new SceneObject("Total") { Around(380, 478, 68, 62), half.Total },
        };

        // Takes the centre, while Place.Top wants the upper edge: the medallion, 204 high around
        // 136, begins at 34. The central pivot lets the band grow from its middle.
        RectangleTransform Around(float x, float y, float width, float height) => Place.Top(outwards * x, y - height / 2, width, height).WithPivot(0.5f, 0.5f);
    }

    /// <summary>Shows the player as their plate did, Treasures included. <see cref="CountUp"/> then adds what the tricks have brought.</summary>
    public void Prepare(EntityComponent player, EndOfRoundEffectEntry round)
    {
        var points = round.endOfRoundPoints + round.treasuresTaken;
        // The player's points already contain this round, so it is taken off again to get the
        // starting total. The goal is at least 1, because ShareOfGoal divides by it.
        score = (player.GetOne<PlayerData>().Points - points, round.treasuresTaken, points, Math.Max(1, player.Setup().victoryScore));
        medallion.Sprite = PlayerFigures.Medallion(player);
        bandNote.gameObject.IsActive = false;
        // Without a name for the band there is nothing to explain: the note's text is left alone
        // and the band is switched off below.
        if (Band.Text.Length > 0)
            bandNote.Text = L.LT("match.endofround.band", TricksOfBand(player.Setup().scoreChart, round.tricksWon), Band.Text);
        PlayerName.WrapIfLong(NameWidth);
        // Fixed for the whole count. Show sets NewlyWon to what comes on top of it, so this must
        // be set before Show.
        bar.Done = ShareOfGoal(score.Before);
        Band.transform.LocalScale = Vector3.Zero;
        Band.gameObject.IsActive = Band.Text.Length > 0;
        Show(score.Treasures);
    }

    public Tween ShowBand()
    {
        bandNote.gameObject.IsActive = true;
        return Band.transform.PopUp();
    }

    public Tween CountUp() => this.Count(from: score.Treasures, to: score.Won, Show);

    /// <summary>All numbers of tricks that bear the same name, such as "4–6".</summary>
    private static string TricksOfBand(TricksScoreChart chart, int tricks)
    {
        // The index is the number of tricks, 0 included, hence the + 1. For 5 tricks, bands that
        // end below 5 are passed over and one for 4–6 is taken. This relies on rising order, and
        // First throws if the tricks exceed the last band.
        List<string> names = [.. Enumerable.Range(0, TricksScoreChartUtils.MostTricks(chart) + 1).Select(count => chart.BandName(count))];
        return ScoreColumn.Of(names).First(band => band.Most >= tricks).Tricks;
    }

    private void Show(int counted)
    {
        Points.Text = L.LT("match.endofround.points", counted);
        Total.Text = $"{score.Before + counted}";
        toGo.Text = (score.Goal - score.Before - counted) switch
        {
            <= 0 => L.LT("match.endofround.there"),
            1 => L.LT("match.endofround.togo.one"),
            var points => L.LT("match.endofround.togo", points),
        };
        // Both shares are clamped, so the bar never runs past its end: with a goal of 20, 18
        // before and 6 counted, Done is 0.9 and NewlyWon 0.1, not 0.3.
        bar.NewlyWon = ShareOfGoal(score.Before + counted) - bar.Done;
    }

    private float ShareOfGoal(int points) => Scalar.Clamp01(points / (float)score.Goal);
}
