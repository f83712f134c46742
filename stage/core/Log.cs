using System.Diagnostics;

namespace Stage;

/// <summary>The numbers are part of the contract with whoever reads the log.</summary>
public enum LogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}

public delegate void LogCallback(string text, string stackTrace, LogType type);

/// <summary>The engine's log. Entries come from any thread, and so do the calls of <see cref="Written"/>.</summary>
public static class Log
{
    public static event LogCallback? Written;

    public static void Info(string text) => Write(text, "", LogType.Log);

    /// <param name="text">What happened.</param>
    /// <param name="context">What it happened to; its name is put in front.</param>
    public static void Warning(string text, object? context = null) => Write(Name(context) + text, StackTraceHere(), LogType.Warning);

    /// <inheritdoc cref="Warning"/>
    public static void Error(string text, object? context = null) => Write(Name(context) + text, StackTraceHere(), LogType.Error);

    /// <summary>Says so when something that must hold doesn't.</summary>
    public static void Assert(bool condition, string text, object? context = null)
    {
        if (!condition)
            Write(Name(context) + text, StackTraceHere(), LogType.Assert);
    }

    /// <inheritdoc cref="Warning"/>
    public static void Exception(Exception exception, object? context = null) =>
        Write($"{Name(context)}{exception.GetType().Name}: {exception.Message}", exception.ToString(), LogType.Exception);

    public static void Write(string text, string stackTrace, LogType type)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            try
            {
                listener(text, stackTrace, type);
            }
            catch (Exception exception)
            {
                // A listener that fails must not keep the others from hearing, nor hide what was to be logged.
                Console.Error.WriteLine($"{text}\nThe log itself failed: {exception}");
            }
        }
    }

    private static string Name(object? context) => context is null ? "" : $"{context}: ";

    private static string StackTraceHere() => Written is null ? "" : new StackTrace(2).ToString();
}
