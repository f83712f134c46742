using System.Security.Cryptography.X509Certificates;
using Services;
using Stage;

namespace Tests;

/// <summary>For tests that talk to a <see cref="LocalServer"/>: real connections, under a clock that only the test moves.</summary>
public abstract class ServerTest : ClientTest
{
    private readonly List<LocalServer> servers = [];

    [SetUp]
    public void HaveNetwork()
    {
        Host.Network.Pretended = Reachability.LocalNetwork;
        Host.WatchNetwork();
    }

    [TearDown]
    public void StopServers()
    {
        LocalServer[] running = [.. servers];
        servers.Clear();
        foreach (var server in running)
            server.Dispose();
    }

    /// <inheritdoc cref="LocalServer(Func{Visit, Task}, X509Certificate2)"/>
    protected LocalServer Serve(Func<Visit, Task> script, X509Certificate2? certificate = null)
    {
        servers.Add(new LocalServer(script, certificate));
        return servers[^1];
    }

    /// <inheritdoc cref="Arrivals.WaitUntil"/>
    protected static void WaitUntil(Func<bool> condition) => Arrivals.WaitUntil(condition);
}
