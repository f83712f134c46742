using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// A motif in one pose, as pixels. They are painted on other threads while the main one goes on; nobody may look at them before
/// it <see cref="IsReady"/>.
/// </summary>
internal sealed class Raster
{
    /// <summary>Clear pixels round the picture, for smooth edges when it is turned.</summary>
    public const int Margin = 2;

    /// <summary>A part of the cores only: the others stay free for what a picture is waiting for.</summary>
    private static readonly TaskFactory AtLeisure = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 3)).ConcurrentScheduler);

    private static int rastersMade;

    private readonly TaskCompletionSource painting = new();
    private Action? unclaimedWork;
    private bool isHurried;

    public Raster(Motif motif, Pose pose, bool isUrgent)
    {
        (Motif, Pose) = (motif, pose);
        var (across, down) = (pose.Across.Length / motif.Size.Width, pose.Down.Length / motif.Size.Height);
        Scales = (Math.Min(across, down), Math.Max(across, down));
        var bounds = SKRectI.Inflate(pose.PixelsOf(motif), Margin, Margin);
        var toImage = pose.ToPixels(motif.Size).PostConcat(SKMatrix.CreateTranslation(-bounds.Left, -bounds.Top));
        (Corner, ToMotif) = (bounds.Location, toImage.Invert());

        var info = new SKImageInfo(bounds.Width, bounds.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        Bytes = info.BytesSize;
        Image = PixelMemory.NewImage(info, out var pixels);
        unclaimedWork = () => Strips.Paint(info, pixels, info.RowBytes, Strips.Of(info), canvas =>
        {
            canvas.Clear();
            canvas.Concat(toImage);
            motif.Paint(canvas, pose);
        });

        if (isUrgent)
            Hurry();
        else
            AtLeisure.StartNew(PaintUnlessClaimed);
    }

    public Motif Motif { get; }

    public Pose Pose { get; }

    public SKImage Image { get; }

    /// <summary>From the pixel in which the motif starts to the image's top left one.</summary>
    public SKPointI Corner { get; }

    /// <summary>From the image's pixels to the motif's units: with it, a raster can stand in for any other pose.</summary>
    public SKMatrix ToMotif { get; }

    /// <summary>Pixels for a unit of the motif, along the edge that has fewer and along the other.</summary>
    public (float Least, float Most) Scales { get; }

    public int Bytes { get; }

    /// <summary>No other raster has it.</summary>
    public int Number { get; } = Interlocked.Increment(ref rastersMade);

    /// <summary>Number of the picture of the screen that needed it last.</summary>
    public int LastUse { get; set; } = -1;

    public bool IsReady => painting.Task.IsCompleted;

    /// <summary>Takes it out of the line of those that nobody needs yet.</summary>
    public void Hurry()
    {
        if (!isHurried && !IsReady)
            Task.Run(PaintUnlessClaimed);
        isHurried = true;
    }

    /// <summary>The caller paints it, if no other thread has begun.</summary>
    public void Wait()
    {
        PaintUnlessClaimed();
        painting.Task.GetAwaiter().GetResult();
    }

    private void PaintUnlessClaimed()
    {
        if (Interlocked.Exchange(ref unclaimedWork, null) is not { } work)
            return;
        try
        {
            work();
            painting.SetResult();
        }
        catch (Exception exception)
        {
            painting.SetException(exception);
        }
        // The image owns the pixels.
        GC.KeepAlive(this);
    }
}
