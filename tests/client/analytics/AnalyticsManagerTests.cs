/*
 * Drives the analytics manager against a local server, or with settings that give it no collector,
 * and checks what arrives, what stays queued and what is logged. The set-up puts a new manager
 * into a scene and makes it the one that the singleton hands out. A test then calls Collect to
 * start a server and point the settings at it, logs events, and lets host time pass, since sending
 * needs frames and timeouts need seconds. The nested Event writes its body only when asked, which
 * lets a test see when, where and whether that happens.
 */
using analytics;
using Services;
using Stage;
using vorn.analytics;
using vorn.analytics.messages;
using vorn.src.preferences;
using zyv.core;

namespace Tests;

public sealed class AnalyticsManagerTests : ServerTest
{
    private AnalyticsManager manager = null!;

    /// <summary>
    /// The singleton is static and outlives a test, so the new manager must be installed again for
    /// each one.
    /// </summary>
    [SetUp]
    public void PutManager()
    {
        manager = new AnalyticsManager();
        new SceneObject("Analytics", Finder.TAG) { manager, new MemoryWatchdog(), new GameManagers() }.EnterScene();
        AnalyticsSingleton.setAnalytics(manager);
        Host.RunFrames(1);
    }

    [Test]
    public void Each_event_is_posted_once_by_itself_whatever_the_collector_says()
    {
        // The 500 for the second event shows that a refusal leads neither to a second post nor to
        // a log entry.
        var server = Collect(visit => visit.Answer(visit.Body == "2" ? 500 : 200));
        var mainThread = Environment.CurrentManagedThreadId;

        // Three ways in: the static method, the singleton from within a task, and the instance.
        // The second body reads "2" only if the main thread writes it. That thread is blocked in
        // Wait meanwhile, so logging must not wait for it.
        AnalyticsManager.LogAnalyticsMessage(new Event("1"));
        Task.Run(() => AnalyticsSingleton.getManager().logAnalyticsMessage(
            new Event(() => Environment.CurrentManagedThreadId == mainThread ? "2" : "written on another thread"))).Wait();
        manager.logAnalyticsMessage(new Event("3ü"));
        // Long enough for a repeated post to show up; the comparison below ignores order but not
        // duplicates.
        Host.RunSeconds(60);

        Assert.That(server.Visits.Select(visit => visit.Body), Is.EquivalentTo(new[] { "1", "2", "3ü" }));
        var visit = server.Visits[0];
        Assert.That((visit.Method, visit.Target, visit.Headers["Content-Type"]), Is.EqualTo(("POST", "/collector", "application/json")));
        Assert.That(visit.Headers.Keys, Has.None.StartsWith("X-").And.None.Contains("token"));
        Assert.That(Logged, Is.Empty);
    }

    /// <summary>
    /// Only the last case is complained about, and once for ten events. The complaint ends in a
    /// slash that the setting lacks.
    /// </summary>
    [TestCase(true, "https://gateway.invalid/prod/analytics/v1/collector", null)]
    [TestCase(true, "", null)]
    [TestCase(false, "https://collector.example.org", null)]
    [TestCase(true, "http://collector.example.org", "Nothing of the player's was sent to http://collector.example.org/")]
    public void Without_a_collector_that_may_hear_them_events_are_forgotten(bool isEnabled, string address, string? complaint)
    {
        Prefs.AnalyticsEnabled.SetWithoutSave(isEnabled);
        Prefs.AnalyticsURL.SetWithoutSave(address);
        var isAsked = false;

        // The body is an assignment, so merely asking for it would set the flag: a forgotten event
        // must not even be written.
        for (var i = 0; i < 10; i++)
            manager.logAnalyticsMessage(new Event(() => isAsked = true));
        Host.RunFrames(10);

        Assert.That((manager.Enabled(), manager.Waiting, isAsked), Is.EqualTo((false, 0, false)));
        Assert.That(Logged, complaint is null ? Is.Empty : Has.One.Contains(complaint));
    }

    [Test]
    public void A_silent_collector_holds_up_eight_events_and_the_last_two_hundred()
    {
        // Events 0 to 7 go out and get no answer. Of the 992 behind them the queue keeps the
        // newest 200, 800 to 999, and drops 8 to 799.
        var server = Collect(visit => visit.Stall());

        for (var i = 0; i < 1000; i++)
            manager.logAnalyticsMessage(new Event($"{i}"));
        Host.RunSeconds(29);
        Assert.That((server.Visits.Count, manager.Waiting), Is.EqualTo((8, 200)));

        // Now 31 seconds have passed, so the first eight have been given up and the oldest eight
        // waiting, 800 to 807, take their places.
        Host.RunSeconds(2);
        Assert.That(server.Visits.Select(visit => visit.Body).Order(), Is.EqualTo(new[] { "0", "1", "2", "3", "4", "5", "6", "7", "800", "801", "802", "803", "804", "805", "806", "807" }));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Events_that_fail_are_dropped_and_the_next_one_goes_its_way()
    {
        var server = Collect(visit => visit.Answer(200));

        // Ten failures are more than the eight that may be under way at once, so "next" would
        // never arrive if a failed event kept its place.
        for (var i = 0; i < 10; i++)
            manager.logAnalyticsMessage(new Event(() => throw new InvalidOperationException("No words.")));
        manager.logAnalyticsMessage(new Event("next"));
        Host.RunUntil(() => server.Visits.Count == 1);

        Assert.That(server.Visits[0].Body, Is.EqualTo("next"));
        Assert.That(Logged, Has.Exactly(10).Contains("No words."));
    }

    [Test]
    public void Each_loss_of_focus_and_each_lack_of_memory_is_reported()
    {
        var server = Collect(visit => visit.Answer(200));

        for (var i = 0; i < 2; i++)
        {
            Host.Focus(false);
            Host.Focus(true);
        }
        Host.RunOutOfMemory();
        Host.RunUntil(() => server.Visits.Count == 3);
        // Gives a surplus report time to arrive before the reports are counted.
        Host.RunSeconds(1);

        Assert.That(server.Visits.Select(visit => visit.Body), Has.Exactly(2).Contains("\"ApplicationEnd\"").And.One.Contains("\"memoryWarning\""));
    }

    /// <summary>
    /// TypeOf accepts no derived class, so the singleton must really have let go of the destroyed
    /// manager. Reporting to that one directly must stay silent too.
    /// </summary>
    [Test]
    public void Whoever_reports_after_its_end_finds_the_default_manager()
    {
        manager.DestroyNow();

        Assert.That(AnalyticsSingleton.getManager(), Is.TypeOf<DefaultAnalyticsManager>());
        Host.Focus(false);
        manager.logAnalyticsMessage(new AnalyticsApplicationEnd());
        Assert.That(Logged, Is.Empty);
    }

    /// <summary>
    /// The manager has already run for a frame when the address changes, so it must look the
    /// setting up later than its start.
    /// </summary>
    private LocalServer Collect(Func<Visit, Task> script)
    {
        var server = Serve(script);
        Prefs.AnalyticsURL.SetWithoutSave(server.Url + "/collector");
        return server;
    }

    /// <summary>
    /// The delegate returns an object so that a test can pass a text, an assignment or a throw.
    /// </summary>
    private sealed class Event(Func<object> write) : IAnalyticsMessage
    {
        public Event(string text) : this(() => text) { }

        public override string url(IAnalyticsManager mgr) => mgr.URL();

        public override string body(IAnalyticsManager mgr) => $"{write()}";
    }
}
