namespace vorn.analytics.messages;

/// <summary>Sums up samples as they come, without keeping them. Before the first one all its figures are -1.</summary>
public sealed class AveragedPerformanceMetric
{
    private const int None = -1;

    public int NumSamples { get; private set; }

    public int Min { get; private set; } = None;

    public int Max { get; private set; } = None;

    public float Average { get; private set; } = None;

    /// <summary>Of all samples, not an estimate for more.</summary>
    public float Variance { get; private set; } = None;

    public float StdDev { get; private set; } = None;

    public void Sample(int value)
    {
        if (NumSamples == 0)
            (Variance, Average, Min, Max) = (0, value, int.MaxValue, int.MinValue);

        NumSamples++;
        (Min, Max) = (Math.Min(Min, value), Math.Max(Max, value));
        var before = Average;
        Average += (value - before) / NumSamples;
        Variance = (Variance * (NumSamples - 1) + (value - before) * (value - Average)) / NumSamples;
        StdDev = MathF.Sqrt(Variance);
    }

    /// <summary>Takes another's average as one sample, but its extremes as they are.</summary>
    public void Sample(AveragedPerformanceMetric other)
    {
        Sample((int)MathF.Round(other.Average));
        (Min, Max) = (Math.Min(Min, other.Min), Math.Max(Max, other.Max));
    }

    public void Reset()
    {
        NumSamples = 0;
        Min = Max = None;
        Average = Variance = StdDev = None;
    }
}
