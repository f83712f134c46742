using System.Collections;

namespace Utils.commands;

/// <summary>
/// Steps routines by the clock instead of by frames. What they yield isn't looked at: every cycle is one step.
/// </summary>
public static class CommandUtil
{
    private static readonly TimeSpan BetweenSteps = TimeSpan.FromMilliseconds(10);
    private static readonly TimeSpan WhilePaused = TimeSpan.FromMilliseconds(100);

    private static volatile bool paused;

    /// <summary>While set, no routine takes its next step; computer players, for one, stand still while a save is written.</summary>
    public static bool Paused
    {
        get => paused;
        set => paused = value;
    }

    /// <summary>Runs the first step before it returns. The task fails with whatever a step raises.</summary>
    public static Task RunRoutine(IEnumerator enumerator) => RunRoutine(enumerator, TimeProvider.System);

    internal static async Task RunRoutine(IEnumerator enumerator, TimeProvider clock)
    {
        while (enumerator.MoveNext())
        {
            await Task.Delay(BetweenSteps, clock);
            while (Paused)
                await Task.Delay(WhilePaused, clock);
        }
    }

    /// <summary>Runs the routine beside the caller. Its errors end in the log.</summary>
    public static void Execute(IEnumerator enumerator) => Execute(RunRoutine(enumerator));

    public static async void Execute(Task task)
    {
        try
        {
            await task;
        }
        catch (Exception exception)
        {
            Logging.Debug.LogException(exception);
        }
    }
}
