using zyv.core.session;

namespace zyv.core.notifications;

/// <summary>Has the notices from the session with the game server, and only as long as that lasts.</summary>
/// <remarks>It hears only while somebody holds it: hand it to <see cref="Notifications.SetSource"/>.</remarks>
public class TrellNotificationsSource : NotificationsSource
{
    private readonly SessionProvider sessionProvider;

    public TrellNotificationsSource(SessionProvider sessionProvider) : this(sessionProvider, ALWAYS_AUTO_ACKNOWLEDGE)
    {
    }

    public TrellNotificationsSource(SessionProvider sessionProvider, Predicate<Notification>? autoAcknowledge) : base(autoAcknowledge)
    {
        this.sessionProvider = sessionProvider;
        sessionProvider.AddListener<SessionProvider.Disconnected>(forget);
        sessionProvider.AddListener<NotificationsRequested>(handle);
        sessionProvider.AddListener<Notification>(handle);
    }

    protected override void fetch() => sessionProvider.Write(new GetNotifications());

    protected override void tellSeen(Notification notice) =>
        sessionProvider.Write(new AcknowledgeNotification { NotificationID = notice.NotificationID });

    protected override void tellAllSeen() => sessionProvider.WriteSimpleMessage("AcknowledgeAllNotifications");
}
