using tricks.vesk.selectionfilters;
using tricks.vesk.tutorialScripts;

namespace tricks.vesk.enums;

/// <summary>What a scenario adds to the game: what happens first, and what each player is held to.</summary>
public readonly record struct TricksChallengeNameInfo(
    Func<TricksMatch, Action> actions, Func<TricksMatch, TricksPlayer, TricksPlayerSelectionFiltering> selectionFilters);

/// <summary>The scripted scenarios, by the name that a match is set up with. Any other name plays an ordinary match.</summary>
public static class TricksChallengeNamesUtils
{
    public static IReadOnlyDictionary<string, TricksChallengeNameInfo> InfoForChallengeNames { get; } =
        new Dictionary<string, TricksChallengeNameInfo>
        {
            [TricksTutorial1Script.ScenarioName] = new(
                match => new TricksTutorial1Script(match).GetAction(),
                (match, player) => player.playerInitData is { isHuman: false }
                    ? new TricksTutorial1AISelectionFiltering(match)
                    : new TricksTutorial1HumanSelectionFiltering(match)),
        };

    public static Action? ActionFor(TricksMatch match) => InfoFor(match)?.actions(match);

    public static TricksPlayerSelectionFiltering? SelectionFilterFor(TricksMatch match, TricksPlayer player) =>
        InfoFor(match)?.selectionFilters(match, player);

    private static TricksChallengeNameInfo? InfoFor(TricksMatch match) =>
        match.TricksMatchInitData.scenarioName is { } name && InfoForChallengeNames.TryGetValue(name, out var info) ? info : null;
}
