using System.Collections;
using zyv.core.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Says that the connection to the lobby is gone, and leads back to the landing menu. Once is enough, however many have noticed it.</summary>
public sealed class LeaveLostLobby : MenuStep
{
    /// <summary>Such as the spinner of another request, which would hide the message.</summary>
    private static bool IsSomethingAbove =>
        GenericPrompterFinder.FindPrompterForScope(ModalScopes.Find().Curtain, fallbackToNoScope: false)?.CurrentPrompt is not null;

    protected override IEnumerator execute()
    {
        if (CommandRegistry.GetRunningCommands().Any(other => other is LeaveLostLobby && other != this))
            yield break;

        while (!HasSceneEnded && IsSomethingAbove)
            yield return null;
        yield return Say("rankedselect.errors.connectfailed");
        GoOnWith(new RunLandingFlow());
    }
}
