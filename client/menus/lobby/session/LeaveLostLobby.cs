using System.Collections;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Says that the connection to the lobby is gone, and leads back to the landing menu. Once is enough, however many have noticed it.</summary>
public sealed class LeaveLostLobby : Command
{
    protected override IEnumerator execute()
    {
        if (CommandRegistry.GetRunningCommands().Any(other => other is LeaveLostLobby && other != this))
            yield break;

        yield return new DisplayGenericPrompt(
            ModalScopes.Find().Modal, new FlavoredDismissablePrompt(new LocalizableText("rankedselect.errors.connectfailed"), title: null));
        yield return new RunLandingFlow();
    }
}
