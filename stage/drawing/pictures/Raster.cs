using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// A sprite or panel as pixels of one size. They are painted on another thread while the main one goes on telling what else is
/// to be seen; nobody may look at them before <see cref="Wait"/>.
/// </summary>
internal sealed unsafe class Raster
{
    private readonly Task painting;

    /// <param name="paint">Runs on other threads, on canvases whose origin is the picture's top left corner.</param>
    public Raster(int width, int height, int margin, Action<SKCanvas> paint)
    {
        Margin = margin;
        var info = new SKImageInfo(width + 2 * margin, height + 2 * margin, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        Bytes = info.BytesSize;
        var pixels = (nint)NativeMemory.Alloc((nuint)info.BytesSize);
        Image = SKImage.FromPixels(new SKPixmap(info, pixels, info.RowBytes), static (address, _) => NativeMemory.Free((void*)address));
        painting = Task.Run(() => Strips.Paint(info, pixels, info.RowBytes, canvas =>
        {
            canvas.Clear();
            canvas.Translate(margin, margin);
            paint(canvas);
        }));
    }

    public SKImage Image { get; }

    /// <summary>Pixels round the picture: clear ones for smooth edges when it is turned, or a panel's shadow.</summary>
    public int Margin { get; }

    public int Bytes { get; }

    /// <summary>Number of the picture of the screen that needed it last.</summary>
    public int LastUse { get; set; }

    public void Wait() => painting.GetAwaiter().GetResult();
}
