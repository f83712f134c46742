/*
 * Runs the desktop host in real windows on a virtual X display and checks painting, window
 * placement, focus, failing starts and frames during a hold. The usual test builds a DesktopHost,
 * puts a FrameWatch into the scene and calls Run, which blocks until the watch calls Quit at a
 * chosen frame; the assertions follow. The tests share one display and one temporary folder,
 * though some open a display of their own. Two tests go below the host, to the window opener and
 * the graphics surface, and shut SDL down themselves.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Stage;
using Stage.Desktop;
using Stage.Drawing;
using Stage.Input;

namespace Tests;

[Platform("Linux")]
public class DesktopHostTests
{
    // A graphics card smooths edges in its own way.
    private const double WindowTolerance = 2;

    /// <summary>
    /// Static because HoldTitleBar is called through a bare function pointer and has no instance to
    /// write to. It is null until the hold is over, and the frame watch takes a value as its sign
    /// to quit.
    /// </summary>
    private static int? framesWhileHeld;

    private VirtualDisplay display = null!;
    private string folder = "";

    [OneTimeSetUp]
    public void OpenDisplay()
    {
        // Assert.Ignore throws, so display and folder keep their starting values, which
        // CloseDisplay has to cope with.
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

    /// <summary>
    /// The variable belongs to the whole process and would otherwise reach the tests that follow.
    /// </summary>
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
            // Noted before the changes below, so pictures[40] doesn't count the first change yet.
            // The second change sets the field of view back, so that the window can match the
            // expected picture at the end.
            pictures.Add(host.PicturesShown);
            if (frame == 40)
                Scenes.Find<Camera>()!.FieldOfView = 39;
            if (frame == 41)
                Scenes.Find<Camera>()!.FieldOfView = 40;
            if (frame == 50)
                host.Quit();
        });
        // The scene asked for above is loaded only once the host runs, and that change would take
        // the watch away if it didn't survive.
        new SceneObject("Watch") { watch }.EnterScene().SurviveSceneChanges();

        host.Run();
        using var window = display.TakePicture();
        Pictures.Keep($"forty-cards-{painter}", window);
        using var expected = Pictures.Expected("forty-cards");

        Assert.That(Pictures.Difference(window, expected), Is.LessThan(WindowTolerance), () => Pictures.Both(window, expected));
        // Nothing changes between frames 20 and 39, so the count has to stand still; the changes
        // at 40 and 41 then add one picture each.
        Assert.That(pictures[39], Is.EqualTo(pictures[20]), "pictures at rest");
        Assert.That(pictures[^1], Is.EqualTo(pictures[39] + 2), "one picture for each change");
    }

    [Test]
    public void A_window_whose_monitor_is_gone_opens_on_one_that_is_there()
    {
        // A left edge at 4000 lies far beyond the display's width of 1280.
        using var host = new DesktopHost("Cards", [], new WindowPlace(960, 600, IsFullScreen: false, 4000, 100), folder);
        Scenes.Register("Cards", FortyCards.Build);
        Scenes.Load("Cards");
        new SceneObject("Watch") { new FrameWatch(frame => { if (frame == 10) host.Quit(); }) }.EnterScene().SurviveSceneChanges();
        host.Run();

        Assert.That(display.IsBlackInTheMiddle, Is.False);
    }

    [TestCase("1", 1280, 800)]
    [TestCase("2", 2560, 1600)]
    public unsafe void The_usual_window_grows_with_the_letters_of_the_desktop(string scale, int width, int height)
    {
        using var large = new VirtualDisplay(3840, 2160);
        var environment = SDL3.SDL_GetEnvironment();
        // SDL keeps its own copy of the environment, which a change made through .NET wouldn't
        // reach.
        SDL3.SDL_SetEnvironmentVariable(environment, "GDK_SCALE", scale, true);
        // A size of 0 by 0 leaves the choice to the host: 1280 by 800, doubled at scale 2, for
        // which the large display has room. A folder for each scale keeps the two runs apart.
        using var host = new DesktopHost("Cards", [], new WindowPlace(0, 0, IsFullScreen: false), Path.Combine(folder, $"scale {scale}"));
        SDL3.SDL_UnsetEnvironmentVariable(environment, "GDK_SCALE");

        Assert.That((host.Screen.Width, host.Screen.Height), Is.EqualTo((width, height)));
    }

    [Test]
    public unsafe void The_click_that_brings_the_window_to_the_front_counts()
    {
        if (!VirtualDisplay.HasProgram("openbox") || !VirtualDisplay.HasProgram("xdotool"))
            Assert.Ignore("openbox or xdotool is missing; ./test says how to install them.");
        using var desktop = new VirtualDisplay(1280, 800);
        desktop.StartWindowManager();
        using var host = new DesktopHost("Cards", [], new WindowPlace(960, 600, IsFullScreen: false, 0, 0), folder);
        var other = SDL3.SDL_CreateWindow("Letters", 200, 200, 0);
        var (hasClicked, wasHeard) = (false, false);
        var watch = new FrameWatch(frame =>
        {
            // Waits until the other window has the keyboard, then clicks at (100, 500), inside the
            // host's window. If the tool prints something, hasClicked stays false and the next
            // frame tries again. Frame 1000 ends a run in which no click is heard.
            if (!hasClicked && SDL3.SDL_GetKeyboardFocus() == other)
                hasClicked = desktop.Run("xdotool", "mousemove", "100", "500", "click", "1") == "";
            wasHeard |= Mouse.WasPressed();
            if (wasHeard || frame == 1000)
                host.Quit();
        });
        new SceneObject("Watch") { watch }.EnterScene();
        host.Run();

        Assert.That((hasClicked, wasHeard), Is.EqualTo((true, true)));
    }

    [Test]
    public unsafe void Asking_for_a_frame_that_has_vanished_doesnt_end_the_program()
    {
        using var host = new DesktopHost("Cards", [], new WindowPlace(960, 600, IsFullScreen: false), folder);
        using var windows = SDL3.SDL_GetWindows()!;
        var connection = SDL3.SDL_GetPointerProperty(SDL3.SDL_GetWindowProperties(windows[0]), SDL3.SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        const nuint vanished = 0x7abcde;

        // X reports a missing window as an error, and Xlib's default handler for errors ends the
        // process, so it already counts that this call returns at all.
        Assert.That(XTranslateCoordinates(connection, vanished, vanished, 0, 0, out _, out _, out _), Is.False);
    }

    [Test]
    public void A_first_scene_that_cant_be_built_ends_the_run() => AssertStartFails(() => throw new IOException("no cards"));

    /// <summary>
    /// Two blots give the sorting something to compare, so that SortingOrder is asked for.
    /// </summary>
    [Test]
    public void A_first_picture_that_cant_be_painted_ends_the_run() =>
        AssertStartFails(() => [new SceneObject("One") { new Blot() }, new SceneObject("Other") { new Blot() }]);

    [Test]
    public unsafe void Frames_go_on_while_the_system_holds_the_window()
    {
        using var host = new DesktopHost("Cards", [], new WindowPlace(960, 600, IsFullScreen: false), folder);
        framesWhileHeld = null;
        new SceneObject("Watch")
        {
            new FrameWatch(frame =>
            {
                // What another thread asks of the main one, SDL does in the midst of fetching events.
                if (frame == 3)
                    Task.Run(() => SDL3.SDL_RunOnMainThread(&HoldTitleBar, 0, false));
                if (framesWhileHeld is not null)
                    host.Quit();
            }),
        }.EnterScene();
        host.Run();

        Assert.That(framesWhileHeld, Is.EqualTo(5));
    }

    [Test]
    public void OpenGL_in_software_gives_way_to_the_processor()
    {
        var log = new List<string>();
        LogCallback note = (text, _, _) => log.Add(text);
        Log.Written += note;
        // No painter is asked for by name, so OpenGL is tried and given up again, as the virtual
        // display offers it only in software. The next test names "graphics" outright and keeps
        // it.
        var choice = PainterChoice.Of(null, mayHaveCard: true);
        new WindowOpener("Cards", new WindowPlace(960, 600, IsFullScreen: false), new WindowMemory(new Preferences()), choice).Open().Dispose();
        SDL3.SDL_Quit();
        Log.Written -= note;

        Assert.That(log, Has.One.Match("^Painter: Processor.*is no graphics card"));
    }

    [Test]
    public unsafe void The_graphics_card_gets_back_what_earlier_sizes_took_and_all_of_it_at_rest()
    {
        const int onePicture = 960 * 600 * 4;
        SDL3.SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        var window = SDL3.SDL_CreateWindow("Cards", 960, 600, GraphicsSurface.Ask());
        long whileDragged, atRest;
        // One for each size: pixels that a recorder drops would take their texture with them.
        List<ScreenRecorder> recorders = [];
        using (var surface = GraphicsSurface.Open(window, PainterChoice.Of("graphics", mayHaveCard: false), out _)!)
        {
            var ground = PanelLook.Plain(Fill.Vertical(Colour.Red, Colour.Blue));
            for (var width = 890; width <= 900; width++)
            {
                // The cache tells old from new by the clock.
                Thread.Sleep(50);
                recorders.Add(new ScreenRecorder(isForStills: true));
                using var recording = recorders[^1].Record(width, 600, painter => painter.Panel(new Rect(0, 0, width, 600), ground));
                surface.Show(recording, isLost: true);
            }
            whileDragged = surface.BytesKept;
            surface.Rest();
            atRest = surface.BytesKept;
            recorders.ForEach(static recorder => recorder.Dispose());
        }
        SDL3.SDL_Quit();

        // The eleven widths take about 2.1 million bytes each, 23.6 million if all were kept. The
        // limit is five pictures of 960 by 600, about 11.5 million, so earlier sizes have to be
        // let go while the dragging still goes on.
        Assert.That(whileDragged, Is.LessThan(5 * onePicture));
        Assert.That(atRest, Is.LessThan(whileDragged));
    }

    private void AssertStartFails(Func<SceneObject[]> build)
    {
        using var host = new DesktopHost("Cards", [], new WindowPlace(960, 600, IsFullScreen: false), folder);
        Scenes.Register("Cards", build);
        Scenes.Load("Cards");
        // Quitting at frame 10 ends a run that starts after all, so that the assertion fails
        // instead of hanging.
        new SceneObject("Watch") { new FrameWatch(frame => { if (frame == 10) host.Quit(); }) }.EnterScene().SurviveSceneChanges();

        Assert.That(host.Run, Throws.TypeOf<StartFailedException>().With.Message.Contains("no cards"));
    }

    /// <summary>As the system does it: it doesn't return, and only has SDL say now and then that the window wants a picture.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void HoldTitleBar(nint unused)
    {
        var first = Clock.FrameNumber;
        // Ends after five frames, or after 500 rounds of 10 milliseconds if none come. The main
        // loop is stuck below this call, so a frame has to come from within it: SDL tells its
        // event watchers of a pushed event inside SDL_PushEvent.
        for (var call = 0; call < 500 && Clock.FrameNumber < first + 5; call++)
        {
            var exposed = new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } };
            SDL3.SDL_PushEvent(&exposed);
            Thread.Sleep(10);
        }
        framesWhileHeld = Clock.FrameNumber - first;
    }

    [DllImport("libX11.so.6")]
    private static extern bool XTranslateCoordinates(nint display, nuint from, nuint to, int x, int y, out int toX, out int toY, out nuint child);

    /// <summary>Fails when it is sorted, which costs the whole picture; a fault in painting would cost only its own part.</summary>
    private sealed class Blot : Component, IOverlay
    {
        public int SortingOrder => throw new IOException("no cards");

        public void Paint(Painter painter)
        {
        }
    }

    private sealed class FrameWatch(Action<int> look) : Component, IEveryFrame
    {
        private int frame;

        /// <summary>
        /// Hands over the number before counting up, so the first call gets 0. It counts this
        /// watch's own frames, whatever Clock.FrameNumber says.
        /// </summary>
        public void EveryFrame() => look(frame++);
    }
}
