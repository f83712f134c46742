using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>
/// Under Wayland a window opens when the desktop has answered. Now and then another of SDL's threads takes that answer off the
/// line, and the one that opens the window waits for a further message, which nobody owes it. While this exists, the desktop is
/// asked for one ten times a second.
/// </summary>
internal sealed class OvertakenAnswer : IDisposable
{
    private const int Milliseconds = 100;

    private readonly Timer timer;

    public OvertakenAnswer()
    {
        var display = SDL_GetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, 0);
        timer = new Timer(_ => AskForMessage(display), null, Milliseconds, Milliseconds);
    }

    /// <summary>Waits for a question that is still under way, as SDL may hang up next.</summary>
    public void Dispose() => timer.DisposeAsync().AsTask().Wait();

    // The queue of its own keeps SDL's messages for SDL's threads.
    private static void AskForMessage(nint display)
    {
        var queue = wl_display_create_queue(display);
        wl_display_roundtrip_queue(display, queue);
        wl_event_queue_destroy(queue);
    }

    [DllImport("libwayland-client.so.0")]
    private static extern nint wl_display_create_queue(nint display);

    [DllImport("libwayland-client.so.0")]
    private static extern int wl_display_roundtrip_queue(nint display, nint queue);

    [DllImport("libwayland-client.so.0")]
    private static extern void wl_event_queue_destroy(nint queue);
}
