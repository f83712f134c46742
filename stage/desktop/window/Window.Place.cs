using SDL;
using static SDL.SDL3;

namespace Stage.Desktop;

// Where the window stands and how large it is: when it opens, when that is changed, and for the next start.
internal sealed unsafe partial class Window
{
    private const int UsualWidth = 1280;
    private const int UsualHeight = 800;

    // Of the desktop. So large a window still has room for its frame.
    private const float RoomyPart = 0.9f;

    // A full screen has no frame to measure. Few desktops have a higher one.
    private const int UsualTitleBar = 40;

    private readonly WindowMemory memory;
    private WindowPlace? wish;
    private (int Width, int Height) sizeBeforeFullScreen;

    /// <summary>None when the system refuses. A full or maximised one has a plain size too, to which it can go back.</summary>
    public static SDL_Window* CreateHidden(string title, WindowPlace place, WindowMemory memory, SDL_WindowFlags flags)
    {
        flags |= SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        // Wayland shows no window before its first picture anyway, and tells a hidden one nothing of its size.
        if (!IsUnderWayland)
            flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (place.IsFullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        if (place.IsMaximised && !IsUnderWayland)
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;

        var (width, height) = FitToMonitors(place is { HasSize: true, IsFullScreen: false }
            ? (place.Width, place.Height)
            : memory.Size ?? UsualSizeOn(SDL_GetPrimaryDisplay()));
        SDL_Window* handle;
        using (IsUnderWayland ? new OvertakenAnswer() : null)
            handle = SDL_CreateWindow(title, width, height, flags);
        if (handle is null)
            return null;

        // There a surface that is made before the window knows its size keeps the wrong one.
        if (IsUnderWayland)
            SDL_SyncWindow(handle);
        // And a maximised one would shrink to its plain size if it got its smallest size later.
        if (place.IsMaximised && IsUnderWayland)
        {
            SetSmallestSize(handle);
            SDL_MaximizeWindow(handle);
            SDL_SyncWindow(handle);
        }
        var position = place is { Left: { } givenLeft, Top: { } givenTop } ? (givenLeft, givenTop) : memory.Position;
        if (position is var (left, top) && IsOnAMonitor(left + width / 2, top + height / 2))
            SDL_SetWindowPosition(handle, left, top);
        return handle;
    }

    public bool CanBeWindow(int width, int height)
    {
        SDL_Rect room;
        int leastWidth, leastHeight;
        var size = new Vector2(width, height) / PixelDensity;
        return SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(Handle), &room) && SDL_GetWindowMinimumSize(Handle, &leastWidth, &leastHeight)
            && size.X >= leastWidth && size.Y >= leastHeight && size.X < room.w && size.Y + UsualTitleBar < room.h;
    }

    /// <summary>
    /// A window that would leave no room for its title bar comes out smaller. Whoever leaves the whole monitor without naming another
    /// size gets back the window that there was before.
    /// </summary>
    public void Resize(int width, int height, bool fullScreen) => wish = new WindowPlace(width, height, fullScreen);

    /// <summary>To the whole monitor, or back to the window that there was before.</summary>
    public void SwitchFullScreen() => wish = new WindowPlace(0, 0, !(wish?.IsFullScreen ?? IsFullScreen));

    /// <summary>To call between two frames: no frame sees two sizes.</summary>
    public void FulfilWish()
    {
        if (wish is not { } place)
            return;
        wish = null;
        var onlyLeaves = IsFullScreen && SDL_GetWindowFullscreenMode(Handle) is null && place == new WindowPlace(Width, Height, IsFullScreen: false);
        Take(onlyLeaves ? new WindowPlace(0, 0, IsFullScreen: false) : place);

        // A window that has shown in this run comes back as it was. One from an earlier run may not suit this desktop.
        var isBack = onlyLeaves && sizeBeforeFullScreen != default;
        if (place is { IsFullScreen: false, HasSize: true } && !isBack)
            KeepWithinReach();
    }

    public void RememberPlace()
    {
        if (IsHidden)
            return;
        if (IsFullScreen)
        {
            memory.HasOwnMode = SDL_GetWindowFullscreenMode(Handle) is not null;
            return;
        }

        memory.IsMaximised = Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
        int left, top, width, height;
        if (!memory.IsMaximised && SDL_GetWindowPosition(Handle, &left, &top) && SDL_GetWindowSize(Handle, &width, &height))
            memory.NotePlainWindow(left, top, width, height);
    }

