namespace Tests;

/// <summary>Lets a second thread arrive at a chosen moment of the rules.</summary>
internal static class Beside
{
    /// <summary>Returns once the work has ended or stands at a lock.</summary>
    public static Thread UntilItWaits(System.Action work)
    {
        var thread = new Thread(() => work()) { IsBackground = true };
        thread.Start();
        SpinWait.SpinUntil(() => (thread.ThreadState & (ThreadState.WaitSleepJoin | ThreadState.Stopped)) != 0);
        return thread;
    }
}
