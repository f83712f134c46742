/*
 * Tests how TrellTimersSource turns messages from a served session into changes of the Timers
 * manager. LogIn links manager, source and hub and then opens the session; the tests send messages
 * through served and use Await until their effect shows, since they do not arrive within the call.
 * Server.Time stays at the start of the run while the clock of the timers moves on, so stamps such
 * as Server.Time + 20_000 are points on one time line.
 */
using Services;
using Vesk.utils.ids;
using zyv.core.timers;
using zyv.core.timers.messages.incoming;
using zyv.core.trellServer;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class TrellTimersSourceTests : SessionServerTest
{
    private static readonly TimerID id = new("00000000-0000-0000-0000-000000000001");

    private Timers timers = null!;
    private TrellTimersSource source = null!;
    private ServedSession served = null!;

    [SetUp]
    public void LogIn()
    {
        timers = Managers.Add(new Timers());
        source = new TrellTimersSource(Hub);
        timers.SetSource(source);
        // A source alone is not enough: the list can't be read until FeedHub has opened the
        // session, so this check has to stand before it.
        Assert.That(() => timers.All, Throws.InvalidOperationException.With.Message.EqualTo("Timers not Initialized"));
        served = FeedHub();
    }

    [Test]
    public void A_timer_runs_by_the_clock_of_the_server_and_follows_its_orders()
    {
        served.Send(new CreateTimer { NewTimer = Minute() });
        Await(() => timers.All.Count == 1);
        var timer = timers.All[id];
        Host.RunSeconds(15);
        Assert.That(timer.Current.TotalSeconds, Is.EqualTo(45).Within(0.1));

        // The pause is stamped at 20 s although about 15 s have passed, so it keeps 60 + 10 - 20 =
        // 50 s. Minute has no events, so the second message has to create the bell.
        served.Send(
            new AddDuration { ID = id, AdditionalTime = 10_000 },
            new ChangeTimerEvent { ID = id, EventName = "bell", Remaining = 5_000 },
            new SetRate { ID = id, Rate = 0, Timestamp = new(Server.Time + 20_000) });
        Await(() => timer.Paused);
        // A paused timer shows zero; the 50 s that it keeps come to light when it runs again.
        Assert.That((timer.Current, timer.GetEvent("bell")), Is.EqualTo((TimeSpan.Zero, 5_000)));

        // This stamp is about the present moment, so none of the 50 s has run off yet.
        served.Send(new SetRate { ID = id, Rate = -1000, Timestamp = new(Server.Time + 15_000) });
        Await(() => timer.Running);
        Assert.That(timer.Current.TotalSeconds, Is.EqualTo(50).Within(0.1));

        // The fresh minute still counts from Server.Time, 15 s ago, hence 45. It brings no bell,
        // and the bell's absence is the sign that the reset has arrived.
        served.Send(new ResetTimer { Timer = Minute() });
        Await(() => !timer.TryGetEvent("bell", out _));
        Assert.That(timer.Current.TotalSeconds, Is.EqualTo(45).Within(0.1));
    }

    [Test]
    public void Only_what_changes_the_list_moves_its_version()
    {
        served.Send(new CreateTimer { NewTimer = Minute() });
        Await(() => timers.All.Count == 1);
        var version = timers.Version;

        // The first message names an unknown timer and the second one that exists. Waiting for the
        // log line of the second gives both the time to be handled before the version is compared.
        served.Send(new DeleteTimer { ID = new TimerID(Guid.Empty) }, new CreateTimer { NewTimer = Minute() });
        Await(() => Logged.Any(line => line.Contains($"CreateTimer received for existing timer: {id}")));
        Assert.That(timers.Version, Is.EqualTo(version));

        served.Send(new DeleteTimer { ID = id });
        Await(() => timers.All.Count == 0);
        Assert.That(timers.Version, Is.EqualTo(version + 1));
    }

    [Test]
    public void All_timers_end_with_the_session()
    {
        served.Send(new CreateTimer { NewTimer = Minute() });
        Await(() => timers.All.Count == 1);
        Hub.Terminate(DisconnectReasons.Logout);
        Await(() => !timers.Initialized);

        // A new session makes the list readable again, and the timer of the old one must not be in
        // it.
        FeedHub();
        Assert.That(timers.All, Is.Empty);
    }

    [Test]
    public void Whoever_is_done_with_it_may_close_its_ears()
    {
        source.CleanupListeners();
        // The message goes straight into the hub, so what keeps the list empty is that the source
        // no longer listens.
        Hub.DispatchOfflineMessage(new CreateTimer { NewTimer = Minute() }, sanitize: true);

        Assert.That(timers.All, Is.Empty);
    }

    private SerializableTimer Minute() => new() { ID = id, ChangeRate = -1000, InitialDuration = 60_000, LastModified = new TrellTime(Server.Time) };
}
