namespace Stage.Drawing;

/// <summary>
/// Runs scenes without a window, under a test's hand: nothing moves unless the test says so, and no real time passes.
/// </summary>
public class HeadlessHost : Host
{
    /// <summary>Seconds between two frames.</summary>
    public float FrameLength { get; set; } = 1 / 30f;

    public void RunFrames(int count = 1)
    {
        for (var i = 0; i < count; i++)
            RunFrame(FrameLength);
    }

    /// <summary>As many frames as fit into that time.</summary>
    public void RunSeconds(float seconds) => RunFrames((int)MathF.Round(seconds / FrameLength));
}
