using System.Collections;
using ravirorade.menus.commands;
using ravirorade.utils;
using tricks.vesk.networking;
using Vesk;
using Vesk.utils.ids;
using zyv.core.commands;

namespace tricks.menus.commands;

/// <summary>Looks whether a friend waits for the player at the table of a new game.</summary>
public sealed class FindChallenge : FailableCommand
{
    /// <summary>Of two challenges, in milliseconds. Whoever has had one for longer knows of it.</summary>
    private const long LongestCrossing = 30_000;

    private readonly AccountID friend;
    private readonly Func<IReadOnlyList<SaveMetaData>, long?> since;

    /// <param name="since">In Unix time, as the service counts it. The player knows of older challenges.</param>
    public FindChallenge(AccountID friend, long since) => (this.friend, this.since) = (friend, _ => since);

    /// <param name="own">The player's challenge to that friend, whose own may have crossed it.</param>
    public FindChallenge(AccountID friend, GameID own) =>
        (this.friend, since) = (friend, games => games.FirstOrDefault(game => game.gameID == own)?.createdAt - LongestCrossing);

    /// <summary>None also if nobody knows, or if the friend was challenged first: of two such games only the older one counts.</summary>
    public GameID? Game { get; private set; }

    /// <summary>The same, whoever has asked for it: the player may have done so on another device.</summary>
    public GameID? Open { get; private set; }

    protected override IEnumerator execute()
    {
        var request = new GetReconnectableGames(ZOVConstants.PlatformClient) { LogsErrors = false };
        yield return request;
        Outcome = request.Status();

        // Both players must find the same, so nothing may depend on a device, such as the order of letters.
        var beginning = since(request.Games);
        var first = request.Games.Where(game => game.createdAt > beginning && IsOpen(game)).MinBy(static game => (game.createdAt, game.gameID));
        Open = first?.gameID;
        if (first?.options.IsChallengeBy(friend) == true)
            Game = Open;
    }

    private bool IsOpen(SaveMetaData game) =>
        game.gameResults is null && TricksGameResults.IsFirstTrick(game.turnNumber)
        && game.options?.IsBetweenFriends() == true && game.names?.Exists(player => player.accountID == friend) == true;
}
