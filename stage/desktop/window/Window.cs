using SDL;
using Stage.Drawing;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>The game's window. Everything outside this class counts in pixels; the system has units of its own on some screens.</summary>
internal sealed unsafe partial class Window : IScreen, IDisposable
{
    private const float UsualDpi = 96;

    // Smaller ones would show text that nobody can read, and look like a telephone to the layout.
    private const int SmallestWidth = 800;
    private const int SmallestHeight = 500;

    private readonly IWindowSurface surface;
    private WindowPlace? wish;
    private bool hasLostPicture;

    public Window(string title, WindowPlace place)
    {
        place = FitToMonitors(place);
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var usesGraphics = GraphicsSurface.IsWorthIt;
        if (usesGraphics)
        {
            GraphicsSurface.Ask();
            Handle = Create(title, place, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        }
        if (Handle is not null && GraphicsSurface.Open(this) is { } graphics)
        {
            surface = graphics;
        }
        else
        {
            if (Handle is not null)
                SDL_DestroyWindow(Handle);
            Handle = Create(title, place, flags);
            if (Handle is null)
                throw new NoWindowException($"No window could be opened: {SDL_GetError()}");
            surface = new PixelSurface(this);
        }

        var unit = SDL_GetWindowDisplayScale(Handle) / PixelDensity;
        SDL_SetWindowMinimumSize(Handle, (int)(SmallestWidth * unit), (int)(SmallestHeight * unit));
        ReadSize();

        // Only a window that exists knows how many pixels a unit has on its monitor, and which sizes that can show.
        if (place.HasSize && (Width, Height) != (place.Width, place.Height))
        {
            wish = place;
            FulfilWish();
        }
    }

    public SDL_Window* Handle { get; private set; }

    public string Painter => surface.Name;

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Pixels for each of the system's own units.</summary>
    public float PixelDensity => Math.Max(SDL_GetWindowPixelDensity(Handle), 0.1f);

    public float Dpi => UsualDpi * SDL_GetWindowDisplayScale(Handle);

    public bool IsFullScreen => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);

    public bool IsHidden => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN);

    public int Quality { get; set; } = 2;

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

    public WindowPlace Place
    {
        get
        {
            int left, top;
            var isKnown = SDL_GetWindowPosition(Handle, &left, &top) && !IsFullScreen;
            return new WindowPlace(Width, Height, IsFullScreen, isKnown ? left : null, isKnown ? top : null);
        }
    }

    public void Resize(int width, int height, bool fullScreen) => wish = new WindowPlace(width, height, fullScreen);

    /// <summary>To call between two frames: no frame sees two sizes.</summary>
    public void FulfilWish()
    {
        if (wish is not { } place)
            return;
        wish = null;
        if (place.IsFullScreen)
        {
            ChooseMode(place);
            SDL_SetWindowFullscreen(Handle, true);
        }
        else
        {
            SDL_SetWindowFullscreen(Handle, false);
            SDL_SyncWindow(Handle);
            SDL_SetWindowSize(Handle, (int)MathF.Round(place.Width / PixelDensity), (int)MathF.Round(place.Height / PixelDensity));
        }
        SDL_SyncWindow(Handle);
        ReadSize();
        LosePicture();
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
    }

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

    private static SDL_Window* Create(string title, WindowPlace place, SDL_WindowFlags flags)
    {
        if (place.IsFullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        var (width, height) = place.HasSize ? (place.Width, place.Height) : (1280, 800);
        var window = SDL_CreateWindow(title, width, height, flags);
        if (window is not null && place is { IsFullScreen: false, Left: { } left, Top: { } top } && IsOnAMonitor(left + width / 2, top + height / 2))
            SDL_SetWindowPosition(window, left, top);
        return window;
    }

    /// <summary>The monitor on which the player left the window may be gone.</summary>
    private static bool IsOnAMonitor(int x, int y)
    {
        var point = new SDL_Point { x = x, y = y };
        SDL_Rect nearest;
        return SDL_GetDisplayBounds(SDL_GetDisplayForPoint(&point), &nearest)
            && x >= nearest.x && x < nearest.x + nearest.w && y >= nearest.y && y < nearest.y + nearest.h;
    }

    private bool Has(SDL_WindowFlags flags) => (SDL_GetWindowFlags(Handle) & flags) != 0;
}
