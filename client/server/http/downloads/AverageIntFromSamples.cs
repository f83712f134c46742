using System.Collections.Concurrent;

namespace zyv.core.networking;

/// <summary>The mean of the latest samples, for a figure that would else jump about. Any thread may add and read.</summary>
public sealed class AverageIntFromSamples(uint sampleCount)
{
    private readonly ConcurrentQueue<int> samples = new();
    private readonly uint sampleCount = sampleCount > 0
        ? sampleCount
        : throw new ArgumentOutOfRangeException(nameof(sampleCount), "sampleCount must be at least 1.");

    private long sum;

    /// <summary>Halves are rounded to the even number.</summary>
    public int Average { get; private set; }

    public void Add(int sample)
    {
        var total = Interlocked.Add(ref sum, sample);
        samples.Enqueue(sample);
        if (samples.Count > sampleCount && samples.TryDequeue(out var oldest))
            total = Interlocked.Add(ref sum, -oldest);
        Average = (int)MathF.Round((float)total / Math.Min(samples.Count, sampleCount));
    }

    /// <summary>The oldest first.</summary>
    public int[] GetArray() => samples.ToArray();
}
