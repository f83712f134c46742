using System.Collections;
using zyv.core.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Says that the connection to the lobby is gone, and leads back to the landing menu. Once is enough, however many have noticed it.</summary>
public sealed class LeaveLostLobby : MenuStep
{
    /// <summary>A spinner would hide the message, and so would the one that follows when a form is sent.</summary>
    private static bool IsPlayerBusy => ShownIn(ModalScopes.Find().Curtain) is not null || ShownIn(ModalScopes.Find().Modal) is not (null or IYieldablePrompt);

    protected override IEnumerator execute()
    {
        if (CommandRegistry.GetRunningCommands().Any(other => other is LeaveLostLobby && other != this))
            yield break;

        while (!HasSceneEnded && IsPlayerBusy)
            yield return null;
        yield return Say("rankedselect.errors.connectfailed");
        GoOnWith(new RunLandingFlow());
    }

    private static IPrompt? ShownIn(ModalScope? scope) => GenericPrompterFinder.FindPrompterForScope(scope, fallbackToNoScope: false)?.CurrentPrompt;
}
