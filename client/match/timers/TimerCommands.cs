/*
 * Wraps timer messages in commands that look up the scene's PlayerTimerController only when they
 * execute, and hand it the message's ids.
 */
using System.Collections;
using Vesk.messages.timer;
using zyv.core;
using zyv.core.commands;

namespace marro.match.timers;

/// <summary>Begins a player's countdown. It counts from the moment at which this runs.</summary>
public sealed class DisplayTimerCommand(DisplayTimer message) : Command
{
    public static DisplayTimerCommand FromMessage(DisplayTimer message) => new(message);

    /// <summary>
    /// The start is read from this device's clock, so a message's time on the way doesn't shorten
    /// the wait.
    /// </summary>
    protected override IEnumerator execute() =>
        Finder.FindOrThrow<PlayerTimerController>().DisplayTimer(message.TimerID!, message.AccountID!, message.WaitTime, AnimateTimer.Now);
}

/// <summary>Takes a countdown away.</summary>
public sealed class HideTimerCommand(HideTimer message) : Command
{
    public static HideTimerCommand FromMessage(HideTimer message) => new(message);

    protected override IEnumerator execute()
    {
        Finder.FindOrThrow<PlayerTimerController>().HideTimer(message.TimerID!, message.AccountID!);
        // Makes the method an iterator: the timer is hidden at its first step, without waiting.
        yield break;
    }
}