    /// <summary>Only a window that shows knows how many pixels a unit has on its monitor, and which sizes that can show.</summary>
    private void CorrectSize(WindowPlace place)
    {
        var (width, height) = FitToMonitors((place.Width, place.Height));
        if (!place.HasSize || (width, height) == (Width, Height))
            return;
        Take(new WindowPlace(width, height, place.IsFullScreen));
    }

    private void Take(WindowPlace place)
    {
        var comesBack = IsFullScreen && !place.IsFullScreen;
        if (place.IsFullScreen && !IsFullScreen)
            sizeBeforeFullScreen = (Width, Height);
        if (place.IsFullScreen)
            ChooseMode(place);
        SDL_SetWindowFullscreen(Handle, place.IsFullScreen);
        SDL_SyncWindow(Handle);
        if (place is { IsFullScreen: false, HasSize: true })
            TakeSize(place.Width, place.Height);
        ReadSize();
        if (comesBack && IsUnderWayland)
            LeaveRoomForTitleBar();
        LosePicture();
    }

    /// <summary>
    /// Where SDL draws the title bar, it forgets its height when a maximised window comes back from the full screen. To restore and
    /// maximise the window would help too, but then the desktop forgets where the plain one stood, and hides its title bar.
    /// </summary>
    private void LeaveRoomForTitleBar()
    {
        if (!Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) || Width != sizeBeforeFullScreen.Width || Height <= sizeBeforeFullScreen.Height)
            return;
        // Under Wayland even a maximised window takes a size.
        SetSize(sizeBeforeFullScreen.Width, sizeBeforeFullScreen.Height);
        ReadSize();
    }

    private void TakeSize(int width, int height)
    {
        // A maximised window takes none.
        if (Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
        {
            SDL_RestoreWindow(Handle);
            SDL_SyncWindow(Handle);
        }
        SetSize(width, height);
    }

    private void SetSize(int width, int height)
    {
        SDL_SetWindowSize(Handle, (int)MathF.Round(width / PixelDensity), (int)MathF.Round(height / PixelDensity));
        SDL_SyncWindow(Handle);
    }

    /// <summary>The title bar of a window as large as the monitor would lie above it.</summary>
    private void KeepWithinReach()
    {
        SDL_Rect room;
        int left, top, width, height, titleBar = 0;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(Handle), &room) || !SDL_GetWindowSize(Handle, &width, &height))
            return;
        SDL_GetWindowPosition(Handle, &left, &top);
        SDL_GetWindowBordersSize(Handle, &titleBar, null, null, null);

        // Some desktops tell of no title bar, and some have cut the window down already, and maximised it.
        if (width > room.w || height + titleBar >= room.h || Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
        {
            var scale = RoomyPart * Math.Min((float)room.w / width, (float)room.h / height);
            (width, height) = ((int)(width * scale), (int)(height * scale));
            (left, top) = (room.x + (room.w - width) / 2, room.y + (room.h - height) / 2);
            TakeSize((int)(width * PixelDensity), (int)(height * PixelDensity));
        }
        SDL_SetWindowPosition(
            Handle, Math.Max(room.x, Math.Min(left, room.x + room.w - width)), Math.Max(room.y + titleBar, Math.Min(top, room.y + room.h - height)));
        SDL_SyncWindow(Handle);
        ReadSize();
    }

    private static void SetSmallestSize(SDL_Window* handle)
    {
        var unit = SDL_GetWindowDisplayScale(handle) / PixelDensityOf(handle);
        var (width, height) = AtMostRoomy(SDL_GetDisplayForWindow(handle), SmallestWidth * unit, SmallestHeight * unit);
        SDL_SetWindowMinimumSize(handle, width, height);
    }

    private static (int Width, int Height) UsualSizeOn(SDL_DisplayID monitor)
    {
        var unit = SDL_GetDisplayContentScale(monitor) is > 0 and var scale ? scale : 1;
        return AtMostRoomy(monitor, UsualWidth * unit, UsualHeight * unit);
    }

    /// <summary>On a small monitor it leaves room for its title bar.</summary>
    private static (int Width, int Height) AtMostRoomy(SDL_DisplayID monitor, float width, float height)
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(monitor, &room)
            ? ((int)Math.Min(width, room.w * RoomyPart), (int)Math.Min(height, room.h * RoomyPart))
            : ((int)width, (int)height);
    }

    /// <summary>The monitor on which the player left the window may be gone.</summary>
    private static bool IsOnAMonitor(int x, int y)
    {
        var point = new SDL_Point { x = x, y = y };
        SDL_Rect nearest;
        return SDL_GetDisplayBounds(SDL_GetDisplayForPoint(&point), &nearest)
            && x >= nearest.x && x < nearest.x + nearest.w && y >= nearest.y && y < nearest.y + nearest.h;
    }
}
