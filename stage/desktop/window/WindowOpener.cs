using SDL;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>
/// Finds a way to get pictures onto this machine's screen: the graphics card before the processor, and the desktop's own kind
/// of window before X11. The player sees only the window that works; the log says what became of the others.
/// </summary>
internal sealed unsafe class WindowOpener(string title, WindowPlace place, WindowMemory memory, PainterChoice choice)
{
    private string obstacle = "";

    public Window Open()
    {
        // Wayland's library would complain in the terminal, only to let X11 have its turn. The player's own choice still wins.
        if (OperatingSystem.IsLinux() && IsSet("DISPLAY") && !IsSet("XDG_RUNTIME_DIR") && !IsSet("WAYLAND_DISPLAY") && !IsSet("WAYLAND_SOCKET"))
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        if (!StartVideo())
            throw Failure($"There is no screen to show the game on ({SDL_GetError()}).");
        return TryPainters() ?? (ChangeToX11() ? TryPainters() : null) ?? throw Failure($"No window could be opened ({obstacle}).");
    }

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    private static bool StartVideo()
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return false;
        VanishedFrames.Tolerate();
        return true;
    }

    /// <summary>Under Wayland even the processor's pixels need EGL or Vulkan to reach the window. Most such desktops speak X11 too.</summary>
    private static bool ChangeToX11()
    {
        if (!Window.IsUnderWayland)
            return false;
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "x11"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        return StartVideo();
    }

    private static StartFailedException Failure(string sentence)
    {
        SDL_Quit();
        return new StartFailedException(sentence);
    }

    private Window? TryPainters() => (choice.TriesGraphics ? Try(usesGraphics: true) : null) ?? Try(usesGraphics: false);

    private Window? Try(bool usesGraphics)
    {
        var handle = Window.CreateHidden(title, place, memory, usesGraphics ? GraphicsSurface.Ask() : 0);
        string? refusal = null;
        IWindowSurface? surface = handle is null ? null : usesGraphics ? GraphicsSurface.Open(handle, choice, out refusal) : PixelSurface.Open(handle);
        if (surface is not null)
        {
            Log.Info($"Painter: {surface.Name}; {(obstacle == "" ? choice.Reason : obstacle)}.");
            return new Window(handle, surface, place, memory);
        }

        obstacle = $"{(usesGraphics ? "OpenGL" : "the processor")} can't be used under {SDL_GetCurrentVideoDriver()}: {refusal ?? SDL_GetError()}";
        Log.Info($"Passed over: {obstacle}.");
        if (handle is not null)
            SDL_DestroyWindow(handle);
        return null;
    }
}
