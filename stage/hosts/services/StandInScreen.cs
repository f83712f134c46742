/*
 * Keeps the values of a screen in plain properties, with no window behind them. A new size is not
 * taken at once: Resize only notes it, a later call replaces an earlier one, and FulfilWish
 * applies width, height and full screen together. SafeArea is worked out at each read, so it
 * follows the size.
 */
namespace Stage;

/// <summary>A screen that exists only as numbers.</summary>
public sealed class StandInScreen : IScreen
{
    private (int Width, int Height, bool FullScreen)? wish;

    public int Width { get; set; } = 1280;

    public int Height { get; set; } = 800;

    public float Dpi { get; set; } = 96;

    public bool IsFullScreen { get; set; }

    /// <summary>How far cut-outs reach in from each side.</summary>
    public Border UnsafeEdges { get; set; }

    public Rect SafeArea => new Rect(0, 0, Width, Height).Inside(UnsafeEdges);

    public IReadOnlyList<ScreenMode> FullScreenModes { get; set; } = [new(1280, 720, 60), new(1920, 1080, 60)];

    public int Quality
    {
        get;
        set
        {
            field = value;
            Redraw.Request();
        }
    } = 2;

    public bool WaitsForVerticalSync { get; set; } = true;

    public bool StaysAwake { get; set; }

    public Rect? TypingPlace { get; set; }

    public bool IsKeyboardVisible { get; set; }

    public bool ShowsCursor { get; set; } = true;

    public Sprite? Cursor { get; private set; }

    /// <summary>
    /// The last mode counts as the screen's own size: with 1920 by 1080 there, 1280 by 720 fits,
    /// but 1920 by 1000 does not. Without modes, any size fits.
    /// </summary>
    public bool CanBeWindow(int width, int height) => FullScreenModes is not [.., var own] || (width < own.Width && height < own.Height);

    public void Resize(int width, int height, bool fullScreen) => wish = (width, height, fullScreen);

    public void SetCursor(Sprite? picture) => Cursor = picture;

    /// <summary>To call between two frames.</summary>
    public void FulfilWish()
    {
        if (wish is not { } size)
            return;
        (Width, Height, IsFullScreen) = size;
        wish = null;
    }
}
