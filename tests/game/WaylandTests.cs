/*
 * Starts the game as a client of weston, which draws its desktop into an X11 virtual display, and
 * judges it from outside: by pictures of that display, by the log and by the saved preferences.
 * OpenDesktop waits for the compositor's socket, and only then can a test call Start. One
 * temporary folder holds the socket, the log and the game's data.
 */
using System.Diagnostics;
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Tricks;
using Tricks.Menus;

namespace Tests;

/// <summary>The real program under a Wayland compositor, which itself fills a virtual display.</summary>
[Platform("Linux")]
public sealed class WaylandTests
{
    /// <summary>
    /// Display, compositor and headless picture share this size, so that pictures can be compared
    /// point by point.
    /// </summary>
    private const int Width = 1500;
    private const int Height = 860;

    private VirtualDisplay display = null!;
    private Process compositor = null!;
    private string folder = "";

    private string Socket => Path.Combine(folder, "wayland");

    [SetUp]
    public void OpenDesktop()
    {
        if (!new[] { "Xvfb", "weston", "xdotool" }.All(VirtualDisplay.HasProgram))
            Assert.Ignore("Xvfb, weston or xdotool is missing; ./test says how to install them.");
        display = new VirtualDisplay(Width, Height);
        folder = Directory.CreateTempSubdirectory("player").FullName;
        compositor = display.Start(
            "env", $"XDG_RUNTIME_DIR={folder}", "weston", "--no-config", "--backend=x11-backend.so", "--use-pixman",
            "--socket=wayland", $"--width={Width}", $"--height={Height}");
        Assert.That(() => File.Exists(Socket), Is.True.After(RunningGame.PatienceInMilliseconds, 50), "the compositor runs");
    }

    [TearDown]
    public void CloseDesktop()
    {
        // The folder is still unnamed if OpenDesktop ignored the test, and then there is neither
        // compositor nor display to close.
        if (folder == "")
            return;
        // The compositor goes before the display it draws on, and the folder last, since the
        // socket lies in it.
        compositor.Kill(entireProcessTree: true);
        compositor.Dispose();
        display.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [TestCase("graphics")]
    [TestCase("processor")]
    public void The_first_picture_fills_the_screen_uncropped(string painter)
    {
        // Painted before the game starts, or the short-lived first picture could be gone by the
        // time there is something to compare it with.
        using var expected = FirstPicture();
        using var game = Start(("STAGE_PAINTER", painter));

        // It stays as it is for hardly a quarter of a second.
        Assert.That(
            () => DifferenceFrom(expected), Is.LessThan(2).After(RunningGame.PatienceInMilliseconds, 20),
            () => $"{Pictures.Both(display.TakePicture(), expected)}\n{game.Describe(folder)}");
        // The environment names an X11 display too, so the picture alone wouldn't prove that
        // Wayland showed it.
        Assert.That(RunningGame.LogIn(folder), Does.Match(@"Painter: .*\(wayland\)"));
    }

    [Test]
    public void Without_EGL_and_Vulkan_the_window_opens_under_X11()
    {
        // With both paths leading nowhere, neither library finds a driver, although Start still
        // asks for Wayland.
        using var game = Start(("__EGL_VENDOR_LIBRARY_FILENAMES", "/none"), ("VK_DRIVER_FILES", "/none"));

        Assert.That(() => RunningGame.LogIn(folder), Does.Match(@"Painter: Processor \(x11\)").After(RunningGame.PatienceInMilliseconds, 50));
        RunningGame.AwaitFirstPicture(folder);
        game.EndInGoodOrder();
    }

    /// <summary>This desktop ends a program whose maximised window has another size than it was given.</summary>
    [Test]
    public void A_maximised_window_comes_back_at_the_next_start_and_from_the_full_screen()
    {
        // Written before the start, this stands for an earlier run that ended with a maximised
        // window.
        var preferences = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "data")).FullName, "preferences.json");
        File.WriteAllText(preferences, """
            {"video.screen.resolution.x": 1500, "video.screen.resolution.y": 800, "video.screen.windowed": 1, "window.width": 1100, "window.height": 700, "window.maximised": 1}
            """);
        using var game = Start();
        RunningGame.AwaitFirstPicture(folder);
        Expect(isMaximised: true);

        display.Run("xdotool", "mousemove", "700", "500", "key", "F11");
        Expect(isMaximised: false);
        display.Run("xdotool", "key", "F11");
        // The file has to say false in between, or this could be met by the old value before the
        // key has any effect.
        Expect(isMaximised: true);
        game.EndInGoodOrder();

        // The game writes the file from its own process, so each poll reads it anew.
        void Expect(bool isMaximised) => Assert.That(
            () => RememberedWindow.In(new Preferences(preferences)).IsMaximised, Is.EqualTo(isMaximised).After(RunningGame.PatienceInMilliseconds, 50));
    }

    private static SKBitmap FirstPicture()
    {
        // The size has to be set before the scene loads, and a single frame gives the first
        // picture. The caller disposes of the bitmap.
        using var host = new HeadlessHost();
        (host.Screen.Width, host.Screen.Height) = (Width, Height);
        MainScene.Load();
        host.RunFrames(1);
        return SKBitmap.Decode(host.TakePicture());
    }

    private double DifferenceFrom(SKBitmap expected)
    {
        using var shown = display.TakePicture();
        return Pictures.Difference(shown, expected);
    }

    private RunningGame Start(params (string Variable, string Value)[] settings)
    {
        var environment = new Dictionary<string, string?>
        {
            ["SDL_VIDEO_DRIVER"] = "wayland", ["XDG_RUNTIME_DIR"] = folder, ["WAYLAND_DISPLAY"] = Socket, ["DISPLAY"] = display.Name,
        };
        // Add throws on a name that is already there, so a test can add variables but not replace
        // the four above.
        foreach (var (variable, value) in settings)
            environment.Add(variable, value);
        return new RunningGame(["--folder", folder], environment);
    }
}
