using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>
/// Fetches the system's events. While the player holds the title bar or an edge, Windows and macOS don't come back from that, and
/// only call in now and then. Frames have to go on meanwhile, or an online match would be lost.
/// </summary>
internal static unsafe class EventPump
{
    private static Action? whileHeld;

    /// <summary>To call between two frames. The events then wait for <see cref="TryTake"/>.</summary>
    /// <param name="meanwhile">Called again and again while the window is held.</param>
    public static void Run(Action meanwhile)
    {
        whileHeld = meanwhile;
        SDL_AddEventWatch(&Watch, 0);
        SDL_PumpEvents();
        SDL_RemoveEventWatch(&Watch, 0);
        whileHeld = null;
    }

    /// <summary>Never asks the system, and so never waits for it.</summary>
    public static bool TryTake(out SDL_Event happened)
    {
        fixed (SDL_Event* next = &happened)
            return SDL_PeepEvents(next, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EventType.SDL_EVENT_FIRST, (uint)SDL_EventType.SDL_EVENT_LAST) > 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint unused, SDL_Event* happened)
    {
        // SDL marks the calls from within the system's own loop with a 1.
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1 && whileHeld is { } meanwhile)
        {
            whileHeld = null;
            Callback.Run(meanwhile);
            whileHeld = meanwhile;
        }
        return true;
    }
}
