using Vesk.json.events;
using zyv.core.events;

/// <summary>
/// Something that the player should know, such as an invitation. Whoever shows it listens for the moments when it is
/// consumed or activated; each comes once.
/// </summary>
public class GameNotification(
    Guid notificationID, string title, string text, NetworkNotificationMessage.NotificationType behaviorType)
{
    public Guid ID { get; set; } = notificationID;

    public string Title { get; set; } = title;

    public string Text { get; set; } = text;

    /// <summary>How the player gets to see it.</summary>
    public NetworkNotificationMessage.NotificationType BehaviorType { get; set; } = behaviorType;

    public bool Consumed { get; private set; }

    public bool Activated { get; private set; }

    /// <summary>It has done its work and can go.</summary>
    public void Consume()
    {
        if (Consumed)
            return;
        Consumed = true;
        this.DispatchEvent(new ConsumeEvent());
    }

    /// <summary>The player wants to see what it is about.</summary>
    public virtual void Activate()
    {
        if (Activated)
            return;
        Activated = true;
        this.DispatchEvent(new ActivateEvent());
    }

    public class ActivateEvent : ZYVEvent;

    public class ConsumeEvent : ZYVEvent;
}
