using System.Collections;
using marro;
using Networking.game;
using ravirorade.match.commands;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Takes the player from the lobby to the table of a game that has just begun, or else to the landing menu with a reason.</summary>
/// <param name="matchType">One of <see cref="vesk.data.ZOVMatchTypes"/>.</param>
public sealed class EnterLobbyGame(ZYVGameSession gameSession, string matchType) : Command
{
    protected override IEnumerator execute()
    {
        var start = new PlayVeskOnlineMatch(gameSession, isRejoin: false, matchType, retries: 0);
        CommandUtil.Execute(start);
        // Once the table is on its way, the start has a curtain of its own, and two would lift one after the other.
        yield return new While(() => !start.Completed && Scenes.ActiveName == SceneNames.Menus).WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));
        while (!start.Completed)
            yield return null;
        if (ContinueGameFailed.IsSettled(start.Status()))
            yield break;

        yield return new ChangeScene(SceneNames.Menus, forced: true);
        yield return new RunLandingFlow();
        yield return new ContinueGameFailed(start.Status());
    }
}
