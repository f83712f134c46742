using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>
/// Under X11 the frame round our window belongs to the window manager, which may take it away just when SDL asks where it is,
/// as while the game closes. The X library ends the program on every such error, unless it is told to pass over it.
/// </summary>
internal static unsafe class VanishedFrames
{
    private const byte NoSuchWindow = 3;

    private static delegate* unmanaged<nint, Complaint*, int> usualHandler;

    /// <summary>Call it after each start of SDL's video, which brings a handler of its own and removes ours when it ends.</summary>
    public static void Tolerate()
    {
        if (SDL_GetCurrentVideoDriver() != "x11")
            return;
        delegate* unmanaged<nint, Complaint*, int> ours = &Handle;
        var before = XSetErrorHandler(ours);
        if ((nint)before != (nint)ours)
            usualHandler = before;
    }

    [UnmanagedCallersOnly]
    private static int Handle(nint display, Complaint* complaint) =>
        complaint->Code == NoSuchWindow ? 0 : usualHandler(display, complaint);

    [DllImport("libX11.so.6")]
    private static extern delegate* unmanaged<nint, Complaint*, int> XSetErrorHandler(delegate* unmanaged<nint, Complaint*, int> handler);

    /// <summary>The beginning of what the library tells of an error.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Complaint(int Kind, nint Display, nuint Subject, nuint Request, byte Code);
}
