using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using Stage.Drawing;
using Stage.Input;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>
/// Runs scenes in a real window, 30 frames a second. A frame at rest looks at its components and paints nothing.
/// </summary>
public sealed unsafe class DesktopHost : Host
{
    private const double FrameLength = 1 / 30.0;

    private readonly Window window;
    private readonly DeviceReader devices;
    private readonly DeviceSpeaker speaker;
    private readonly ScreenRecorder recorder = new();
    private readonly ScreenPicture screen = new();
    private readonly PosixSignalRegistration[] signals;
    private volatile bool isToldToEnd;

    /// <param name="game">Title of the window and name of the player's folder.</param>
    /// <param name="choosePlace">Says how the window opens. It gets the preferences, as no host runs yet to ask for them.</param>
    /// <param name="folder">Keeps all files of this run apart from the player's own.</param>
    public DesktopHost(string game, IReadOnlyList<string> commandLine, Func<Preferences, WindowPlace> choosePlace, string? folder = null)
        : this(Open(game, commandLine, choosePlace, folder))
    {
    }

    public DesktopHost(string game, IReadOnlyList<string> commandLine, WindowPlace place, string? folder = null)
        : this(game, commandLine, _ => place, folder)
    {
    }

    private DesktopHost((Window Window, HostServices Services) opened) : base(opened.Services)
    {
        window = opened.Window;
        speaker = (DeviceSpeaker)Speaker;
        devices = new DeviceReader(window);
        Mouse.IsPresent = SDL_HasMouse();
        Assets.AddSource(PictureLoader.Shared);
        signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM }.Select(signal => PosixSignalRegistration.Create(signal, TakeSignal))];
    }

    /// <summary>The name of the sprite that stands for the window in the task bar.</summary>
    public string? Icon { get; set; }

    /// <summary>How many pictures were painted: at rest it stays the same.</summary>
    public int PicturesShown { get; private set; }

    /// <summary>Runs until the game quits.</summary>
    public void Run()
    {
        var clock = Stopwatch.StartNew();
        var (last, due, hasSettledIn) = (0.0, 0.0, false);
        while (!HasQuit)
        {
            window.FulfilWish();
            var now = clock.Elapsed.TotalSeconds;
            RunFrame(now - last);
            last = now;
            window.FollowTyping();

            if (!hasSettledIn && PicturesShown > 0)
            {
                hasSettledIn = true;
                SettleIn();
            }
            speaker.Step();

            // Counted from when the frame was due, or every late wake-up would lower the rate. What is lost is not caught up on.
            var done = clock.Elapsed.TotalSeconds;
            due = Math.Max(due + FrameLength, done);
            SDL_DelayNS((ulong)((due - done) * 1e9));
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        foreach (var signal in signals)
            signal.Dispose();
        devices.CloseGamepads();
        speaker.Dispose();
        recorder.Dispose();
        window.Dispose();
        SDL_Quit();
    }

    protected internal override void ReadDevices()
    {
        if (isToldToEnd)
        {
            isToldToEnd = false;
            Quit();
        }

        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            if (devices.Read(happened) is { } action)
                Report(action);
            else
                React(happened.Type);
        }
    }

    protected internal override void Draw()
    {
        if (window.IsHidden || !Redraw.TakeRequest())
            return;
        using var recording = recorder.Record(window.Width, window.Height, screen.Paint);
        window.Show(recording);
        PicturesShown++;
    }

    /// <summary>The terminal or the system ends the program: like the close button, so that nothing is lost.</summary>
    private void TakeSignal(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isToldToEnd = true;
    }

    private void React(SDL_EventType happened)
    {
        switch (happened)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED or SDL_EventType.SDL_EVENT_QUIT:
                Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                SetPaused(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                window.LosePicture();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_MOVED:
                window.ReadSize();
                window.Place.RememberPosition(Preferences);
                window.LosePicture();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_ADDED or SDL_EventType.SDL_EVENT_MOUSE_REMOVED:
                Mouse.IsPresent = SDL_HasMouse();
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                ReportLowMemory();
                break;
        }
    }

    /// <summary>What takes the system some time waits until the player has something to look at.</summary>
    private void SettleIn()
    {
        if (Icon is not null && Assets.Load<Sprite>(Icon) is { } icon)
            window.SetIcon(icon);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD))
            Log.Warning($"Gamepads can't be used: {SDL_GetError()}");
    }

    private static (Window, HostServices) Open(
        string game, IReadOnlyList<string> commandLine, Func<Preferences, WindowPlace> choosePlace, string? folder)
    {
        Task.Run(ScreenRecorder.WarmUp);
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoWindowException($"There is no screen to show the game on: {SDL_GetError()}");
        VanishedFrames.Tolerate();

        var folders = folder is null ? Stage.Folders.ForUser(game) : Stage.Folders.In(folder);
        var preferences = new Preferences(Path.Combine(folders.Persistent, "preferences.json"));
        var window = new Window(game, choosePlace(preferences).WithPositionFrom(preferences));
        return (window, new HostServices
        {
            Screen = window,
            Clipboard = new SystemClipboard(),
            Browser = new SystemBrowser(),
            Speaker = new DeviceSpeaker(),
            Preferences = preferences,
            Network = new Network(),
            Device = DeviceFacts.OfThisMachine() with { Graphics = window.Painter },
            Folders = new Lazy<Folders>(folders),
            CommandLine = commandLine,
            Typesetter = Stage.Drawing.Typesetter.Shared,
            Pictures = PictureLoader.Shared,
        });
    }
}
