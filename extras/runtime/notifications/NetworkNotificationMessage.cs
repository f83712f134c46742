using Vesk.json.events;

/// <summary>A message of the server that the player gets to see as a notification.</summary>
public abstract class NetworkNotificationMessage : NetworkMessageEvent
{
    public NotificationType BehaviorType;

    protected GameNotification? notification;

    public enum NotificationType
    {
        Unknown = 0,
        AutoAcknowledge = 1,
        NoPopup = 2,
        Normal = 3,
    }

    public virtual GameNotification Notification
    {
        set => notification = value;
    }

    public void Consume()
    {
        if (notification is null)
            throw new InvalidOperationException("Attempted to consume a notification, but there was no associated notification.");
        notification.Consume();
    }
}
