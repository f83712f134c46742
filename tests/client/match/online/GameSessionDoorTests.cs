/*
 * Pins the address that GameSessionDoor makes of a session: wss to the host name, unless its
 * Secure property asks for plain ws to the IP address.
 */
using Networking.game;
using zyv.core.match;

namespace Tests;

public sealed class GameSessionDoorTests
{
    /// <summary>
    /// Case counts: "False" still gives wss. An empty host name gives way to the IP address.
    /// </summary>
    [TestCase("false", "host.example", "ws://10.0.0.7:4711/Tricks")]
    [TestCase("False", "host.example", "wss://host.example:4711/Tricks")]
    [TestCase(null, "host.example", "wss://host.example:4711/Tricks")]
    [TestCase(null, "", "wss://10.0.0.7:4711/Tricks")]
    public void Only_a_session_that_says_so_is_plain(string? secure, string hostName, string address)
    {
        var session = new ZYVGameSession { IPAddress = "10.0.0.7", DnsName = hostName, Port = 4711, GameProperties = [new ZYVGameProperty { Key = "Secure", Value = secure }] };
        Assert.That(GameSessionDoor.AddressOf(session, "Tricks"), Is.EqualTo(address));
    }
}
