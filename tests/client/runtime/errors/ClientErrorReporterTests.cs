/*
 * Checks that ClientErrorReporter turns logged errors into few reports, handed over on the main
 * thread. Each test writes to the log, lets the host run frames, and reads what reached the
 * Notebook, a handler that keeps the message, the thread and the additional text. Nothing is
 * reported before a frame runs, so a test that skips the frames sees an empty notebook.
 */
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking;

namespace Tests.runtime.errors;

public sealed class ClientErrorReporterTests : ClientTest
{
    private readonly Notebook notebook = new();

    [SetUp]
    public void MakeReporter()
    {
        // The notebook is a field, and NUnit by default uses one fixture object for all its tests,
        // so reports of an earlier test would be counted here.
        notebook.Reports.Clear();
        var reporter = Managers.Add(new ClientErrorReporter());
        reporter.RegisterErrorHandler(notebook);
        // Registered twice on purpose: the counts below hold only if the handler is still called
        // once per report.
        reporter.RegisterErrorHandler(notebook);
        Host.RunFrames(1);
    }

    [Test]
    public void An_error_of_another_thread_reaches_a_handler_once_however_often_it_comes()
    {
        var thread = new Thread(() =>
        {
            for (var i = 0; i < 100; i++)
                Log.Write("lost connection", "at somewhere", LogType.Error);
            Log.Write("only a warning", "", LogType.Warning);
        });
        thread.Start();
        thread.Join();
        Assert.That(notebook.Reports, Is.Empty);

        Host.RunFrames(2);
        // The thread number is that of the test, not of the thread that logged, and the hundred
        // errors and the warning leave one report.
        Assert.That(notebook.Reports, Is.EqualTo(new[] { $"lost connection {Environment.CurrentManagedThreadId}" }));
    }

    [Test]
    public void An_error_that_keeps_coming_is_reported_again_only_after_a_pause()
    {
        for (var second = 0; second < 12; second++)
        {
            Log.Write("again", "", LogType.Exception);
            Host.RunSeconds(1);
        }
        Assert.That(notebook.Reports, Has.Count.EqualTo(1));

        // With the last second of the loop, this makes twelve quiet seconds since the error last
        // came.
        Host.RunSeconds(11);
        Log.Write("again", "", LogType.Exception);
        Host.RunFrames(1);
        Assert.That(notebook.Reports, Has.Count.EqualTo(2));
    }

    [Test]
    public void A_pause_of_more_milliseconds_than_fit_into_32_bits_is_still_a_pause()
    {
        Log.Write("again", "", LogType.Error);
        Log.Write("again", "", LogType.Error);
        var frameLength = Host.FrameLength;
        // Thirty days are 2,592,000,000 ms, more than the 2,147,483,647 an int can hold; wrapped
        // round, the pause would be negative.
        Host.FrameLength = (float)TimeSpan.FromDays(30).TotalSeconds;
        Host.RunFrames(1);
        Host.FrameLength = frameLength;
        Host.RunSeconds(6);

        Log.Write("again", "", LogType.Error);
        Host.RunFrames(1);
        Assert.That(notebook.Reports, Has.Count.EqualTo(2));
    }

    [Test]
    public void A_report_tells_what_the_client_was_doing()
    {
        // The condition never comes true, so the command is still running when the report is made.
        CommandUtil.Execute(new Until(() => false));
        Managers.Add(new NetworkStatusProvider());
        Log.Write("error", "", LogType.Error);
        Host.RunFrames(1);
        Assert.That(notebook.Context, Does.StartWith("Active Scene: \nLatency Average: -1\n\nRunning Commands: Until"));
    }

    private sealed class Notebook : IClientErrorHandler
    {
        public List<string> Reports { get; } = [];

        public string Context { get; private set; } = "";

        public void HandleError(string errorMessage, string stackTrace, string additionalInfo)
        {
            Reports.Add($"{errorMessage} {Environment.CurrentManagedThreadId}");
            Context = additionalInfo;
        }
    }
}
