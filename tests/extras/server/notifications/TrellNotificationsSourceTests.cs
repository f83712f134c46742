/*
 * Notifications is run with a TrellNotificationsSource on a scripted session. Receive hands a
 * message to the Hub as if the server had sent it, Written gives what went out as JSON, and Listed
 * boils the list down to the last digits of the ids. Each test sets its own source, since they
 * differ in what is acknowledged automatically. Reading the list throws until a full list has
 * arrived, so Listed is of use only after that.
 */
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.notifications;
using zyv.core.switchboard.messages;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class TrellNotificationsSourceTests : SessionTest
{
    private Notifications notifications = null!;

    private IEnumerable<string> Written => Session.Written.Select(message => JSON.ToJSON(message));

    [SetUp]
    public void StartSession()
    {
        notifications = Managers.Add(new Notifications());
        Hub.Initialize(Session);
    }

    [Test]
    public void Each_notice_is_listed_once_until_the_session_ends()
    {
        // With null nothing is acknowledged automatically. The default would remove these notices
        // on arrival.
        notifications.SetSource(new TrellNotificationsSource(Hub, autoAcknowledge: null));
        // A single notice does not make the list complete, so Initialized stays false. Of the two
        // requests only one is sent, as the first is still unanswered.
        Receive(Notice(1));
        notifications.Request();
        notifications.Request();
        Assert.That((notifications.Initialized, string.Join(' ', Written)), Is.EqualTo((false, """{"name":"GetNotifications","value":{}}""")));
        Assert.That(() => notifications.All, Throws.InvalidOperationException.With.Message.EqualTo("Notifications not initialized!"));

        Receive(List(1, 2));
        Receive(Notice(3));
        // Notice 2 is already in the list and is not added again.
        Receive(Notice(2));
        Assert.That(Listed, Is.EqualTo("1 2 3"));

        Assert.That((notifications.Acknowledge(Id(2)), notifications.Acknowledge(Id(2))), Is.EqualTo((true, false)));
        // An acknowledged notice stays away even when the server repeats it.
        Receive(Notice(2));
        Assert.That((Listed, Written.Last()), Is.EqualTo(("1 3", $$$"""{"name":"AcknowledgeNotification","value":{"notificationID":"{{{Id(2)}}}"}}""")));
        notifications.AcknowledgeAll();
        notifications.AcknowledgeAll();
        // Three messages in all: the request, the acknowledgement of 2, and one for the rest. The
        // second AcknowledgeAll finds an empty list and sends nothing.
        Assert.That((Listed, Session.Written.Count), Is.EqualTo(("", 3)));

        // After a collection the closing must still be noticed, so the listener may not hang on a
        // weak reference alone.
        GC.Collect();
        Session.Close(DisconnectReasons.Timeout);
        Host.RunFrames(1);
        Assert.That(notifications.Initialized, Is.False);
        Receive(List(2));
        // The end of the session also forgets what was acknowledged, so 2 is listed again.
        Assert.That(Listed, Is.EqualTo("2"));
    }

    [Test]
    public void A_list_that_was_asked_for_without_a_session_can_be_asked_for_again()
    {
        Session.Close(DisconnectReasons.Logout);
        Host.RunFrames(1);
        notifications.SetSource(new TrellNotificationsSource(Hub));
        // The failed request must not count as pending, or the one in the next session would be
        // swallowed as a repetition.
        Assert.That(notifications.Request, Throws.InvalidOperationException);

        var next = new ScriptedSession();
        Hub.Initialize(next);
        notifications.Request();

        Assert.That(next.Written, Has.One.InstanceOf<GetNotifications>());
    }

    [Test]
    public void What_nobody_needs_to_see_is_acknowledged_on_arrival()
    {
        notifications.SetSource(new TrellNotificationsSource(Hub));
        Receive(List(1, 2));
        Receive(Notice(3));

        Assert.That((Listed, Session.Written.Count), Is.EqualTo(("", 3)));
    }

    [Test]
    public void A_notice_is_found_by_what_it_is_about_if_that_can_be_read()
    {
        notifications.SetSource(new TrellNotificationsSource(Hub, TrellNotificationsSource.NEVER_AUTO_ACKNOWLEDGE));
        // The payload "[1]" is no named event. The failure is logged, and notice 1 stays in the
        // list.
        Receive(new NotificationsRequested { NotificationList = [new Notification(Id(1), null, "[1]"), Notice(2)] });

        Assert.That((notifications.TryGet<FeatureIsOpen>(out var notice), notice?.NotificationID), Is.EqualTo((true, Id(2))));
        Assert.That(Logged, Has.One.Contains("InvalidCast"));
        // A payload is matched by instance: a new FeatureIsOpen with the same content finds
        // nothing.
        Assert.That(notifications.Acknowledge(new FeatureIsOpen()), Is.False);
        Assert.That(notifications.Acknowledge(notice!.Payload!), Is.True);
        Assert.That(Listed, Is.EqualTo("1"));
    }

    private string Listed => string.Join(' ', notifications.All.Select(notice => notice.NotificationID!.ToString()[^1]));

    /// <summary>
    /// Only a single digit fits, both for the length of the id and for Listed, which reads the last
    /// character.
    /// </summary>
    private static NotificationID Id(int number) => new($"00000000-0000-0000-0000-00000000000{number}");

    private static Notification Notice(int number) => new(Id(number), NotificationTypes.Normal, """{"name":"FeatureIsOpen","value":{}}""");

    private static NotificationsRequested List(params int[] numbers) => new() { NotificationList = Array.ConvertAll(numbers, Notice) };

    private void Receive(ZYVEvent message) => Hub.DispatchOfflineMessage(message, sanitize: true);
}
