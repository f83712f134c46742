namespace Logging;

/// <summary>Logs entries together with the object they are about, which a scene engine's log can point to.</summary>
public interface IContextLogger
{
    void Warn(object? message, object? context);
    void Info(object? message, object? context);
    void Error(object? message, object? context);
    void Fatal(Exception exception, object? context);
}
