using Logging;
using Stage;

namespace zyv.core;

/// <summary>Leads what foundation and rules have to say into the log of the scene engine.</summary>
internal sealed class StageLog : IEngineLog
{
    public static readonly StageLog Instance = new();

    public void Info(string message, object? context) => Log.Info(context is null ? message : $"{context}: {message}");
    public void Warning(string message, object? context) => Log.Warning(message, context);
    public void Error(string message, object? context) => Log.Error(message, context);
    public void Exception(Exception exception, object? context) => Log.Exception(exception, context);
}
