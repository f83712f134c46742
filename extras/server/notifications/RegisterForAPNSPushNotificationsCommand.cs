using System.Collections;
using zyv.core.commands;

namespace zyv.core.notifications;

/// <summary>The counterpart for phones that need no such call: their system has registered the game when it was installed.</summary>
public sealed class RegisterForAPNSPushNotificationsCommand(string notificationUrl, string platformToken, string client) : FailableCommand
{
    public string NotificationURL => notificationUrl;

    public string PlatformToken => platformToken;

    public string Client => client;

    protected override IEnumerator execute()
    {
        yield break;
    }
}
