using Microsoft.Extensions.Time.Testing;
using Stage.Events;
using Stage.Input;
using Stage.Sound;

namespace Stage.Drawing;

/// <summary>
/// Runs scenes without a window, under a test's hand: nothing moves unless the test says so, and no real time passes.
/// </summary>
public class HeadlessHost : Host
{
    private readonly LogRecord log;
    private readonly Clocks time;
    private readonly Lazy<Folders>? ownFolders;
    private readonly DateTimeOffset startedAt;
    private double secondsSinceStart;

    /// <param name="scene">The scene to begin with; without one, an empty one.</param>
    /// <param name="folder">
    /// Where the game writes its files and preferences; the next host finds them there. Without one they go with the host.
    /// </param>
    /// <param name="device">What the machine says about itself, such as its language.</param>
    /// <param name="commandLine">The arguments that the program is to have been started with.</param>
    public HeadlessHost(string? scene = null, string? folder = null, DeviceFacts? device = null, string[]? commandLine = null)
        : this(
            new LogRecord(),
            new Clocks(new DateTimeOffset(2030, 1, 1, 12, 0, 0, TimeSpan.Zero)),
            new Lazy<Folders>(() => Stage.Folders.In(folder ?? Directory.CreateTempSubdirectory("stage-").FullName)),
            isFolderGiven: folder is not null,
            device ?? new DeviceFacts(),
            commandLine ?? [])
    {
        if (scene is not null)
            Scenes.LoadNow(scene);
    }

    private HeadlessHost(
        LogRecord log, Clocks time, Lazy<Folders> folders, bool isFolderGiven, DeviceFacts device, string[] commandLine) : base(new HostServices
    {
        Time = time,
        WorksInBackground = false,
        Typesetter = Stage.Drawing.Typesetter.Shared,
        Pictures = PictureLoader.Shared,
        Folders = folders,
        Device = device,
        CommandLine = commandLine,
        Preferences = isFolderGiven ? new Preferences(Path.Combine(folders.Value.Persistent, "preferences.json")) : new Preferences(),
    })
    {
        this.log = log;
        this.time = time;
        ownFolders = isFolderGiven ? null : folders;
        startedAt = time.GetUtcNow();
        Assets.AddSource(PictureLoader.Shared);
    }

    /// <summary>Seconds between two frames.</summary>
    public float FrameLength { get; set; } = 1 / 30f;

    /// <summary>Animators, tweens and all that asks <see cref="Clock.SkipsAnimations"/> take no time: they reach their ends, with all their calls, in their next step.</summary>
    public bool SkipsAnimations
    {
        get => World.Current.SkipsAnimations;
        set => World.Current.SkipsAnimations = value;
    }

    /// <summary>
    /// Asked before time may pass. While it says so, frames run in which none does: whatever is on its way from outside, such as
    /// an answer from the network, thus arrives before a time limit runs out.
    /// </summary>
    public Func<bool>? StandsStill { get; set; }

    /// <summary>Is handed each frame to run, whoever asked for it: to time it, or to paint after it.</summary>
    public Action<Action>? AroundEachFrame { get; set; }

    /// <summary>All that was logged since the host was made, also by other threads.</summary>
    public IReadOnlyList<LogEntry> Logged => log.Entries;

    public new StandInScreen Screen => (StandInScreen)base.Screen;

    public new StandInBrowser Browser => (StandInBrowser)base.Browser;

    /// <summary>The sounds that a player would have heard since the host was made.</summary>
    public IReadOnlyList<HeardSound> Heard => ((StandInSpeaker)Speaker).Heard;

    /// <summary>Empties <see cref="Logged"/> and <see cref="Heard"/>, which would fill the memory of a long run.</summary>
    public void Forget()
    {
        log.Clear();
        ((StandInSpeaker)Speaker).Forget();
    }

    /// <summary>Runs that many frames, or fewer if the program quits.</summary>
    public void RunFrames(int count = 1)
    {
        for (var i = 0; i < count && !HasQuit; i++)
        {
            while (StandsStill?.Invoke() == true && !HasQuit)
                RunOne(0);
            RunOne(FrameLength);
        }
    }

    /// <summary>As many frames as fit into that time.</summary>
    public void RunSeconds(float seconds) => RunFrames((int)MathF.Round(seconds / FrameLength));

    /// <summary>Runs frames until the condition holds, and fails when it doesn't within that time.</summary>
    public void RunUntil(Func<bool> condition, float seconds = 10)
    {
        for (var frames = (int)MathF.Round(seconds / FrameLength); !condition();)
        {
            if (frames == 0 || HasQuit)
                throw new TimeoutException($"Nothing came of it within {seconds} seconds of the host's time.");
            var standsStill = StandsStill?.Invoke() == true;
            RunOne(standsStill ? 0 : FrameLength);
            frames -= standsStill ? 0 : 1;
        }
    }

    /// <summary>Runs one frame in which all this has happened. <see cref="HostMouse"/> and its neighbours say it in fewer words.</summary>
    public void Do(params DeviceEvent[] actions)
    {
        BeginIfNew();
        foreach (var action in actions)
            Report(action);
        RunFrames(1);
    }

    public T? Find<T>() where T : class => Scenes.Find<T>();

    public void Pause(bool paused) => SetPaused(paused);

    public void Focus(bool focused) => SetFocus(focused);

    /// <summary>As a computer does with its lid closed: the calendar goes on, and all other clocks stand.</summary>
    public void Sleep(TimeSpan length) => time.Slept += length;

    /// <summary>As the system does when the player signs out of it.</summary>
    public new void TellToEnd() => base.TellToEnd();

    public void RunOutOfMemory() => ReportLowMemory();

    /// <summary>An event system takes no input in its first frame, and no player is that quick.</summary>
    internal void BeginIfNew()
    {
        if (Clock.FrameNumber == 0 || EventSystem.Current is { CurrentModule: null })
            RunFrames(1);
    }

    /// <summary>A test may take frames of any length.</summary>
    protected internal override double LongestGameStep => double.PositiveInfinity;

    public override void Dispose()
    {
        base.Dispose();
        log.Dispose();
        if (ownFolders is { IsValueCreated: true } && Path.GetDirectoryName(ownFolders.Value.Persistent) is { } folder && Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    private void RunOne(float length)
    {
        Screen.FulfilWish();
        secondsSinceStart += length;
        time.SetUtcNow(startedAt + TimeSpan.FromSeconds(secondsSinceStart));
        if (AroundEachFrame is { } around)
            RunWithin(around, length);
        else
            RunFrame(length);
    }

    // By itself, as a lambda costs memory wherever its method is called.
    private void RunWithin(Action<Action> around, float length) => around(() => RunFrame(length));

    private sealed class Clocks(DateTimeOffset start) : FakeTimeProvider(start)
    {
        public TimeSpan Slept { get; set; }

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Slept;

        public override long GetTimestamp() => base.GetUtcNow().Ticks;
    }
}
