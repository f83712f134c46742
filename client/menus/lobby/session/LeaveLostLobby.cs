using System.Collections;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;

namespace ravirorade.menus.commands;

/// <summary>Says that the connection to the lobby is gone, and leads back to the landing menu. Once is enough, however many have noticed it.</summary>
public sealed class LeaveLostLobby : Command
{
    protected override IEnumerator execute()
    {
        if (CommandRegistry.GetRunningCommands().Any(other => other is LeaveLostLobby && other != this))
            yield break;

        yield return new ShowMessage("rankedselect.errors.connectfailed");
        yield return new RunLandingFlow();
    }
}
