using SkiaSharp;
using Stage;
using Stage.Drawing;

namespace Tests;

/// <summary>The whole program in a window, and somebody at it who waits until it shows what is needed.</summary>
internal sealed class GameWindow : IDisposable
{
    /// <summary>Where a click presses nothing, and the pointer lights up nothing.</summary>
    public static readonly Vector2 Nowhere = new(4, 400);

    private readonly string folder;
    private readonly RunningGame game;

    /// <summary>Returns when the window is there, and has been told to hurry past the splash.</summary>
    /// <param name="display">Its own, with a window manager.</param>
    /// <param name="folder">The player's.</param>
    /// <param name="twin">The window gets its size.</param>
    /// <param name="installation">The folder of the program. None for the one that was built.</param>
    public GameWindow(VirtualDisplay display, string folder, HeadlessHost twin, string? installation = null)
    {
        this.folder = folder;
        Mouse = new RealMouse(display);
        Keyboard = new RealKeyboard(display);
        game = RunningGame.On(display, ["--folder", folder, "--window", $"{twin.Screen.Width}x{twin.Screen.Height}"], installation);
        try
        {
            Assert.That(Mouse.FindWindow, Is.True.After(RunningGame.PatienceInMilliseconds, 50), "a window");
            Mouse.Click(Nowhere);
        }
        catch
        {
            game.Dispose();
            throw;
        }
    }

    /// <summary>By the name of the folder.</summary>
    public string Player => Path.GetFileName(folder);

    public string Log => RunningGame.LogIn(folder);

    public RealMouse Mouse { get; }

    public RealKeyboard Keyboard { get; }

    public void Press(string words, TwinControl control)
    {
        Await(words, control);
        Mouse.Click(control.Centre);
    }

    /// <summary>Until that control takes input.</summary>
    public void Await(string words, TwinControl control)
    {
        var wiggle = 1;
        Await(words, window =>
        {
            Mouse.MoveTo(control.Centre + new Vector2(wiggle = -wiggle, 0));
            return control.IsLitIn(window);
        });
    }

    public void Await(string what, Func<SKBitmap, bool> isThere)
    {
        for (var deadline = Environment.TickCount64 + RunningGame.PatienceInMilliseconds; ; Thread.Sleep(100))
        {
            using var window = Mouse.Look();
            if (isThere(window))
                return;
            if (Environment.TickCount64 >= deadline)
                Assert.Fail($"The window never came to \"{what}\". It looks as in {new Shot(window)}, and has logged:\n{Log}");
        }
    }

    /// <summary>The program ends well, and has said nothing in its terminal.</summary>
    public void AwaitQuietEnd() => Assert.That(game.AwaitEnd(0), Is.Empty, "the terminal");

    public void Dispose() => game.Dispose();
}
