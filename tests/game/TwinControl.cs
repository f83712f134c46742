using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.UI;

namespace Tests;

/// <summary>
/// Where a control lies in a headless twin of the real game, and how it lights up there under the mouse. In a window that shows the
/// same it takes input, so one click is enough, however slow the machine.
/// </summary>
internal sealed class TwinControl : IDisposable
{
    /// <summary>The mean difference of a colour channel, of 255, that two painters may make of one picture.</summary>
    public const double Tolerance = 3;

    private const float PointerWidth = 16;

    private readonly SKBitmap plain;
    private readonly SKBitmap lit;
    private readonly Rect clue;

    public TwinControl(HeadlessHost twin, Selectable control)
    {
        var area = ((RectangleTransform)control.transform).ScreenArea;
        Centre = area.Centre;
        plain = PictureWithMouseAt(twin, GameWindow.Nowhere);
        lit = PictureWithMouseAt(twin, Centre);

        // The real window has a pointer in the middle.
        Rect left = new(area.X, area.Y, area.Width / 2 - 4, area.Height), right = new(Centre.X + PointerWidth, area.Y, area.Width / 2 - PointerWidth, area.Height);
        clue = Difference(lit, plain, right) > Difference(lit, plain, left) ? right : left;
    }

    public Vector2 Centre { get; }

    public static SKBitmap PictureWithMouseAt(HeadlessHost twin, Vector2 place)
    {
        twin.MoveMouse(place);
        twin.RunSeconds(0.5f);
        return SKBitmap.Decode(twin.TakePicture());
    }

    /// <summary>By how much two pictures of the window differ in that area.</summary>
    public static double Difference(SKBitmap one, SKBitmap other, Rect area)
    {
        var (sum, channels) = (0.0, 0);
        for (var y = one.Height - (int)(area.Y + area.Height); y < one.Height - (int)area.Y; y += 2)
        {
            for (var x = (int)area.X; x < area.X + area.Width; x += 2, channels += 3)
            {
                var (a, b) = (one.GetPixel(x, y), other.GetPixel(x, y));
                sum += Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
            }
        }
        return sum / channels;
    }

    public bool IsLitIn(SKBitmap window) =>
        Difference(window, lit, clue) < Math.Min(Tolerance, Difference(window, plain, clue) / 2);

    public void Dispose()
    {
        plain.Dispose();
        lit.Dispose();
    }
}
