using System.Diagnostics;
using Stage;

namespace Tests;

/// <summary>For tests that talk to a <see cref="LocalServer"/>: real connections, under a clock that only the test moves.</summary>
public abstract class ServerTest : ClientTest
{
    // Only so that a broken test ends.
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    private readonly List<LocalServer> servers = [];

    [SetUp]
    public void HaveNetwork() => Host.Network.Pretended = Reachability.LocalNetwork;

    [TearDown]
    public void StopServers()
    {
        LocalServer[] running = [.. servers];
        servers.Clear();
        foreach (var server in running)
            server.Dispose();
    }

    protected LocalServer Serve(Func<Visit, Task> script)
    {
        servers.Add(new LocalServer(script));
        return servers[^1];
    }

    /// <summary>Runs frames in which none of the host's time passes, so that no time limit runs out while bytes are on their way.</summary>
    protected void RunUntilArrived(Func<bool> condition)
    {
        var usual = Host.FrameLength;
        Host.FrameLength = 0;
        WaitUntil(condition, meanwhile: () => Host.RunFrames(1));
        Host.FrameLength = usual;
    }

    /// <summary>Lets the network go on while the game stands between two frames.</summary>
    protected static void WaitUntil(Func<bool> condition, Action? meanwhile = null)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            if (waited.Elapsed > patience)
                throw new TimeoutException("What the test waits for didn't arrive.");
            meanwhile?.Invoke();
        }
    }
}
