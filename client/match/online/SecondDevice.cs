using Stage;
using Vesk.utils.ids;

namespace zyv.core.match;

/// <summary>
/// Notices that the player sits at the same game on another device, so that the two don't take the seat from each other for ever.
/// </summary>
/// <remarks>A host refuses a seat that is taken in the same words as one that it has forgotten. But it doesn't forget twice in a row.</remarks>
internal static class SecondDevice
{
    private static readonly TimeSpan memory = TimeSpan.FromMinutes(2);

    private static (GameID Game, long At)? lastRefusal;

    static SecondDevice() => Host.Made += static () => lastRefusal = null;

    /// <summary>The host of that game has refused a player whose table stood already.</summary>
    /// <returns>Whether another device has taken the seat.</returns>
    public static bool NoteRefusal(GameID game)
    {
        var time = Host.Current.Time;
        var isRepeated = lastRefusal is { } last && last.Game == game && time.GetElapsedTime(last.At) < memory;
        lastRefusal = (game, time.GetTimestamp());
        return isRepeated;
    }

    /// <summary>The host can't be reached at all, so that it has refused the player says nothing of other devices.</summary>
    public static void ForgetRefusal() => lastRefusal = null;

    /// <summary>The table comes back by itself after a while in which the player may have gone on elsewhere. There the seat then stays.</summary>
    public static void GiveWayIfRefused(GameID game) => lastRefusal = (game, Host.Current.Time.GetTimestamp());
}
