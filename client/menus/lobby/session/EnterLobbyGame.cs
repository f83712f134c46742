using System.Collections;
using Networking.game;
using ravirorade.match.commands;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>Takes the player from the lobby to the table of a game that has just begun, or else to the landing menu with a reason.</summary>
/// <param name="matchType">One of <see cref="vesk.data.ZOVMatchTypes"/>.</param>
public sealed class EnterLobbyGame(ZYVGameSession gameSession, string matchType) : Command, ILeadsToTable
{
    protected override IEnumerator execute()
    {
        var start = new PlayVeskOnlineMatch(gameSession, isRejoin: false, matchType, retries: 0);
        yield return start.UntilTableCurtain();
        if (ContinueGameFailed.IsSettled(start.Status()))
            yield break;

        yield return new ChangeScene(SceneNames.Menus, forced: true);
        yield return new RunLandingFlow();
        yield return new ContinueGameFailed(start.Status());
    }
}
