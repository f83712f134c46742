using System.Collections;
using ravirorade.menus.commands;
using ravirorade.utils;
using tricks.vesk.networking;
using Vesk;
using Vesk.utils.ids;
using zyv.core.commands;

namespace tricks.menus.commands;

/// <summary>Looks whether a friend waits for the player at the table of a new game.</summary>
/// <param name="since">In Unix time, as the service counts it. The player knows of older challenges.</param>
public sealed class FindChallenge(AccountID friend, long since) : FailableCommand
{
    /// <summary>None also if nobody knows, or if the friend was challenged first: of two such games only the older one counts.</summary>
    public GameID? Game { get; private set; }

    protected override IEnumerator execute()
    {
        var request = new GetReconnectableGames(ZOVConstants.PlatformClient) { LogsErrors = false };
        yield return request;
        Outcome = request.Status();
        if (request.Games.Where(IsOpen).MinBy(static game => (game.createdAt, $"{game.gameID}")) is { } first && first.options.IsChallengeBy(friend))
            Game = first.gameID;
    }

    private bool IsOpen(SaveMetaData game) =>
        game.gameResults is null && game.createdAt > since && TricksGameResults.IsFirstTrick(game.turnNumber)
        && game.options?.IsBetweenFriends() == true && game.names?.Exists(player => player.accountID == friend) == true;
}
