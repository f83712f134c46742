using SDL;
using SkiaSharp;
using Stage.Drawing;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>The game's window. Everything outside this class counts in pixels; the system has units of its own on some screens.</summary>
internal sealed unsafe partial class Window : IScreen, IDisposable
{
    private const float UsualDpi = 96;

    // Half of the usual monitor. In smaller ones, letters that can still be read have no room, and the layout would take them for a telephone.
    private const int SmallestWidth = 960;
    private const int SmallestHeight = 600;

    private readonly IWindowSurface surface;
    private SKSizeI shownSize;
    private bool hasLostPicture;

    /// <summary>Shows a window that <see cref="CreateHidden"/> has made, and owns it and its surface from now on.</summary>
    public Window(SDL_Window* handle, IWindowSurface surface, WindowPlace place, WindowMemory memory)
    {
        Handle = handle;
        this.surface = surface;
        this.memory = memory;
        SDL_ShowWindow(Handle);

        // Under Wayland a maximised one has got it before.
        if (!(place.IsMaximised && IsUnderWayland))
            SetSmallestSize(Handle);
        ReadSize();
        CorrectSize(place);
    }

    public static bool IsUnderWayland => SDL_GetCurrentVideoDriver() == "wayland";

    public SDL_Window* Handle { get; private set; }

    public string Painter => surface.Name;

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Pixels for each of the system's own units.</summary>
    public float PixelDensity => PixelDensityOf(Handle);

    public float Dpi => UsualDpi * SDL_GetWindowDisplayScale(Handle);

    public bool IsFullScreen => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);

    public bool IsHidden => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN);

    public int Quality
    {
        get;
        set
        {
            field = value;
            Redraw.Request();
        }
    } = 2;

    public bool WaitsForVerticalSync
    {
        get;
        set
        {
            field = value;
            surface.WaitForVerticalSync(value);
        }
    } = true;

    public bool StaysAwake
    {
        get;
        set
        {
            field = value;
            if (value)
                SDL_DisableScreenSaver();
            else
                SDL_EnableScreenSaver();
        }
    }

    public void ReadSize()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(Handle, &width, &height))
            (Width, Height) = (width, height);
    }

    /// <summary>From the system's units, counted from the top, to screen pixels.</summary>
    public Vector2 ToPixels(float x, float y) => new(x * PixelDensity, Height - y * PixelDensity);

    public void Show(Recording recording)
    {
        surface.Show(recording, hasLostPicture);
        hasLostPicture = false;

        // There the driver takes a new size only after a swap, so the first picture of that size comes out cropped, whoever paints.
        if (recording.Tiles.Size != shownSize && IsUnderWayland)
            LosePicture();
        shownSize = recording.Tiles.Size;
    }

    /// <summary>To call in each frame that shows no new picture.</summary>
    public void Rest() => surface.Rest();

    /// <summary>Asks for a picture in which every pixel is painted anew.</summary>
    public void LosePicture()
    {
        hasLostPicture = true;
        Redraw.Request();
    }

    public void Dispose()
    {
        DropCursor();
        surface.Dispose();
        SDL_DestroyWindow(Handle);
        Handle = null;
    }

    private static float PixelDensityOf(SDL_Window* handle) => Math.Max(SDL_GetWindowPixelDensity(handle), 0.1f);

    private bool Has(SDL_WindowFlags flags) => (SDL_GetWindowFlags(Handle) & flags) != 0;
}
