/*
 * Tests the hub that passes a session's messages on to listeners, using a scripted session.
 * Incoming messages wait in the session's queue until a frame runs, while offline messages are
 * dispatched at once. Install registers Note, which writes each message into Happened as a short
 * text, and the tests compare that record. They cover the order of delivery, the end and
 * replacement of a session, suspending the queue, and listeners that have been collected.
 */
using System.Runtime.CompilerServices;
using analytics;
using Stage;
using Vesk.json;
using Vesk.json.events;
using zyv.core.commands;
using zyv.core.match.commands;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class SessionProviderTests : SessionTest
{
    [Test]
    public void A_session_is_heard_from_its_installation_to_its_last_words()
    {
        Hub.AddListener<ZYVEvent>(Note);
        Hub.Initialize(Session);
        Arrive("one", "two");
        Session.ReconnectEvents.Enqueue(new RequestedUsername());
        // Ended before any frame has run, yet the queued messages and then the reconnect events
        // must still be heard before the disconnection.
        Hub.Terminate(DisconnectReasons.Timeout);

        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("Connected, one, two, RequestedUsername, Timeout ConnectionReset 40 90"));
        // A second frame must add nothing, so the end is told only once.
        Host.RunFrames(1);

        Assert.That(Happened, Is.Empty);
        Assert.That(() => Hub.Session, Throws.InvalidOperationException.With.Message.EqualTo("Session not initialized."));
    }

    [Test]
    public void What_a_session_says_as_it_ends_in_the_middle_of_a_frame_is_not_lost()
    {
        Install();
        // Runs once the hub has found the queue empty, so the message and the close arrive after
        // the frame's normal reading. The message must still come before the end.
        Session.AfterEmptyQueue = () =>
        {
            Arrive("result");
            Session.Close(DisconnectReasons.Error);
        };

        Host.RunFrames(2);

        Assert.That(TakeHappened(), Does.StartWith("result, Error"));
    }

    [Test]
    public void A_listener_may_install_the_next_session_when_it_hears_of_the_end()
    {
        Install();
        Hub.AddListener<SessionProvider.Disconnected>(InstallAnother);
        Session.Close(DisconnectReasons.Error);

        Host.RunFrames(1);

        // The new session is installed while the old one is being wound up, and finishing that
        // must not clear it.
        Assert.That(Hub.Initialized);
        Assert.That(() => Hub.Initialize(Session), Throws.InvalidOperationException.With.Message.StartsWith("Close the prevous connection"));
    }

    [Test]
    public void A_listener_can_suspend_the_queue_after_its_message()
    {
        Install();
        // Suspends on the first message, so the other two stay queued through all three frames.
        Hub.AddListener<DigestSalt>(Hub.SuspendQueue);
        Arrive("one", "two", "three");

        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("one"));
        // Must go before the queue resumes, or the second message would suspend it again and the
        // third would not arrive.
        Hub.RemoveListener<DigestSalt>(Hub.SuspendQueue);
        Hub.ResumeQueue();
        Host.RunFrames(1);

        Assert.That(TakeHappened(), Is.EqualTo("two, three"));
    }

    [Test]
    public void The_factorys_command_starts_before_the_listeners_hear()
    {
        Install();
        Hub.MessageFactory = new Factory(this);

        Arrive("online");
        Host.RunFrames(1);
        // No frame runs between this and the check, so an offline message and its command are
        // handled within the call.
        Hub.DispatchOfflineMessage(new DigestSalt { Salt = "offline" }, sanitize: false);

        Assert.That(TakeHappened(), Is.EqualTo("command, online, command, offline"));
    }

    [Test]
    public void A_message_without_listeners_is_reported_only_when_it_came_offline()
    {
        Hub.Initialize(Session);
        Arrive("unheard");
        Host.RunFrames(1);
        Hub.DispatchOfflineMessage(new RequestedUsername(), sanitize: false);

        // The two entries are for Connected, which the hub raises on installation, and for the
        // offline message. The one that came through the session's queue leaves none.
        Assert.That(Logged, Has.Exactly(2).Items.And.One.EndsWith("unhandled event: Connected").And.One.EndsWith("unhandled event: RequestedUsername"));
    }

    [Test]
    public void A_sanitized_message_arrives_as_a_copy_or_not_at_all()
    {
        // Registered before Note, so Note hears the changed text, while the sender's own message
        // must remain fresh.
        Hub.AddListener<DigestSalt>(Spoil);
        Hub.AddListener<ZYVEvent>(Note);
        var message = new DigestSalt { Salt = "fresh" };

        Hub.DispatchOfflineMessage(message, sanitize: true);
        // Connected cannot be sanitized, so the call throws and no listener hears of it.
        Assert.That(() => Hub.DispatchOfflineMessage(new SessionProvider.Connected(), sanitize: true), Throws.Exception.With.Message.StartsWith(" Got :"));

        Assert.That((message.Salt, TakeHappened()), Is.EqualTo(("fresh", "fresh and spoilt")));

        static void Spoil(DigestSalt salt) => salt.Salt += " and spoilt";
    }

    [Test]
    public void Writing_needs_a_running_session()
    {
        Install();
        Hub.WriteSimpleMessage("GetGames");
        Session.Close(DisconnectReasons.Error);

        // No frame has run since the close, so writing is refused as soon as the session has
        // ended.
        Assert.That(() => Hub.Write("late"), Throws.InvalidOperationException.With.Message.EqualTo("Session not initialized."));
        Assert.That(JSON.ToJSON(Session.Written.Single()), Is.EqualTo("""{"name":"GetGames","value":null}"""));
    }

    [Test]
    public void A_listener_whose_owner_is_gone_hears_nothing_and_is_reported_at_the_next_scene()
    {
        Scenes.Register("Next", () => []);
        Managers.SurviveSceneChanges();
        Host.RunFrames(1);
        // The eavesdropper is created in a method of its own, so that no reference to it is left
        // here when the collector runs.
        ListenWithoutBeingHeld();
        GC.Collect();

        Hub.DispatchOfflineMessage(new DigestSalt(), sanitize: false);
        Scenes.Load("Next");
        Host.RunFrames(1);

        Assert.That(Happened, Is.Empty);
        // The hub did not keep the listener's owner alive, but its registration was still there at
        // the change of scene and is reported with its message type.
        Assert.That(Logged, Has.One.EndsWith("of type DigestSalt was not removed!"));
    }

    [Test]
    public void The_session_ends_with_the_hub()
    {
        Install();

        Hub.Destroy();
        Host.RunFrames(1);

        Assert.That(Session.DisconnectReason, Is.EqualTo(DisconnectReasons.Logout));
    }

    /// <summary>
    /// The session ID is reported only if there is a session; the other keys are the same in both
    /// cases.
    /// </summary>
    [TestCase(true, "occured device_id device_type client_platform locale session_id")]
    [TestCase(false, "occured device_id device_type client_platform locale")]
    public void A_logout_is_told_to_the_analytics_and_ends_the_session(bool hasSession, string keys)
    {
        if (hasSession)
            Install();
        using var collector = new Collector();

        Hub.Logout();

        var report = (BaseAnalyticsMessage)collector.Reports.Single();
        Assert.That((report.eventName, string.Join(' ', report.data!.Keys)), Is.EqualTo(("AccountLogout", keys)));
        // Without installation the scripted session is never closed, so its reason stays UNKNOWN.
        Assert.That(Session.DisconnectReason, Is.EqualTo(hasSession ? DisconnectReasons.Logout : DisconnectReasons.UNKNOWN));
    }

    private void Install()
    {
        Hub.AddListener<ZYVEvent>(Note);
        Hub.Initialize(Session);
        // Installing already tells listeners of Connected. Clearing that leaves the tests with
        // only what they cause themselves.
        Happened.Clear();
    }

    private void InstallAnother() => Hub.Initialize(new ScriptedSession());

    private void Arrive(params string[] texts)
    {
        foreach (var text in texts)
            Session.Incoming.Enqueue(new DigestSalt { Salt = text });
    }

    /// <summary>
    /// A disconnection is written as reason, socket error, latency and length, as in "Timeout
    /// ConnectionReset 40 90". Single throws unless there is exactly one latency sample.
    /// </summary>
    private void Note(ZYVEvent message) => Happened.Add(message switch
    {
        DigestSalt salt => salt.Salt!,
        SessionProvider.Disconnected end => $"{end.Reason} {end.SocketError} {end.RecentLatencySamples.Single()} {end.SessionLength}",
        _ => message.GetType().Name,
    });

    /// <summary>
    /// Inlining could keep the new object reachable from the calling test, and then it would not be
    /// collected.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void ListenWithoutBeingHeld() => Hub.AddListener<DigestSalt>(new Eavesdropper(Happened).Hear);

    /// <summary>
    /// Writes to the list it is given, so a call that reached it would show in the test's record
    /// even though nobody holds the object.
    /// </summary>
    private sealed class Eavesdropper(List<string> happened)
    {
        public void Hear() => happened.Add("heard");
    }

    private sealed class Factory(SessionProviderTests test) : IMessageToCommandFactory
    {
        public Command Create(ZYVEvent message) => test.Steps("command").AsCommand();
    }
}
