using System.Collections;
using tricks.match;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;
using zyv.core.match.selection;

namespace ravirorade.match.commands;

/// <summary>The beginning of every way that the player takes off a table, before the curtain falls.</summary>
internal static class LeavingTable
{
    /// <summary>Ends the open question, and shows nothing more of the match.</summary>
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

    /// <param name="resign">Otherwise the game can be continued later, unless it is live: that can't wait for the player.</param>
    public static IEnumerator TellServer(VeskMatch match, GameID gameID, bool resign) =>
        resign || match.IsLive ? new ResignOnlineGame(match, gameID) : match.LeavePlaymatWithoutResigning();

    /// <summary>Gives up a match whose rules run on this device.</summary>
    public static void Resign(VeskMatch match)
    {
        MatchOptions.TryFind()?.Resigned = true;
        match.Resign();
        match.DeleteSaveGame();
    }
}
