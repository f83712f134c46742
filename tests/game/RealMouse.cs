using System.Text.RegularExpressions;
using SkiaSharp;
using Stage;

namespace Tests;

/// <summary>A hand and an eye at the game's window on a virtual display. Places count from the window's bottom left, as in the game.</summary>
internal sealed class RealMouse(VirtualDisplay display)
{
    private SKRectI window;

    /// <summary>False until the window shows. The window manager may still move it after that, so each look finds it anew.</summary>
    public bool FindWindow()
    {
        var facts = Regex.Match(
            display.Run("xwininfo", "-name", RunningGame.Title), @"Width: (\d+)\s+Height: (\d+).*IsViewable.*Corners: +\+(\d+)\+(\d+)", RegexOptions.Singleline);
        if (facts.Success)
            window = SKRectI.Create(Number(3), Number(4), Number(1), Number(2));
        return facts.Success;

        int Number(int group) => int.Parse(facts.Groups[group].Value);
    }

    public void MoveTo(Vector2 place) => display.Run("xdotool", "mousemove", $"{window.Left + (int)place.X}", $"{window.Bottom - (int)place.Y}");

    /// <summary>Holds the button as long as a hand does. Of a quicker click, a busy window manager may make two.</summary>
    public void Click(Vector2 place)
    {
        MoveTo(place);
        display.Run("xdotool", "mousedown", "1", "sleep", "0.05", "mouseup", "1");
    }

    /// <summary>The window manager's, at the right end of the title bar.</summary>
    public void ClickCloseButton() => Click(new Vector2(window.Width - 9, window.Height + 10));

    public SKBitmap Look()
    {
        FindWindow();
        using var screen = display.TakePicture();
        using var part = new SKBitmap();
        screen.ExtractSubset(part, window);
        return part.Copy();
    }
}
