using System.Collections;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Vesk.utils.ids;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>Takes the player to a game that has left the lobby during a break in the connection, if it has begun with the player in it.</summary>
public sealed class EnterMissedGame(GameID gameID) : Command
{
    /// <summary>It has begun, and there is nothing more to say about it.</summary>
    public bool HasBegun { get; private set; }

    protected override IEnumerator execute()
    {
        var check = new CheckActiveInGame(gameID) { LogsErrors = false };
        yield return check;
        HasBegun = check.ActiveInGame || LobbySessionProvider.IsMatchStarting;
        if (HasBegun && !LobbySessionProvider.IsMatchStarting)
            yield return new EnterOnlineGame(new ZOVPlayTurnCommand(gameID, retry: 0, ZOVMatchTypes.CasualType));
    }
}
