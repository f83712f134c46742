/*
 * Checks which calls on Debug reach the engine log, in what wording, and when a host logger writes
 * to a file instead. Debug and EngineLog.Current are static state, so Record puts a RecordingLog
 * and a fresh OverrideLogger in place before each test, Restore undoes this afterwards, and the
 * fixture doesn't run in parallel with others. Tests then compare the recorded entries as a whole,
 * order included. The LOGGING symbol holds for this source file only, and C# demands it before any
 * other code.
 */
#define LOGGING
using System.Text;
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
        // By default NUnit runs all tests of a fixture on one instance, so the entries of the
        // previous test would still be here.
        log.Entries.Clear();
        Debug.InitializeLoggerWithOverride(new OverrideLogger());
    }

    [TearDown]
    public void Restore()
    {
        EngineLog.Current = before;
        Debug.InitializeLoggerWithOverride(new OverrideLogger());
        // The switch is static and one test turns it on. Left on, it would break that test's
        // expectation that the first LogAI call stays silent.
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
        // The exception is appended to the message as its full text. It was never thrown, so there
        // is no stack trace and the entry stays on one line.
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
        // The format asks for {1} but gets a single argument, which string.Format would answer
        // with an exception. The raw format is logged instead.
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

    [Test]
    public void A_host_logs_to_the_file_and_from_the_level_that_its_settings_name()
    {
        var folder = Directory.CreateTempSubdirectory("log-").FullName;
        var (settings, file) = (Path.Combine(folder, "log.xml"), Path.Combine(folder, "matches.log"));
        // At level warn the debug message "a" must be missing from the file, while "b" and "c" are
        // in it.
        File.WriteAllText(settings, $"""<log level="warn" file="{file}" />""");
        Debug.InitializeLogger(settings, 8080, "test", 1);
        Debug.LogDebug("a");
        Debug.LogWarning("b");
        Debug.LogError("c");
        Debug.InitializeLoggerWithOverride(new OverrideLogger());

        // Only the last three characters of each line are compared, as what precedes them can
        // differ from run to run.
        Assert.That(File.ReadLines(file).Select(line => line[^3..]), Is.EqualTo(["] b", "] c"]));
        Assert.That(log.Entries, Is.Empty);
        Directory.Delete(folder, recursive: true);
    }

    [Test]
    public void A_text_writer_swallows_all_chatter_also_a_bad_format()
    {
        var writer = new LoggerTextWriter();
        writer.Write('a');
        writer.WriteLine("b");
        writer.WriteLine(new StringBuilder("c"));
        writer.WriteLine("{0} of {1}", 1);
        // Four arguments fill {0} to {3}, so {4} is out of range, and still nothing may be thrown.
        writer.WriteLine("{0} of {4}", 1, 2, 3, 4);
        writer.Write("{0} of {4}", 1, 2, 3, 4);

        Assert.That(log.Entries, Is.Empty);
    }
}
