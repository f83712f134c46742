using Stage;
using zyv.core.commands;

[assembly: RunAtStart(typeof(SyncContextUtil), nameof(SyncContextUtil.Install))]

namespace zyv.core.commands;

/// <summary>Brings work to the main thread, where commands run and scene objects may be touched.</summary>
public static class SyncContextUtil
{
    public static SynchronizationContext? TamsaSynchronizationContext { get; private set; }

    public static int TamsaThreadId { get; private set; }

    /// <summary>Takes the calling thread for the main one.</summary>
    public static void Install()
    {
        TamsaSynchronizationContext = SynchronizationContext.Current;
        TamsaThreadId = Environment.CurrentManagedThreadId;
    }

    /// <summary>Within this call when it comes from the main thread, else in the next frame.</summary>
    public static void RunOnTamsaScheduler(Action action)
    {
        var mainThread = TamsaSynchronizationContext ?? throw new InvalidOperationException(
            $"No main thread is known yet. Call {nameof(SyncContextUtil)}.{nameof(Install)} on it first.");
        if (SynchronizationContext.Current == mainThread)
            action();
        else
            mainThread.Post(static action => ((Action)action!)(), action);
    }
}
