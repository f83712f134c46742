#define LOGGING
using Logging;

namespace Tests.logging;

[NonParallelizable]
public class DebugTests
{
    private readonly RecordingLog log = new();
    private IEngineLog before = null!;

    [SetUp]
    public void Record()
    {
        before = EngineLog.Current;
        EngineLog.Current = log;
        log.Entries.Clear();
        Debug.InitializeLoggerWithOverride(new OverrideLogger());
    }

    [TearDown]
    public void Restore()
    {
        EngineLog.Current = before;
        Debug.InitializeLoggerWithOverride(new OverrideLogger());
        Debug.EnableLoggingForAI(false);
    }

    [Test]
    public void Levels_reach_the_engine_log()
    {
        Debug.LogDebug("a");
        Debug.LogFormat("b{0}", 1);
        Debug.LogWarning("c", this);
        Debug.LogError("d");
        Debug.LogException(new InvalidOperationException("e"), this);
        Debug.Logger.Warn("f", new InvalidOperationException("g"));

        Assert.That(log.Entries, Is.EqualTo(new[]
        {
            "info a", "info b1", "warning c", "error d", "exception e", "warning f : System.InvalidOperationException: g",
        }));
    }

    [Test]
    public void The_computer_opponent_logs_only_when_asked_to()
    {
        Debug.LogAI("x");
        Debug.EnableLoggingForAI(true);
        Debug.LogAI("x");

        Assert.That(log.Entries, Is.EqualTo(new[] { "info AI:x" }));
    }

    [Test]
    public void A_bad_format_is_logged_as_it_stands()
    {
        Debug.LogErrorFormat("{0} of {1}", 1);

        Assert.That(log.Entries, Is.EqualTo(new[] { "error {0} of {1}" }));
    }

    [Test]
    public void A_host_without_its_settings_file_still_logs()
    {
        var contextLogger = Debug.ContextLogger;

        Debug.InitializeLogger("no such file.xml", 8080, "test", 1);

        Assert.That(Debug.Logger, Is.TypeOf<HostLogger>());
        Assert.That(Debug.ContextLogger, Is.Not.SameAs(contextLogger));
    }

    private sealed class RecordingLog : IEngineLog
    {
        public List<string> Entries { get; } = [];

        public void Info(string message, object? context) => Entries.Add($"info {message}");
        public void Warning(string message, object? context) => Entries.Add($"warning {message}");
        public void Error(string message, object? context) => Entries.Add($"error {message}");
        public void Exception(Exception exception, object? context) => Entries.Add($"exception {exception.Message}");
    }
}
