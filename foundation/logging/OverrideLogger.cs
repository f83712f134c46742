namespace Logging;

/// <summary>The logger that serves when nobody installed another: everything goes to <see cref="EngineLog"/>.</summary>
public sealed class OverrideLogger : Logger, IContextLogger
{
    void IContextLogger.Warn(object? message, object? context) => EngineLog.Current.Warning(text(message), context);
    void IContextLogger.Info(object? message, object? context) => EngineLog.Current.Info(text(message), context);
    void IContextLogger.Error(object? message, object? context) => EngineLog.Current.Error(text(message), context);
    void IContextLogger.Fatal(Exception exception, object? context) => EngineLog.Current.Exception(exception, context);

    /// <summary>Tells callers to spare themselves the work for debug entries; those that come are written all the same.</summary>
    protected override bool IsEnabled(LogLevel level) => level != LogLevel.Debug;

    protected override void Write(LogLevel level, string message)
    {
        var log = EngineLog.Current;
        if (level >= LogLevel.Error)
            log.Error(message, null);
        else if (level == LogLevel.Warn)
            log.Warning(message, null);
        else
            log.Info(message, null);
    }
}
