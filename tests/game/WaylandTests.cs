using System.Diagnostics;
using SkiaSharp;
using Stage.Drawing;
using Tricks.Menus;

namespace Tests;

/// <summary>The real program under a Wayland compositor, which itself fills a virtual display.</summary>
[Platform("Linux")]
public sealed class WaylandTests
{
    private const int Width = 1500;
    private const int Height = 860;

    private VirtualDisplay display = null!;
    private Process compositor = null!;
    private string folder = "";

    private string Socket => Path.Combine(folder, "wayland");

    [SetUp]
    public void OpenDesktop()
    {
        if (!VirtualDisplay.IsInstalled || !VirtualDisplay.HasProgram("weston"))
            Assert.Ignore("Xvfb or weston is missing; ./test says how to install them.");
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
        if (folder == "")
            return;
        compositor.Kill(entireProcessTree: true);
        compositor.Dispose();
        display.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [TestCase("graphics")]
    [TestCase("processor")]
    public void The_first_picture_fills_the_screen_uncropped(string painter)
    {
        using var expected = FirstPicture();
        using var game = Start(("STAGE_PAINTER", painter));

        // It stays as it is for hardly a quarter of a second.
        Assert.That(
            () => DifferenceFrom(expected), Is.LessThan(2).After(RunningGame.PatienceInMilliseconds, 20),
            () => $"{Pictures.Both(display.TakePicture(), expected)}\n{game.Describe(folder)}");
        Assert.That(RunningGame.LogIn(folder), Does.Match(@"Painter: .*\(wayland\)"));
    }

    [Test]
    public void Without_EGL_and_Vulkan_the_window_opens_under_X11()
    {
        using var game = Start(("__EGL_VENDOR_LIBRARY_FILENAMES", "/none"), ("VK_DRIVER_FILES", "/none"));

        Assert.That(() => RunningGame.LogIn(folder), Does.Match(@"Painter: Processor \(x11\)").After(RunningGame.PatienceInMilliseconds, 50));
        RunningGame.AwaitFirstPicture(folder);
        game.EndInGoodOrder();
    }

    private static SKBitmap FirstPicture()
    {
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
        foreach (var (variable, value) in settings)
            environment.Add(variable, value);
        return new RunningGame(["--folder", folder], environment);
    }
}
