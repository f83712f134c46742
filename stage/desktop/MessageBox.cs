using System.Text.RegularExpressions;
using SDL;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>The system's own box, which needs neither host nor window: for a player who would otherwise see nothing at all.</summary>
public static unsafe class MessageBox
{
    /// <summary>Waits until the player has closed it. Where no box can be shown, as without a display, it returns at once.</summary>
    public static void ShowError(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, OperatingSystem.IsLinux() ? InLines(text) : text, null);

    /// <summary>Under X11 the box would grow as wide as the sentence, and beyond the screen.</summary>
    private static string InLines(string text) => Regex.Replace(text, @"(.{1,70})(?: |$)", "$1\n").TrimEnd();
}
