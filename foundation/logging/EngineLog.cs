namespace Logging;

/// <summary>What logging asks of a scene engine's own log. Entries may come from any thread.</summary>
public interface IEngineLog
{
    void Info(string message, object? context);
    void Warning(string message, object? context);
    void Error(string message, object? context);
    void Exception(Exception exception, object? context);
}

/// <summary>
/// Where <see cref="OverrideLogger"/> writes. A program with a scene engine installs the engine's log at start-up.
/// </summary>
public static class EngineLog
{
    public static IEngineLog Current { get; set; } = new StandardErrorLog();

    private sealed class StandardErrorLog : IEngineLog
    {
        public void Info(string message, object? context) => Console.Error.WriteLine(message);
        public void Warning(string message, object? context) => Console.Error.WriteLine($"warning: {message}");
        public void Error(string message, object? context) => Console.Error.WriteLine($"error: {message}");
        public void Exception(Exception exception, object? context) => Console.Error.WriteLine($"error: {exception}");
    }
}
