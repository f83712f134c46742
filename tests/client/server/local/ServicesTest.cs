using Services;

namespace Tests;

/// <summary>For tests of the client that need the game's services: fresh ones for each test, which the configuration names.</summary>
/// <remarks>See <c>tests/services/README.md</c>.</remarks>
public abstract class ServicesTest : ServerTest
{
    protected StandIn Services { get; private set; } = null!;

    [SetUp]
    public void StartServices()
    {
        Services = new StandIn(time: new HostClock());
        Host.Use(Services);
    }

    [TearDown]
    public void StopServices() => Services?.Dispose();
}
