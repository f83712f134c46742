using vorn.src.challenges;

namespace Tricks.Solo;

/// <summary>The player's way up the tower, and the figure that stands for each step.</summary>
internal static class Levels
{
    private static readonly (VornLevel Level, string Figure)[] Steps =
    [
        (new(1, ChallengesRequired: 0, "level.apprentice"), "KeysSwan"),
        (new(2, ChallengesRequired: 3, "level.bellringer"), "BellsQuorl"),
        (new(3, ChallengesRequired: 8, "level.keykeeper"), "KeysWoodcutter"),
        (new(4, ChallengesRequired: 14, "level.moonwatcher"), "MoonsWitch"),
        (new(5, ChallengesRequired: 21, "level.clockmaker"), "KeysMonarch"),
        (new(6, ChallengesRequired: 29, "level.master"), "BellsMonarch"),
    ];

    public static VornLevel[] All => Array.ConvertAll(Steps, step => step.Level);

    public static string FigureOf(VornLevel level) => Array.Find(Steps, step => step.Level == level).Figure;
}
