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
    private const int FramesUntilGivingBack = 10;

    private static readonly PosixSignal[] EndingSignals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];

    private readonly Window window;
    private readonly DeviceReader devices;
    private readonly DeviceSpeaker speaker;
    private readonly ScreenRecorder recorder = new();
    private readonly ScreenPicture screen = new();
    private readonly PosixSignalRegistration[] signals;
    private readonly Stopwatch clock = new();
    private volatile bool isSignalled;
    private double lastFrameAt;
    private double nextFrameDueAt;
    private long framesAtRest;
    private int timesForgotten = Redraw.TimesForgotten;
    private Exception? firstPictureFault;

    /// <param name="game">Title of the window and name of the player's folder.</param>
    /// <param name="choosePlace">Says how the window opens. It gets the preferences, as no host runs yet to ask for them.</param>
    /// <param name="folder">Keeps all files of this run apart from the player's own.</param>
    /// <exception cref="StartFailedException">No window can be had.</exception>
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
        signals = [.. EndingSignals.Select(signal => PosixSignalRegistration.Create(signal, TakeSignal))];
    }

    /// <summary>The name of the sprite that stands for the window in the task bar.</summary>
    public string? Icon { get; set; }

    /// <summary>How many pictures were painted: at rest it stays the same.</summary>
    public int PicturesShown { get; private set; }

    /// <summary>Runs until the game quits.</summary>
    /// <exception cref="StartFailedException">The first scene could not be built, or not be painted.</exception>
    public void Run()
    {
        Action runFrameIfDue = RunFrameIfDue;
        var hasSettledIn = false;
        clock.Start();
        while (!HasQuit)
        {
            window.FulfilWish();
            EventPump.Run(meanwhile: runFrameIfDue);
            RunNextFrame();
            if (firstPictureFault is not null)
                throw new StartFailedException($"The game can't show its first picture ({firstPictureFault.Message.TrimEnd('.')}).", firstPictureFault);
            window.FollowTyping();

            if (!hasSettledIn && PicturesShown > 0)
            {
                hasSettledIn = true;
                SettleIn();
            }
            SDL_DelayNS((ulong)(Math.Max(0, nextFrameDueAt - clock.Elapsed.TotalSeconds) * 1e9));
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
        if (isSignalled)
        {
            isSignalled = false;
            TellToEnd();
        }

        var isWindowConcerned = false;
        while (EventPump.TryTake(out var happened))
        {
            isWindowConcerned |= happened.Type is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST;
            if (happened.Type == SDL_EventType.SDL_EVENT_KEY_DOWN && Keys.SwitchesFullScreen(happened.key))
                SwitchFullScreen(happened.key);
            else if (devices.Read(happened) is { } action)
                Report(action);
            else
                React(happened.Type);
        }
        if (isWindowConcerned)
            window.RememberPlace();
    }

    protected internal override void Draw()
    {
        if (PicturesShown == 0)
            firstPictureFault ??= World.Current.ActiveScene.Fault;
        if (window.IsHidden || !Redraw.TakeRequest())
        {
            window.Rest();
            if (++framesAtRest == FramesUntilGivingBack)
                GiveBackMemory();
            return;
        }

        framesAtRest = 0;
        try
        {
            using var recording = recorder.Record(window.Width, window.Height, screen.Paint);
            window.Show(recording);
            PicturesShown++;
        }
        catch (Exception fault) when (PicturesShown == 0)
        {
            firstPictureFault ??= fault;
            throw;
        }
    }

    /// <summary>While nothing moves, nobody sees the time that this takes.</summary>
    private void GiveBackMemory()
    {
        FreedMemory.GiveBackSoon(collects: timesForgotten != Redraw.TimesForgotten);
        timesForgotten = Redraw.TimesForgotten;
    }

    private void RunFrameIfDue()
    {
        if (clock.Elapsed.TotalSeconds >= nextFrameDueAt)
            RunNextFrame();
    }

    private void RunNextFrame()
    {
        if (HasQuit)
            return;
        var now = clock.Elapsed.TotalSeconds;
        RunFrame(now - lastFrameAt);
        lastFrameAt = now;
        speaker.Step();

        // Counted from when the frame was due, or every late wake-up would lower the rate. What is lost is not caught up on.
        nextFrameDueAt = Math.Max(nextFrameDueAt + FrameLength, clock.Elapsed.TotalSeconds);
    }

    private void SwitchFullScreen(in SDL_KeyboardEvent press)
    {
        if (!press.repeat)
            window.SwitchFullScreen();
    }

    /// <summary>The terminal or the system ends the program: in good order, so that nothing is lost.</summary>
    private void TakeSignal(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isSignalled = true;
    }

    private void React(SDL_EventType happened)
    {
        switch (happened)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                Quit();
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
                TellToEnd();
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
        // Without them the task bar takes the window for one of "dotnet".
        SDL_SetAppMetadata(game, (string?)null, game.ToLowerInvariant().Replace(' ', '-'));
        // Not sooner: where the game's libraries are missing, the call above says so, but a fault over there would end the program without a word.
        Task.Run(ScreenRecorder.WarmUp);
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"u8);
        // The click that brings the window to the front counts. Whoever reads elsewhere until it is their turn would click twice each time.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);

        var folders = Stage.Folders.In(folder ?? Stage.Folders.PlaceForUser(game));
        var preferences = new Preferences(Path.Combine(folders.Persistent, "preferences.json"));
        var window = new WindowOpener(game, choosePlace(preferences), new WindowMemory(preferences), PainterChoice.OfThisMachine()).Open();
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
