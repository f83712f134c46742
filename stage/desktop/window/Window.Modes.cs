using SDL;
using static SDL.SDL3;

namespace Stage.Desktop;

// The sizes that a monitor can show on its whole area.
internal sealed unsafe partial class Window
{
    public IReadOnlyList<ScreenMode> FullScreenModes
    {
        get
        {
            var modes = new List<ScreenMode>();
            var display = SDL_GetDisplayForWindow(Handle);
            using (var offered = SDL_GetFullscreenDisplayModes(display))
                for (var index = (offered?.Count ?? 0) - 1; index >= 0; index--)
                    modes.Add(ModeOf(offered![index]));
            modes.RemoveAll(static mode => mode is { Width: < SmallestWidth } or { Height: < SmallestHeight });

            // The monitor's own size comes last, whatever larger ones it can squeeze in.
            if (SDL_GetDesktopDisplayMode(display) is var own && own is not null)
            {
                modes.RemoveAll(mode => mode == ModeOf(*own));
                modes.Add(ModeOf(*own));
            }
            return modes;
        }
    }

    /// <summary>A stored size may come from a monitor that is gone, or from a damaged file.</summary>
    private static (int Width, int Height) FitToMonitors((int Width, int Height) size)
    {
        var (width, height) = (0, 0);
        using var displays = SDL_GetDisplays();
        for (var index = 0; index < displays?.Count; index++)
        {
            if (SDL_GetDesktopDisplayMode(displays[index]) is var own && own is not null)
                (width, height) = (Math.Max(width, ModeOf(*own).Width), Math.Max(height, ModeOf(*own).Height));
        }
        return width == 0 ? size : (Math.Min(size.Width, width), Math.Min(size.Height, height));
    }

    private static ScreenMode ModeOf(in SDL_DisplayMode mode) => new(
        (int)MathF.Round(mode.w * mode.pixel_density), (int)MathF.Round(mode.h * mode.pixel_density), mode.refresh_rate);

    /// <summary>Without a mode of its own, a full screen is the desktop's: nothing flickers and other windows stay in place.</summary>
    private void ChooseMode(WindowPlace place)
    {
        var display = SDL_GetDisplayForWindow(Handle);
        var own = SDL_GetDesktopDisplayMode(display);
        var isOwn = !place.HasSize || own is null || ModeOf(*own) is var mode && mode.Width == place.Width && mode.Height == place.Height;
        SDL_DisplayMode closest;
        if (isOwn || !SDL_GetClosestFullscreenDisplayMode(display, place.Width, place.Height, 0, true, &closest))
            SDL_SetWindowFullscreenMode(Handle, null);
        else
            SDL_SetWindowFullscreenMode(Handle, &closest);
    }
}
