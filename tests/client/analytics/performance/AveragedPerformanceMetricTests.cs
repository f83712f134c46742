using vorn.analytics.messages;

namespace Tests;

public sealed class AveragedPerformanceMetricTests
{
    private readonly AveragedPerformanceMetric metric = new();

    [Test]
    public void It_sums_up_what_it_has_seen_since_the_last_reset()
    {
        Assert.That(Figures, Is.EqualTo("0: -1 to -1, -1 ±-1 (-1)"));
        foreach (var sample in new[] { 10, 20, 30 })
            metric.Sample(sample);
        Assert.That(Figures, Is.EqualTo("3: 10 to 30, 20 ±8.16 (66.67)"));

        var sum = new AveragedPerformanceMetric();
        sum.Sample(metric);
        metric.Reset();
        Assert.That(Figures, Is.EqualTo("0: -1 to -1, -1 ±-1 (-1)"));
        metric.Sample(25);
        sum.Sample(metric);
        Assert.That((sum.NumSamples, sum.Min, sum.Max, sum.Average), Is.EqualTo((2, 10, 30, 22.5f)));
    }

    private string Figures =>
        FormattableString.Invariant($"{metric.NumSamples}: {metric.Min} to {metric.Max}, {metric.Average} ±{metric.StdDev:0.##} ({metric.Variance:0.##})");
}
