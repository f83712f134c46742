using ravirorade.match.commands;
using Stage;
using Vesk.utils.ids;

namespace zyv.core.match;

/// <summary>
/// Notices that the player sits at the same game on another device. There the seat then stays: whoever sits down last has the game in
/// hand.
/// </summary>
/// <remarks>A host refuses a seat that is taken in the same words as one that it has forgotten. But it doesn't forget twice in a row.</remarks>
internal static class SecondDevice
{
    private static readonly TimeSpan memory = TimeSpan.FromMinutes(2);

    private static (GameID Game, DateTimeOffset At)? lastRefusal;

    static SecondDevice() => Host.Made += static () => lastRefusal = null;

    /// <summary>For a player whom the host has refused, though the table stood already.</summary>
    /// <param name="players">At the table, where this one isn't any more.</param>
    /// <param name="wasHostThere">Since this device was last in touch with it.</param>
    public static bool HasSeat(CountPlayersAtTable players, bool wasHostThere)
    {
        var isRepeated = lastRefusal is { } last && last.Game == players.GameID && last.At.IsWithin(memory);
        lastRefusal = (players.GameID, Calendar.Now);
        return isRepeated || players.IsFull || (wasHostThere && !players.IsEmpty);
    }

    /// <summary>The host can't be reached at all, so that it has refused the player says nothing of other devices.</summary>
    public static void ForgetRefusal() => lastRefusal = null;

    /// <summary>The table comes back by itself after a while in which the player may have gone on elsewhere. There the seat then stays.</summary>
    public static void GiveWayIfRefused(GameID game) => lastRefusal = (game, Calendar.Now);
}
