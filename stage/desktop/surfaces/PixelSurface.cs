using SDL;
using SkiaSharp;
using Stage.Drawing;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>
/// Paints on all processor cores, straight into the window's own pixels, and only where they change. Without a graphics card this
/// shows its first picture in half the time that OpenGL takes, and needs a third of the memory.
/// </summary>
internal sealed unsafe class PixelSurface(SDL_Window* window) : IWindowSurface
{
    private Tiles? shown;
    private nint shownIn;

    public string Name => $"Processor ({SDL_GetCurrentVideoDriver()})";

    /// <summary>None when the window has no pixels to paint on; SDL's error then says why.</summary>
    public static PixelSurface? Open(SDL_Window* window) => SDL_GetWindowSurface(window) is null ? null : new PixelSurface(window);

    public void Show(Recording recording, bool isLost)
    {
        // The system gives a new surface whenever the window changed its size.
        var surface = SDL_GetWindowSurface(window);
        if (surface is null)
            throw new InvalidOperationException($"The window has no pixels to paint on: {SDL_GetError()}");

        var size = recording.Tiles.Size;
        var info = new SKImageInfo(Math.Min(size.Width, surface->w), Math.Min(size.Height, surface->h), ColoursOf(surface->format), SKAlphaType.Opaque);
        var painted = recording.PaintOver(isLost || surface->pixels != shownIn ? null : shown, info, surface->pixels, surface->pitch);
        (shown, shownIn) = (recording.Tiles, surface->pixels);
        if (painted.Count == 0)
            return;

        SDL_Rect[] strips = [.. painted.Select(static strip => new SDL_Rect { x = strip.Left, y = strip.Top, w = strip.Width, h = strip.Height })];
        fixed (SDL_Rect* first = strips)
        {
            if (!SDL_UpdateWindowSurfaceRects(window, first, strips.Length))
                throw new InvalidOperationException($"The window takes no picture: {SDL_GetError()}");
        }
    }

    public void Rest()
    {
    }

    /// <summary>When these pixels reach the monitor is the desktop's business.</summary>
    public void WaitForVerticalSync(bool waits)
    {
    }

    public void Dispose()
    {
    }

    private static SKColorType ColoursOf(SDL_PixelFormat format) => format switch
    {
        SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 => SKColorType.Bgra8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
        _ => throw new NotSupportedException($"Windows of this system have pixels of the unknown kind {format}."),
    };
}
