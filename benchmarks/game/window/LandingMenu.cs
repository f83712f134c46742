using ravirorade.menus.prompts.behaviours;
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tests;
using Tricks.Menus;

namespace Benchmarks.game;

/// <summary>How to know the landing menu and its question from outside, and where to click. A start without a window tells.</summary>
/// <param name="Frames">From the first picture until the menu takes clicks.</param>
internal sealed record LandingMenu(LandingMenu.Mark Menu, LandingMenu.Mark QuitQuestion, SKPointI Quit, long Frames)
{
    public static LandingMenu Survey()
    {
        using var host = new HeadlessHost();
        (host.Screen.Width, host.Screen.Height) = (WatchedGame.Width, WatchedGame.Height);
        MainScene.Load();
        host.RunFrames(1);
        while (Scenes.Find<LandingPromptBehaviour>() is null && Clock.Time < 10)
            host.Press(Key.Escape);
        var frames = Clock.FrameNumber;

        host.RunSeconds(2);
        var buttons = Scenes.FindAll<Button>();
        var quit = buttons.Single(static button => button.Name == "menu.quit");
        var menu = MarkOn(buttons.Single(static button => button.Name == "menu.solo"));

        host.Click(quit.gameObject);
        host.RunSeconds(1);
        var question = MarkOn(Scenes.FindAll<Button>().Single(static button => button.Name == "quitapplication.confirm.stay"));
        return new LandingMenu(menu, question, WatchedGame.OnDisplay(AreaOf(quit).Centre), frames);

        Mark MarkOn(Button button)
        {
            var area = AreaOf(button);
            var spot = WatchedGame.OnDisplay(new Vector2(area.X + area.Width / 8, area.Centre.Y));
            using var picture = SKBitmap.Decode(host.TakePicture());
            return new Mark(spot, picture.GetPixel(spot.X, spot.Y));
        }
    }

    private static Rect AreaOf(Button button) => ((RectangleTransform)button.transform).ScreenArea;

    /// <summary>A spot on a light button, beside its words.</summary>
    public readonly record struct Mark(SKPointI Spot, SKColor Colour)
    {
        /// <summary>Between two painters.</summary>
        private const int Tolerance = 4;

        public bool IsOn(VirtualDisplay display) => display.ColourAt(Spot.X, Spot.Y) is var seen
            && Math.Abs(seen.Red - Colour.Red) <= Tolerance && Math.Abs(seen.Green - Colour.Green) <= Tolerance;

        /// <summary>It fades in. The lacquer behind it has hardly any red.</summary>
        public bool IsComing(VirtualDisplay display) => display.ColourAt(Spot.X, Spot.Y).Red > Colour.Red / 3;
    }
}
