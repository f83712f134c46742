using Vesk.utils;
using Vesk.utils.ids;

namespace zyv.core.notifications;

/// <summary>
/// Keeps the notices that a server has sent. Each is listed once: a server may send it again before it has heard that the
/// player has seen it.
/// </summary>
/// <param name="autoAcknowledge">Chooses notices that nobody needs to see. None chooses none.</param>
public abstract class NotificationsSource(Predicate<Notification>? autoAcknowledge) : VersionedModel, INotificationsSource
{
    public static readonly Predicate<Notification> ALWAYS_AUTO_ACKNOWLEDGE = static _ => true;
    public static readonly Predicate<Notification> NEVER_AUTO_ACKNOWLEDGE = static _ => false;

    private readonly Predicate<Notification> autoAcknowledge = autoAcknowledge ?? NEVER_AUTO_ACKNOWLEDGE;
    private readonly List<Notification> writableAll = [];
    private readonly HashSet<NotificationID> processedNotifications = [];

    /// <summary>By the last whole list from the server. Notices may also come from elsewhere.</summary>
    private HashSet<NotificationID?> waitingAtServer = [];
    private bool loading;

    public virtual bool Initialized { get; private set; }

    public IReadOnlyList<Notification> All
    {
        get
        {
            RequireInitialized();
            return field ??= writableAll.AsReadOnly();
        }
    }

    public void Request()
    {
        if (Initialized || loading)
            return;
        fetch();
        // Only now: a question that couldn't be asked may be asked again, and some are answered at once.
        loading = !Initialized;
    }

    public void Acknowledge(Notification notice)
    {
        RequireInitialized();
        if (!writableAll.Remove(notice))
            return;
        tellSeen(notice);
        markDirty();
    }

    public void AcknowledgeAll()
    {
        RequireInitialized();
        if (writableAll.Count == 0)
            return;
        writableAll.Clear();
        tellAllSeen();
        markDirty();
    }

    /// <summary>Takes a single notice. Before the first list it is ignored, for that will hold it too.</summary>
    public void handle(Notification notice)
    {
        if (Initialized && Offer(notice))
            markDirty();
    }

    /// <summary>Takes the first list.</summary>
    protected void handle(NotificationsRequested answer)
    {
        foreach (var notice in answer.NotificationList ?? [])
            Offer(notice);
        loading = false;
        Initialized = true;
        markDirty();
        postHandle(answer);
    }

    /// <summary>What the server no longer holds, the player has seen on another device, or it isn't true any more.</summary>
    /// <param name="waiting">All that it holds now.</param>
    protected void ForgetSettled(IEnumerable<Notification?> waiting)
    {
        var before = waitingAtServer;
        waitingAtServer = [.. waiting.Select(static notice => notice?.NotificationID)];
        foreach (var notice in writableAll.FindAll(notice => before.Contains(notice.NotificationID) && !waitingAtServer.Contains(notice.NotificationID)))
        {
            writableAll.Remove(notice);

            // If the server holds it after all, it is news again.
            processedNotifications.Remove(notice.NotificationID!);
            markDirty();
        }
    }

    /// <summary>As it was in the beginning.</summary>
    protected void forget()
    {
        writableAll.Clear();
        processedNotifications.Clear();
        loading = false;
        Initialized = false;
        markDirty();
    }

    /// <summary>Asks for the first list.</summary>
    protected abstract void fetch();

    protected abstract void tellSeen(Notification notice);

    protected abstract void tellAllSeen();

    /// <summary>The first list is there.</summary>
    protected virtual void postHandle(NotificationsRequested evt) { }

    /// <returns>Whether it is now on the list.</returns>
    private bool Offer(Notification? notice)
    {
        if (notice?.NotificationID is not { } id)
            return false;
        if (autoAcknowledge(notice))
        {
            tellSeen(notice);
            return false;
        }
        if (!processedNotifications.Add(id))
            return false;
        writableAll.Add(notice);
        return true;
    }

    private void RequireInitialized()
    {
        if (!Initialized)
            throw new InvalidOperationException("Notifications not initialized!");
    }
}
