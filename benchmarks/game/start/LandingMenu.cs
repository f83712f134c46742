using ravirorade.menus.prompts.behaviours;
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tests;
using Tricks.Menus;

namespace Benchmarks.game;

/// <summary>How to know the open landing menu from outside, and where to click. A start without a window tells.</summary>
/// <param name="Mark">A spot on the brass button, which has its colour only while the menu is wholly there and uncovered.</param>
internal sealed record LandingMenu(SKPointI Mark, SKColor MarkColour, SKPointI Quit, int Frames)
{
    /// <summary>Between two painters.</summary>
    private const int Tolerance = 4;

    /// <summary>Where a click skips the splash and presses nothing.</summary>
    public static SKPointI Nowhere => new(WatchedGame.Width / 2, 8);

    public static LandingMenu Survey()
    {
        using var host = new HeadlessHost();
        (host.Screen.Width, host.Screen.Height) = (WatchedGame.Width, WatchedGame.Height);
        MainScene.Load();
        host.RunFrames(1);
        var firstFrame = Clock.FrameNumber;
        var isHeld = false;
        while (Scenes.Find<LandingPromptBehaviour>() is not { Prompt.TheySeenMe: true } && Clock.Time < 10)
        {
            if (isHeld = !isHeld)
                host.HoldMouse();
            else
                host.ReleaseMouse();
        }
        var frames = (int)(Clock.FrameNumber - firstFrame);

        host.RunSeconds(2);
        var solo = AreaOf("menu.solo");
        var mark = OnDisplay(new Vector2(solo.X + solo.Width / 8, solo.Centre.Y));
        using var picture = SKBitmap.Decode(host.TakePicture());
        return new LandingMenu(mark, picture.GetPixel(mark.X, mark.Y), OnDisplay(AreaOf("menu.quit").Centre), frames);
    }

    public bool IsOn(VirtualDisplay display)
    {
        var colour = display.ColourAt(Mark.X, Mark.Y);
        return Math.Abs(colour.Red - MarkColour.Red) <= Tolerance && Math.Abs(colour.Green - MarkColour.Green) <= Tolerance;
    }

    private static Rect AreaOf(string button) => ((RectangleTransform)Scenes.FindAll<Button>().Single(each => each.Name == button).transform).ScreenArea;

    private static SKPointI OnDisplay(Vector2 point) => new((int)point.X, WatchedGame.Height - (int)point.Y);
}
