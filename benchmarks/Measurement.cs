using System.Diagnostics;
using System.Globalization;

namespace Benchmarks;

/// <summary>What one operation costs.</summary>
public readonly record struct Measurement(double Nanoseconds, double Bytes)
{
    private const int rounds = 15;
    private static readonly TimeSpan warmUp = TimeSpan.FromSeconds(0.5);

    /// <summary>
    /// Runs an action that does the operation so many times. The fastest round counts: whatever else the machine does
    /// can only slow the others down.
    /// </summary>
    public static Measurement Of(int operations, Action action)
    {
        // The runtime compiles busy code anew after a while.
        for (var started = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(started) < warmUp;)
            action();

        var fastest = TimeSpan.MaxValue;
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var round = 0; round < rounds; round++)
        {
            var started = Stopwatch.GetTimestamp();
            action();
            var elapsed = Stopwatch.GetElapsedTime(started);
            fastest = elapsed < fastest ? elapsed : fastest;
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;

        return new(fastest.TotalNanoseconds / operations, (double)allocated / rounds / operations);
    }

    public override string ToString() => Nanoseconds < 1000
        ? string.Create(CultureInfo.InvariantCulture, $"{Nanoseconds:0.0} ns, {Bytes:0.#} bytes")
        : string.Create(CultureInfo.InvariantCulture, $"{Nanoseconds / 1000:0.0} µs, {Bytes:0.#} bytes");
}
