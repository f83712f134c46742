using marro.matchMaking;
using Networking.game.messages.pbm;
using tricks.vesk.networking;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.notifications;

namespace ravirorade.menus.commands;

/// <summary>What the service tells of a game that has begun, waits for the player or has ended: maybe by several notices, and by some only later.</summary>
internal static class GameNotices
{
    /// <summary>The player knows how the game stands, and needn't hear of it until something new happens there.</summary>
    public static void Settle(GameID game) => Settle(game, static _ => true);

    /// <summary>The player knows that the game waits, but not how it ends.</summary>
    public static void SettleTurn(GameID game) => Settle(game, static notice => notice.Payload is PBMTurnReady or PBMMatchFound);

    private static void Settle(GameID game, Func<Notification, bool> isKnown)
    {
        Finder.FindOrThrow<PlayQueue>().SetTurnPlayed(game);
        if (Finder.FindOrThrow<Notifications>() is not { Initialized: true } notices)
            return;
        foreach (var notice in notices.All.Where(notice => GameOf(notice) == game && isKnown(notice)).ToList())
            notices.Acknowledge(notice);
    }

    private static GameID? GameOf(Notification notice) => notice.Payload switch
    {
        PBMTurnReady turn => turn.GameID,
        PBMMatchFound match => match.GameID,
        PBMGameResigned resignation => resignation.GameID,
        TricksGameResults results => results.GameID ?? results.saveData?.gameID,
        _ => null,
    };
}
