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

    /// <summary>Whether another device has the seat that the host has refused to this one, though the table stood already.</summary>
    /// <param name="players">Those who sit at the table, now that this device doesn't.</param>
    /// <param name="wasHostThere">The host has been there ever since this device was last in touch with it.</param>
    public static bool HasSeat(CountPlayersAtTable players, bool wasHostThere)
    {
        var isRepeated = lastRefusal is { } last && last.Game == players.GameID && last.At.IsWithin(memory);
        lastRefusal = (players.GameID, Calendar.Now);
        return isRepeated || players.IsFull || (wasHostThere && !players.IsEmpty);
    }

    /// <summary>For a host that can't be reached at all: its refusal says nothing of other devices.</summary>
    public static void ForgetRefusal() => lastRefusal = null;

    /// <summary>For a table that comes back by itself after a while: if the player has gone on at another device, the seat stays there.</summary>
    public static void GiveWayIfRefused(GameID game) => lastRefusal = (game, Calendar.Now);
}
