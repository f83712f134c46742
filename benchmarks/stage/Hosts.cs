using Stage.Drawing;

namespace Benchmarks;

/// <summary>What each test of the client pays before it begins.</summary>
public sealed class Hosts : IBenchmark
{
    public string Name => "host";
    public string Summary => "making and ending a headless host";

    public void Run() => Console.WriteLine(Measurement.Of(operations: 1, static () =>
    {
        using var host = new HeadlessHost();
        host.RunFrames(1);
    }));
}
