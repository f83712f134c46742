/*
 * Runs the notifications source against the test services with two accounts and three notices. The
 * platform token decides whose notices are loaded. Each call of Load makes a new source, so
 * whatever it leaves out must have been remembered by the service and not by an earlier source.
 */
using platformCore.notifications;
using vorn.src.preferences;
using zyv.core.networking.trellServer.messages.incoming;
using zyv.core.notifications;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>The source against a service that remembers what the player has seen.</summary>
public sealed class NoticesOfAPlayerTests : ServicesTest
{
    private const string Notice = """{"name":"UpgradeClient","value":{}}""";

    [Test]
    public void What_was_seen_doesnt_come_back_in_the_next_run()
    {
        var (ada, bob) = (Services.AddAccount("ada@example.org", "abc123", "Adamine"), Services.AddAccount("bob@example.org", "abc123", "Bobby"));
        Services.Notify(ada, Notice);
        Services.Notify(ada, Notice);
        Services.Notify(bob, Notice);

        PlatformProvider.SetToken(Services.TokenOf(ada));
        var notifications = Load();
        Assert.That(notifications.All, Has.Count.EqualTo(2));
        Assert.That(notifications.All[0].Payload, Is.InstanceOf<UpgradeClient>());
        notifications.Acknowledge(notifications.All[0]);
        // Acknowledging needs time to reach the service before the next source asks.
        Host.RunSeconds(1);
        Assert.That(Load().All, Has.Count.EqualTo(1));

        notifications.AcknowledgeAll();
        Host.RunSeconds(1);
        Assert.That(Load().All, Is.Empty);
        // Bob's notice is still there, because acknowledging all of them under Ada's token touches
        // hers alone.
        PlatformProvider.SetToken(Services.TokenOf(bob));
        Assert.That(Load().All, Has.Count.EqualTo(1));
    }

    /// <summary>As another run of the game would.</summary>
    private PlatformNotificationsSource Load()
    {
        var source = new PlatformNotificationsSource(Prefs.NotificationURL, NotificationsSource.NEVER_AUTO_ACKNOWLEDGE, "tricks");
        source.Request();
        // Request only starts the asking, so frames have to run until the answer has been taken
        // in.
        Host.RunUntil(() => source.Initialized);
        return source;
    }
}
