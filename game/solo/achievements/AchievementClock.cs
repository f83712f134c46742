/*
 * Builds a clock face with a ring of sockets and a standing figure for each level, then shows
 * progress by switching these parts on and off. The constructor makes the whole scenery once, and
 * Show can be called again whenever the standing changes. Both work on the same portraits and
 * figures, so a refresh creates no scene objects.
 */
using offlineChallenges;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Rooms;
using Tricks.Skins;
using vorn.src.challenges;

namespace Tricks.Solo;

/// <summary>The room: the figure of the player's level before the clock, and round that a socket for each achievement, which fill one by one.</summary>
internal sealed class AchievementClock
{
    /// <summary>
    /// The level bar in AchievementsScreen is centred on this too: its left edge is 318 - 260 and
    /// its width 520.
    /// </summary>
    public const float Middle = 318;

    private const float Radius = 268;
    private const float SocketSize = 42;

    /// <summary>To either side of twelve o'clock: as far as the rail lets them be seen.</summary>
    private const float Degrees = 137;

    private static readonly PanelLook Socket = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Brass.At(0.6f), 1.6f));

    private readonly Image[] portraits;
    private readonly Dictionary<VornLevel, SceneObject> figures =
        Levels.All.ToDictionary(level => level, level => Figures.Standing(Levels.FigureOf(level), Middle, Room.RailAboveSeats, scale: 1.15f));

    public AchievementClock(int sockets)
    {
        portraits = [.. Enumerable.Range(0, sockets).Select(_ => new Image { BlocksRays = false })];
        var clock = new SceneObject("Clock") { Place.Centre(0, 0), TowerClock.Build(0.65f), portraits.Select(SocketFor).ToArray() };
        Scenery = Room.Beside(clock, Room.RailAboveSeats, [.. figures.Values]);
    }

    public SceneObject Scenery { get; }

    public void Show(IReadOnlyList<ChallengeDefinition> all, VornLevel current)
    {
        // Completed achievements keep the order of the full list but close up, so sockets fill
        // without gaps: if the first and fourth are done, they take sockets 0 and 1.
        var done = all.Where(achievement => achievement.LastCheckedProgressCompleted).ToList();
        foreach (var (index, portrait) in portraits.Index())
        {
            portrait.enabled = index < done.Count;
            if (portrait.enabled)
                portrait.Sprite = AchievementFace.Of(done[index]).Portrait;
        }
        foreach (var (level, figure) in figures)
            figure.IsActive = level == current;
    }

    private SceneObject SocketFor(Image portrait, int index)
    {
        // Spreads the sockets evenly from lower left over the top to lower right. With three
        // sockets the angles are -137, 0 and 137 degrees; at 0 the sine is 0 and the cosine 1,
        // which gives the place (0, -268), straight above the middle because y grows downwards.
        var (across, up) = MathF.SinCos(float.DegreesToRadians(Scalar.Lerp(-Degrees, Degrees, index / (portraits.Length - 1f))));
        return new SceneObject("Socket")
        {
            Place.Centre(SocketSize, SocketSize, Radius * across, -Radius * up),
            new SceneObject("Hole") { Place.Fill(4), Parts.Coat(Socket), Marks.Icon("trophy", 16, Palette.Brass.At(0.35f)).At(Place.Centre(16, 16)) },
            new SceneObject("Portrait") { Place.Fill(), portrait },
        };
    }
}
