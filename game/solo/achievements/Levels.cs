using Tricks.Table;
using vorn.src.challenges;

namespace Tricks.Solo;

/// <summary>The player's way up the tower, with a figure that stands for each step, and the tray that it unlocks.</summary>
internal static class Levels
{
    // The last one asks for no more than can be achieved without services.
    private static readonly (VornLevel Level, string Figure, Tray Tray)[] Steps =
    [
        (new(1, ChallengesRequired: 0, "level.apprentice"), "KeysSwan", Tray.Harbour),
        (new(2, ChallengesRequired: 3, "level.bellringer"), "BellsQuorl", Tray.WinterGarden),
        (new(3, ChallengesRequired: 8, "level.keykeeper"), "KeysWoodcutter", Tray.Forge),
        (new(4, ChallengesRequired: 14, "level.moonwatcher"), "MoonsWitch", Tray.Library),
        (new(5, ChallengesRequired: 21, "level.clockmaker"), "KeysMonarch", Tray.Theatre),
        (new(6, ChallengesRequired: 26, "level.master"), "BellsMonarch", Tray.UnderTheStars),
    ];

    public static VornLevel[] All => Array.ConvertAll(Steps, step => step.Level);

    public static string FigureOf(VornLevel level) => Array.Find(Steps, step => step.Level == level).Figure;

    public static Tray TrayOf(VornLevel level) => Array.Find(Steps, step => step.Level == level).Tray;
}
