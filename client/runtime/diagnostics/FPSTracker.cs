using Stage;

namespace zyv.core;

/// <summary>Counts frames, a second at a time.</summary>
public sealed class FPSTracker : Component, IOnActivated, IEveryFrame
{
    private float elapsed;
    private int frameCount;

    public int CurrentFps { get; private set; }

    public int MinFps { get; private set; }

    public int MaxFps { get; private set; }

    public void OnActivated() => Reset();

    public void EveryFrame()
    {
        frameCount++;
        elapsed += Clock.UnscaledFrameTime;
        if (elapsed < 1)
            return;

        CurrentFps = RateOf(frameCount, elapsed);
        MinFps = Math.Min(MinFps, CurrentFps);
        MaxFps = Math.Max(MaxFps, CurrentFps);
        elapsed = 0;
        frameCount = 0;
    }

    /// <summary>Begins anew with what the last frame lets expect.</summary>
    public void Reset()
    {
        elapsed = 0;
        frameCount = 0;
        CurrentFps = MinFps = MaxFps = RateOf(1, Clock.UnscaledFrameTime);
    }

    // Before the first frame there is no time to divide by.
    private static int RateOf(int frames, float seconds) => seconds > 0 ? (int)MathF.Round(frames / seconds) : 0;
}
