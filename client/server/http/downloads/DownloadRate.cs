using Stage;

namespace zyv.core.networking.downloadHandlers;

/// <summary>Measures how fast a body comes. Made on the main thread, it may be fed on another.</summary>
internal sealed class DownloadRate
{
    private readonly AverageIntFromSamples samples = new(ZyvDownloadHandler.DownloadRateSamples);
    private readonly TimeProvider time = Host.Current.Time;
    private int bytesSinceLastSample;
    private long nextSampleTime;

    /// <summary>In bytes for each sample, which spans <see cref="ZyvDownloadHandler.DownloadRateSampleTime"/> or more.</summary>
    public int Average => samples.Average;

    public void Add(int bytes)
    {
        bytesSinceLastSample += bytes;
        var now = (long)time.GetElapsedTime(startingTimestamp: 0).TotalMilliseconds;
        if (now < nextSampleTime)
            return;
        nextSampleTime = now + ZyvDownloadHandler.DownloadRateSampleTime;
        samples.Add(bytesSinceLastSample);
        bytesSinceLastSample = 0;
    }
}
