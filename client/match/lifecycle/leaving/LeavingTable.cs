using System.Collections;
using ravirorade.menus.commands;
using tricks.match;
using Vesk.utils.ids;
using vorn.src.matchMaking.messages;
using zyv.core;
using zyv.core.match;
using zyv.core.match.selection;

namespace ravirorade.match.commands;

/// <summary>What every way that the player takes off a table begins with. It is over before the curtain falls.</summary>
internal static class LeavingTable
{
    /// <summary>Nothing more is asked or shown.</summary>
    public static void StopPlay()
    {
        // An online match whose connection breaks now would lead the player back to a table.
        Finder.TryFind<VeskOnlineMatch>()?.LeavesByItself = false;

        // Pointers reach the cards until the curtain has fallen, and an answer would come too late.
        Selection.Get().EndOffer();
        var consumer = Finder.FindOrThrow<ZOVMatchMessageConsumer>();
        consumer.TerminateEarly();

        // The rules play on while the curtain falls, and what they send doesn't fit a mirror that has missed messages.
        consumer.Suspend();
    }

    /// <param name="resign">Otherwise the game can be continued later, if it isn't live.</param>
    public static IEnumerator? TellServer(VeskMatch match, GameID gameID, bool resign)
    {
        // A live game can't wait for the player. On a dead connection the word would be lost, and nobody would know.
        if ((resign || match.IsLive) && match is VeskOnlineMatch { IsInTouch: false })
            return new ResignLostGame(gameID);
        if (!resign)
            return match.LeavePlaymatWithoutResigning();
        match.Write(new ResignPBMGame(gameID));
        return null;
    }

    /// <summary>Gives up a match whose rules run on this device.</summary>
    public static void Resign(VeskMatch match)
    {
        MatchOptions.TryFind()?.Resigned = true;
        match.Resign();
        match.DeleteSaveGame();
    }
}
