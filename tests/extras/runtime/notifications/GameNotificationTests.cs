/*
 * Checks that a GameNotification raises its consume and activate events once each however often it
 * is asked, and that a message without a notification throws when consumed.
 */
using Vesk.json.events;
using zyv.core.events;

namespace Tests.runtime.notifications;

public sealed class GameNotificationTests : ClientTest
{
    [Test]
    public void Each_moment_of_a_notification_comes_once()
    {
        Managers.Add(new EventDispatcher());
        var notification = new GameNotification(Guid.NewGuid(), "Ana", "invites you", NetworkNotificationMessage.NotificationType.Normal);
        // Listening for the base type ZYVEvent lets Hear catch both kinds of event and tell them
        // apart by type name.
        notification.AddListener<ZYVEvent>(Hear);
        notification.Consume();
        notification.Consume();
        // Consuming alone must leave Activated false.
        Assert.That((notification.Consumed, notification.Activated), Is.EqualTo((true, false)));
        notification.Activate();
        notification.Activate();
        Assert.That(TakeHappened(), Is.EqualTo("ConsumeEvent, ActivateEvent"));
    }

    [Test]
    public void A_message_without_a_notification_has_nothing_to_consume() =>
        Assert.That(new Invitation().Consume, Throws.Exception.With.Message.EqualTo(
            "Attempted to consume a notification, but there was no associated notification."));

    private void Hear(ZYVEvent happened) => Happened.Add(happened.GetType().Name);

    private sealed class Invitation : NetworkNotificationMessage;
}
