using Services;

namespace Tests;

/// <summary>The whole game with the services that it needs online. They outlive a <see cref="WholeGameTest.Restart"/>.</summary>
/// <remarks>See <c>tests/services/README.md</c>.</remarks>
public abstract class OnlineGameTest : WholeGameTest
{
    protected StandIn Services { get; private set; } = null!;

    [SetUp]
    public void StartServices()
    {
        Services = new StandIn(time: new HostClock());
        BeforeEachStart = host => host.Use(Services);
    }

    [TearDown]
    public void StopServices() => Services?.Dispose();
}
