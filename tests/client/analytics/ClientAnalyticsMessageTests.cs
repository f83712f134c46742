/*
 * Checks that a client event replaces a device id given by its caller with this device's own, and
 * that without data its body is empty text, not an empty object.
 */
using analytics;
using marro;
using zyv.core;

namespace Tests;

public sealed class ClientAnalyticsMessageTests : ClientTest
{
    [Test]
    public void An_event_with_data_names_this_device_and_no_other()
    {
        var manager = new DefaultAnalyticsManager();
        Assert.That(new ClientAnalyticsMessage("Login", new() { ["deviceId"] = "other" }).body(manager),
            Is.EqualTo($$"""{"deviceId":"{{DeviceUniqueIdentifier.ID}}","eventName":"Login","game":""}"""));
        Assert.That(new ClientAnalyticsMessage("Login", null).body(manager), Is.Empty);
    }
}
