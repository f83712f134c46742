using System.Runtime.InteropServices;
using SDL;
using Stage;
using Stage.Desktop;
using Stage.Drawing;

namespace Tests;

[Platform("Linux")]
public class DesktopHostTests
{
    // A graphics card smooths edges in its own way.
    private const double WindowTolerance = 2;

    private VirtualDisplay display = null!;
    private string folder = "";

    [OneTimeSetUp]
    public void OpenDisplay()
    {
        if (!VirtualDisplay.IsInstalled)
            Assert.Ignore("Xvfb is missing; ./test says how to install it.");
        display = new VirtualDisplay(1280, 800);
        folder = Directory.CreateTempSubdirectory("window").FullName;
    }

    [OneTimeTearDown]
    public void CloseDisplay()
    {
        display?.Dispose();
        if (folder != "")
            Directory.Delete(folder, recursive: true);
    }

    [TearDown]
    public void ForgetPainter() => Environment.SetEnvironmentVariable("STAGE_PAINTER", null);

    [TestCase("processor", "Processor")]
    [TestCase("graphics", "OpenGL")]
    public void The_window_shows_what_the_picture_shows_and_paints_nothing_at_rest(string painter, string expectedPainter)
    {
        Environment.SetEnvironmentVariable("STAGE_PAINTER", painter);
        using var host = new DesktopHost("Cards", [], new WindowPlace(1280, 800, IsFullScreen: false, 0, 0), folder);
        Assert.That(host.Device.Graphics, Does.StartWith(expectedPainter));
        Scenes.Register("Cards", FortyCards.Build);
        Scenes.Load("Cards");
        var pictures = new List<int>();
        var watch = new FrameWatch(frame =>
        {
            pictures.Add(host.PicturesShown);
            if (frame == 40)
                Scenes.Find<Camera>()!.FieldOfView = 39;
            if (frame == 41)
                Scenes.Find<Camera>()!.FieldOfView = 40;
            if (frame == 50)
                host.Quit();
        });
        new SceneObject("Watch") { watch }.EnterScene().SurviveSceneChanges();

        host.Run();
        using var window = display.TakePicture();
        Pictures.Keep($"forty-cards-{painter}", window);

        Assert.That(Pictures.Difference(window, Pictures.Expected("forty-cards")), Is.LessThan(WindowTolerance));
        Assert.That(pictures[39], Is.EqualTo(pictures[20]), "pictures at rest");
        Assert.That(pictures[^1], Is.EqualTo(pictures[39] + 2), "one picture for each change");
    }

    [Test]
    public void A_window_whose_monitor_is_gone_opens_on_one_that_is_there()
    {
        using var host = new DesktopHost("Cards", [], new WindowPlace(900, 600, IsFullScreen: false, 4000, 100), folder);
        Scenes.Register("Cards", FortyCards.Build);
        Scenes.Load("Cards");
        new SceneObject("Watch") { new FrameWatch(frame => { if (frame == 10) host.Quit(); }) }.EnterScene().SurviveSceneChanges();
        host.Run();

        Assert.That(display.IsBlackInTheMiddle, Is.False);
    }

    [Test]
    public unsafe void Asking_for_a_frame_that_has_vanished_doesnt_end_the_program()
    {
        using var host = new DesktopHost("Cards", [], new WindowPlace(900, 600, IsFullScreen: false), folder);
        using var windows = SDL3.SDL_GetWindows()!;
        var connection = SDL3.SDL_GetPointerProperty(SDL3.SDL_GetWindowProperties(windows[0]), SDL3.SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        const nuint vanished = 0x7abcde;

        Assert.That(XTranslateCoordinates(connection, vanished, vanished, 0, 0, out _, out _, out _), Is.False);
    }

    [DllImport("libX11.so.6")]
    private static extern bool XTranslateCoordinates(nint display, nuint from, nuint to, int x, int y, out int toX, out int toY, out nuint child);

    private sealed class FrameWatch(Action<int> look) : Component, IEveryFrame
    {
        private int frame;

        public void EveryFrame() => look(frame++);
    }
}
