using System.Collections.Concurrent;
using Stage;

namespace zyv.core;

/// <summary>
/// Hands every error of the program, from whatever thread, to those who registered for it. An error that keeps coming is
/// reported once, and again only after it has been quiet for a while.
/// </summary>
public sealed class ClientErrorReporter : Component, IOnStarted, IEveryFrame, IOnDestroyed
{
    public const int REPEAT_THRESHOLD_MILLISECONDS = 5000;
    public const float REPEAT_THRESHOLD_SECONDS = 5;

    private readonly List<IClientErrorHandler> errorHandlers = [];
    private readonly ConcurrentQueue<ExceptionInfo> exceptionQueue = new();
    private readonly List<ExceptionInfo> repeatExceptions = [];
    private readonly TimeProvider time = Host.Current.Time;
    private float nextRepeatPurge;

    /// <summary>Milliseconds, from any thread.</summary>
    private long Now => (long)time.GetElapsedTime(0).TotalMilliseconds;

    public void OnStarted()
    {
        Log.Written += onHandleLogCallback;
        AppDomain.CurrentDomain.UnhandledException += onHandleUnresolvedException;
    }

    public void OnDestroyed()
    {
        Log.Written -= onHandleLogCallback;
        AppDomain.CurrentDomain.UnhandledException -= onHandleUnresolvedException;
    }

    public void RegisterErrorHandler(IClientErrorHandler handler)
    {
        if (!errorHandlers.Contains(handler))
            errorHandlers.Add(handler);
    }

    public void RemoveErrorHandler(IClientErrorHandler handler) => errorHandlers.Remove(handler);

    public void EveryFrame()
    {
        string? context = null;
        // No more than there are now: a handler that fails by logging would otherwise never let the frame end.
        for (var left = exceptionQueue.Count; left > 0 && exceptionQueue.TryDequeue(out var info); left--)
        {
            context ??= ErrorContext.Describe();
            foreach (var handler in errorHandlers.ToList())
                handler.HandleError(info.LogString, info.StackTrace, context);
        }
        if (nextRepeatPurge < Clock.Time)
            PurgeRepeats();
    }

    private void onHandleLogCallback(string text, string stackTrace, LogType type)
    {
        if (type is LogType.Error or LogType.Exception)
            queueErrorReport(text, stackTrace);
    }

    private void onHandleUnresolvedException(object sender, UnhandledExceptionEventArgs args)
    {
        if (args.ExceptionObject is Exception exception)
            queueErrorReport(exception.Message, exception.StackTrace ?? "");
    }

    private void queueErrorReport(string logString, string stackTrace)
    {
        var info = new ExceptionInfo(logString, stackTrace);
        lock (repeatExceptions)
        {
            if (repeatExceptions.Find(known => known.LogString == logString && known.StackTrace == stackTrace) is { } repeated)
            {
                repeated.LastOccurence = Now;
                return;
            }
            repeatExceptions.Add(info);
        }
        exceptionQueue.Enqueue(info);
    }

    /// <summary>Never waits for a thread that is just reporting: the next frame will do.</summary>
    private void PurgeRepeats()
    {
        if (!Monitor.TryEnter(repeatExceptions))
            return;
        try
        {
            nextRepeatPurge = Clock.Time + REPEAT_THRESHOLD_SECONDS;
            if (repeatExceptions.Count > 0)
                repeatExceptions.RemoveAll(info => Now - info.LastOccurence > REPEAT_THRESHOLD_MILLISECONDS);
        }
        finally
        {
            Monitor.Exit(repeatExceptions);
        }
    }

    private sealed class ExceptionInfo(string logString, string stackTrace)
    {
        public string LogString => logString;

        public string StackTrace => stackTrace;

        /// <summary>0 until it is repeated.</summary>
        public long LastOccurence { get; set; }
    }
}
