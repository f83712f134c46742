/*
 * Keeps the latest countdown of each account and brings the timers on the table in line with it.
 * DisplayTimer and HideTimer change the dictionary and then call ShowAll, which compares each
 * timer with the countdown of whoever sits at its seat now. RegisterTimer adds a further timer for
 * the near seat and shows it at once, so that it joins a countdown already running.
 */
using System.Collections;
using marro;
using marro.match.timers;
using Stage;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using Vesk.utils.ids;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// Shows each player's countdown on that player's plate, and the near player's also on every further timer that offers itself. It
/// remembers them, since one may come before the table is laid, and players may change seats.
/// </summary>
internal sealed class PlateTimers : Component, ITimerInterface, IOnStarted
{
    /// <summary>
    /// Keyed by account and not by seat, so an entry stays right when the seats are filled later or
    /// swapped.
    /// </summary>
    private readonly Dictionary<AccountID, Countdown> countdowns = [];
    private readonly List<AnimateTimer> further = [];

    [Authored] private TricksPlayersController seats = null!;
    [Authored] private AnimateTimer own = null!;
    [Authored] private AnimateTimer opponents = null!;

    /// <summary>The dials join the table. What comes back has no look.</summary>
    public static SceneObject Build(TableLook table, TricksPlayersController seats)
    {
        var timers = new PlateTimers { seats = seats };
        table.PlateOf(TableSide.You).gameObject.Add(TimerDial.Build().Its(out timers.own));
        table.PlateOf(TableSide.Opponent).gameObject.Add(TimerDial.Build().Its(out timers.opponents));
        return new SceneObject("Timers", Finder.TAG) { new TimerMessageListener(), new PlayerTimerController(), timers };
    }

    /// <summary>
    /// Countdowns that came before the seats had their players are shown here.
    /// </summary>
    public void OnStarted() => Finder.FindOrThrow<ViewManager>().OnStateInitialize.Add(ShowAll);

    public bool RegisterTimer(AnimateTimer timer)
    {
        further.Add(timer);
        Show(timer, seats.localPlayer);
        return true;
    }

    /// <summary>
    /// As an iterator it does nothing until it is stepped. It then ends without waiting, so the
    /// countdown holds up nobody.
    /// </summary>
    public IEnumerator DisplayTimer(TimerID timerID, AccountID accountID, int waitTime, long startTime)
    {
        countdowns[accountID] = new Countdown(timerID, waitTime, startTime);
        ShowAll();
        yield break;
    }

    public void HideTimer(TimerID timerID, AccountID accountId)
    {
        // A late call for an earlier timer must not remove the countdown that has replaced it. An
        // account without an entry ends here too.
        if (countdowns.GetValueOrDefault(accountId)?.ID != timerID)
            return;
        countdowns.Remove(accountId);
        ShowAll();
    }

    private void ShowAll()
    {
        Show(opponents, seats.opponentPlayer);
        // Further timers may be destroyed before this component, so those no longer live are
        // passed over.
        foreach (var timer in further.Where(static timer => timer.IsLive()).Append(own))
            Show(timer, seats.localPlayer);
    }

    private void Show(AnimateTimer timer, TricksPlayerController seat)
    {
        // An empty seat, or a player without a countdown, ends whatever the timer shows.
        if (seat.data?.OwningPlayerID is not { } player || !countdowns.TryGetValue(player, out var countdown))
            timer.EndTimer(timer.TimerID);
        else if (timer.TimerID != countdown.ID || timer.WaitTime != countdown.Seconds)
            timer.StartTimer(countdown.ID, countdown.Seconds, countdown.StartTime);
    }

    /// <summary>
    /// Show compares ID and Seconds but not StartTime: a timer that already runs the same countdown
    /// is left alone, however often ShowAll is called.
    /// </summary>
    private sealed record Countdown(TimerID ID, int Seconds, long StartTime);
}
