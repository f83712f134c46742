using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking.commands;
using zyv.core.notifications;
using zyv.core.platform;
using zyv.core.platform.providers;

namespace platformCore.notifications;

/// <summary>
/// Has the notices from a web service, which it asks again and again while somebody is logged in. What belongs to one account
/// is forgotten when another one logs in.
/// </summary>
public class PlatformNotificationsSource(string notificationURL, Predicate<Notification>? autoAcknowledge, string client)
    : NotificationsSource(autoAcknowledge)
{
    private const float SecondsBetweenAnswers = 10;

    private readonly CommandExecutor executor = CommandExecutor.Get();
    private Routine? polling;
    private string? owner;

    public PlatformNotificationsSource(string notificationURL, string client) : this(notificationURL, ALWAYS_AUTO_ACKNOWLEDGE, client)
    {
    }

    /// <summary>Ends with a slash. Empty if there is no such service: then there are no notices.</summary>
    public string NotificationURL => notificationURL;

    public string Client => client;

    public override bool Initialized
    {
        get
        {
            FollowLogin();
            return base.Initialized;
        }
    }

    public override ulong Version
    {
        get
        {
            FollowLogin();
            return base.Version;
        }
    }

    private bool HasService => NotificationURL != "";

    protected override void fetch()
    {
        polling?.Stop();
        if (HasService)
            polling = executor.Execute(Poll());
        else
            handle(new NotificationsRequested());
    }

    protected override void tellSeen(Notification notice) =>
        Tell($"ack?notificationID={notice.NotificationID}&client={Uri.EscapeDataString(Client)}");

    protected override void tellAllSeen() => Tell("ackAll");

    private IEnumerator Poll()
    {
        var isFailing = false;
        while (true)
        {
            FollowLogin();
            var asked = owner;
            Notification[]? news = null;
            if (ZYVApplication.NetworkAvailable && PlatformProvider.Token.IsValid())
            {
                var request = new FetchNotices(NotificationURL, Client) { LogsErrors = !isFailing };
                yield return request;
                isFailing = request.Status().Failed;
                news = request.Notices;
            }

            var isInitialized = Initialized;
            if (asked != owner)
                continue;
            if (isInitialized)
                Array.ForEach(news ?? [], handle);
            else
                handle(new NotificationsRequested { NotificationList = news });
            if (news is not null)
                ForgetSettled(news);
            yield return Stage.Wait.RealSeconds(SecondsBetweenAnswers);
        }
    }

    private void FollowLogin()
    {
        if (PlatformProvider.Token?.AccountID is not { } account || account == owner)
            return;
        var isFirst = owner is null;
        owner = account;
        if (!isFirst)
            forget();
    }

    /// <summary>If it doesn't arrive, the notice comes once more in another run of the game.</summary>
    private void Tell(string query)
    {
        if (HasService)
            executor.Execute(new ZyvWebRequestCommand(NotificationURL + query, requestInitializer: TokenHeader.Add));
    }
}
