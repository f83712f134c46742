using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using SDL;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>The system's own box, which needs neither host nor window: for a player who would otherwise see nothing at all.</summary>
public static unsafe partial class MessageBox
{
    private const uint WithErrorSign = 0x10;

    /// <summary>Waits until the player has closed it. Where no box can be shown, as without a display, it returns at once.</summary>
    public static void ShowError(string title, string text)
    {
        // Windows has one that needs no file of the game: a missing file may be the very thing to say.
        if (OperatingSystem.IsWindows())
        {
            MessageBoxW(0, text, title, WithErrorSign);
            return;
        }

        try
        {
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, OperatingSystem.IsLinux() ? InLines(text) : text, null);
        }
        catch (DllNotFoundException)
        {
            // The library that shows it is missing too. Then the terminal has to do.
        }
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);

    /// <summary>Under X11 the box would grow as wide as the sentence, and beyond the screen.</summary>
    private static string InLines(string text) => Regex.Replace(text, @"(.{1,70})(?: |$)", "$1\n").TrimEnd();
}
