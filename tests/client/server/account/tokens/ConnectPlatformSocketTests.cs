/*
 * Runs ConnectPlatformSocket against a local service and checks that it completes both when the
 * connection stands and when a logout cuts the attempt short.
 */
using platformCore.authentication;
using zyv.core.commands;

namespace Tests;

public sealed class ConnectPlatformSocketTests : SocialTest
{
    [Test]
    public void It_ends_with_the_connection()
    {
        var connecting = new ConnectPlatformSocket(Service.SocketUrl, "tricks");
        CommandUtil.Execute(connecting);
        Assert.That(connecting.Completed, Is.False);

        Host.RunUntil(() => connecting.Completed);
        Assert.That(Provider.Connected);
    }

    [Test]
    public void A_logout_ends_the_attempt()
    {
        // With nobody listening the connection can't come about, so it is the logout that
        // completes the command.
        Service.StopListening();
        var connecting = new ConnectPlatformSocket(Service.SocketUrl, "tricks");
        CommandUtil.Execute(connecting);

        Provider.Disconnect(clearToken: true);
        Host.RunFrames(2);

        Assert.That((connecting.Completed, Provider.Connected), Is.EqualTo((true, false)));
    }
}
