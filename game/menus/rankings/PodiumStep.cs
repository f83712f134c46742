/*
 * Builds a step of the podium and shows a player on it, or a sleeping figure while there is none.
 * Build creates both figures, the block and the labels once, and Show then only switches and
 * refills them. Both end in RiseTo, which sets the height of the block and moves the figures along
 * with it. The name and the points hang below the rail and stay where they are.
 */
using ravirorade.data;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Rooms;
using Tricks.Skins;
using Vesk.utils.localization;
using zyv.core.data;

namespace Tricks.Menus;

/// <summary>One of the three steps for the best players, with a figure on it. While it is free, the figure sleeps. Who shares a place stands equally high.</summary>
internal sealed class PodiumStep : Component
{
    private const float Rail = Room.RailAboveSeats;

    /// <summary>
    /// By number, with X as the middle of the step: the highest covers 235 to 405, between 62 to
    /// 218 and 422 to 578. Heights must fall from first to last, since a shared place borrows the
    /// height of an earlier entry.
    /// </summary>
    private static readonly (float X, float Width, float Height, string Suit, string Power, float Scale)[] Steps =
        [(320, 170, 158, "Bells", "Monarch", 1.1f), (140, 156, 96, "Bells", "Woodcutter", 0.97f), (500, 156, 64, "Moons", "Witch", 0.95f)];

    private static readonly PanelLook Brass = Paints.Inked(Paints.BrassFill, 0, 3);
    private static readonly PanelLook Ivory = Paints.Inked(Paints.IvoryFill, 0, 3);

    /// <summary>
    /// Counts from 0, whereas ranks count from 1.
    /// </summary>
    [Authored] private int number;
    [Authored] private SceneObject block = null!;
    [Authored] private SceneObject figures = null!;
    [Authored] private SceneObject winner = null!;
    [Authored] private SceneObject sleeper = null!;
    [Authored] private Label place = null!;
    [Authored] private Label playerName = null!;
    [Authored] private Label points = null!;

    /// <summary>For a <see cref="Room.Frame"/> before a room whose rail is at <see cref="Room.RailAboveSeats"/>.</summary>
    /// <param name="number">0 is the highest.</param>
    public static PodiumStep Build(int number)
    {
        var (x, _, height, suit, power, scale) = Steps[number];
        var top = Rail - height;
        var step = new PodiumStep
        {
            number = number,
            winner = Figures.Standing($"{suit}{power}", x, top, scale),
            sleeper = Figures.Standing($"Asleep{power}", x, top, scale),
            place = Texts.Fitted("", Letters.Display(44)),
            playerName = Texts.Fitted("", Letters.Display(20).In(Palette.Porcelain)),
            points = Texts.Fitted("", Letters.Text(15, FontWeight.Medium).In(Palette.QuietOnLacquer)),
        };
        step.playerName.IsRaw = true;
        step.figures = new SceneObject("Figures") { Place.Fill(), step.winner, step.sleeper };
        step.block = new SceneObject("Block")
        {
            new RectangleTransform(), Parts.Coat(number == 0 ? Brass : Ivory),
            new SceneObject("Place") { step.place },
        };
        if (number == 0)
            step.block.Add(Marks.Icon("trophy", 48, Palette.BrassDark).At(Place.Top(0, 84, 48, 48)));
        // Puts the step itself on the object, which is how callers get at its gameObject.
        _ = new SceneObject("Step")
        {
            Place.Fill(), step, step.figures, step.block,
            new SceneObject("Name") { Place.TopLeft(x - 88, Rail + 38, 176, 30), step.playerName },
            new SceneObject("Points") { Place.TopLeft(x - 88, Rail + 66, 176, 24), step.points },
        };
        // Only now, as it places the block, the label's object and the figures, which must all
        // exist.
        step.RiseTo(height);
        return step;
    }

    /// <summary>
    /// Null frees the step: the figure sleeps, name and points are empty, and the step shows its
    /// own place at its own height.
    /// </summary>
    public void Show(DataComposition? player)
    {
        (winner.IsActive, sleeper.IsActive) = (player is not null, player is null);
        var score = player?.GetOne<LeaderboardScoreData>();
        place.Text = $"{score?.Rank ?? number + 1}";
        playerName.Text = player?.GetOne<NameLookup>().Name;
        points.Text = score is null ? "" : L.LT(score.Points == 1 ? "leaderboard.points.one" : "leaderboard.points.many", score.Points);
        // A shared rank lifts a step to the height of the better one: a player of rank 2 on the
        // third step gives index 1 and so 96 instead of 64. The clamp keeps a step from sinking
        // below its own height, so rank 5 there still gives 64.
        RiseTo(Steps[Math.Clamp((score?.Rank ?? number + 1) - 1, 0, number)].Height);
    }

    private void RiseTo(float height)
    {
        var (x, width, ownHeight, _, _, _) = Steps[number];
        block.At(Place.TopLeft(x - width / 2, Rail - height, width, height));
        // The number keeps to the top 84 of a block, or to all of a lower one, such as the 64 of
        // the third step.
        place.gameObject.At(Place.AlongTop(Math.Min(height, 84)));
        // The figures were built for the step's own height, so only the difference counts. From 64
        // to 96 the top moves by -32 and the bottom by 32, which lifts them without changing their
        // size.
        figures.At(Place.Fill(0, ownHeight - height, 0, height - ownHeight));
    }
}
