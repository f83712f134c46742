namespace Logging;

/// <summary>Serves where the log knows no context objects: the entries stay, the objects are dropped.</summary>
public sealed class IContextLoggerImpl(Logger logger) : IContextLogger
{
    public void Warn(object? message, object? context) => logger.Warn(message);
    public void Info(object? message, object? context) => logger.Info(message);
    public void Error(object? message, object? context) => logger.Error(message);
    public void Fatal(Exception exception, object? context) => logger.Fatal(exception);
}
