using System.Collections;
using ravirorade.match.commands;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Vesk;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>Lets the player choose a tutorial. If there is only one it begins at once, and anew whatever was saved of it.</summary>
public sealed class RunTutorialFlow : Command
{
    /// <summary>Then this flow must not follow a tutorial: the player would never get out.</summary>
    public static bool StartsAtOnce => Tutorials.Count == 1;

    private static IReadOnlyList<MatchInitData> Tutorials =>
        Finder.FindOrThrow<OfflineMatchesManager>().GetOfflineMatchesOfType(ZOVMatchTypes.TutorialType);

    protected override IEnumerator execute()
    {
        if (StartsAtOnce)
        {
            yield return CommandUtil.Execute(new PlayOfflineMatch(Tutorials[0].Clone()));
            yield break;
        }

        var screen = new TutorialSelectPrompt();
        yield return screen.ShowUntilAnswered();

        if (screen.Result is { } chosen && chosen.TryGetOne<RunTutorialChallengeGameFlow.TutorialToChallengeData>() is null)
            yield return runStartFailureFallback();
    }

    private static ExpectTable runStartFailureFallback() => new(otherwise: static () => new RunTutorialFlow());
}
