using System.Collections;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>Takes the player to a lobby game that has begun unheard, as in a break of the connection, if the player is in it.</summary>
/// <param name="isWanted">Whether the player still waits for the game when it is found. None means yes.</param>
public sealed class EnterMissedGame(GameID gameID, Func<bool>? isWanted = null) : Command
{
    private const float LongestSearch = 10;

    /// <summary>It has begun, and there is nothing more to say about it.</summary>
    public bool HasBegun { get; private set; }

    protected override IEnumerator execute()
    {
        var check = new CheckActiveInGame(gameID) { LogsErrors = false };
        yield return check.InterruptAfter(LongestSearch);
        HasBegun = LobbySessionProvider.IsMatchStarting || (check.ActiveInGame && isWanted?.Invoke() != false);
        if (HasBegun)
        {
            yield return Finder.FindOrThrow<LobbySessionProvider>().SeatsElsewhere.Contains(gameID)
                ? new OfferToPlayHere(gameID)
                : new EnterOnlineGame(new ZOVPlayTurnCommand(gameID, retry: 0, ZOVMatchTypes.CasualType));
        }
    }
}
