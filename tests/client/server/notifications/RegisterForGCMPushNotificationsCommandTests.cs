/*
 * Tests the command that registers a device for push messages, with and without a push service.
 * Phone plays that service: it keeps the callback for availability and raises names when told, so
 * the test sets the order of events. The command has to wait for availability, take the last name
 * given, send it to the server and stop listening.
 */
using zyv.core.commands;
using zyv.core.notifications;

namespace Tests;

public sealed class RegisterForGCMPushNotificationsCommandTests : ServerTest
{
    [Test]
    public void A_device_without_a_push_service_is_not_registered()
    {
        var registration = new RegisterForGCMPushNotificationsCommand("http://127.0.0.1:1/", "token", "tricks");
        // Asking for the status before the command has completed throws instead of giving a
        // provisional code.
        Assert.That(() => registration.Status(), Throws.InvalidOperationException.With.Message.EqualTo("Command not completed"));

        CommandUtil.Execute(registration);

        Assert.That(registration.Status().Code, Is.EqualTo(-1));
    }

    [Test]
    public void A_phone_is_registered_by_the_last_name_that_it_was_given()
    {
        var service = Serve(visit => visit.Answer(200));
        var phone = new Phone();
        RegisterForGCMPushNotificationsCommand.PushService = phone;
        var registration = new RegisterForGCMPushNotificationsCommand($"{service.Url}/", "token", "tricks");

        CommandUtil.Execute(registration);
        phone.Name("too early");
        phone.TellAvailable!(true);
        Host.RunFrames(2);
        phone.Name("first");
        // Both names come before another frame runs, and the later one must be sent, escaped as
        // a%26b.
        phone.Name("a&b");
        Host.RunUntil(() => registration.Completed);

        // The command must also have taken its handler off the push service by the time it
        // completes.
        Assert.That((registration.Status().Succeeded, phone.IsHeard), Is.EqualTo((true, false)));
        Assert.That((service.Visits[0].Target, service.Visits[0].Headers["zyv_platform_token"]),
            Is.EqualTo(("/registerdevice?deviceType=GCM&deviceID=a%26b&game=tricks", "token")));
    }

    private sealed class Phone : IPushService
    {
        public event Action<string>? TokenReceived;

        public Action<bool>? TellAvailable { get; private set; }

        /// <summary>
        /// An event without handlers is null, which tells whether anyone still listens.
        /// </summary>
        public bool IsHeard => TokenReceived is not null;

        public void CheckAndFixDependencies(Action<bool> tellAvailable) => TellAvailable = tellAvailable;

        public void Name(string token) => TokenReceived?.Invoke(token);
    }
}
