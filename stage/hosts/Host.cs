using Stage.Input;

namespace Stage;

/// <summary>
/// One running engine. It owns the scenes and runs them frame by frame; what differs between a window and a test lies in the
/// classes derived from it. One host lives at a time in a process.
/// </summary>
public abstract partial class Host : IDisposable
{
    private static Host? current;

    private readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;
    private readonly MainThread mainThread = new();
    private readonly World world = new();
    private readonly Frame frame;
    private readonly HostServices services;
    private readonly List<DeviceEvent> deviceEvents = [];

    protected Host(HostServices? services = null)
    {
        if (current is not null)
            throw new InvalidOperationException("Another host still runs in this process. Dispose it first.");

        this.services = services ?? new HostServices();
        WorksInBackground = this.services.WorksInBackground;
        Clock.Reset();
        Devices.Reset();
        SynchronizationContext.SetSynchronizationContext(mainThread);
        frame = new Frame(world, mainThread, this);
        World.Current = world;
        current = this;

        Made?.Invoke();
        StartUp.Run();
    }

    /// <summary>A new host was made: static state of the one before has to go. Holds for every later host of the process.</summary>
    public static event Action? Made;

    /// <summary>A host's last object has ended: what static state holds open has to be closed. Holds for every later host of the process.</summary>
    public static event Action? Ended;

    public static bool IsRunning => current is not null;

    public static Host Current => current ?? throw new InvalidOperationException(
        "No host runs. Make one first; in a test: using var host = new HeadlessHost();");

    /// <summary>Ends everything that lives, with its last callbacks.</summary>
    public virtual void Dispose()
    {
        if (current != this)
            return;
        world.End(world.Scenes);
        Ended?.Invoke();
        Preferences.Save();
        World.End();
        current = null;
        SynchronizationContext.SetSynchronizationContext(contextBefore);
        GC.SuppressFinalize(this);
    }

    /// <summary>The next frame finds it in the state of the devices. A test plays the player with it.</summary>
    public void Report(in DeviceEvent happened) => deviceEvents.Add(happened);

    internal void UpdateDevices()
    {
        ReadDevices();
        if (deviceEvents.Count > 0)
            Stillness.Disturb();
        Devices.Take(deviceEvents);
    }

    /// <summary>In seconds. After a stall, such as a sleep of the computer, the game doesn't try to catch up on more than this.</summary>
    protected internal virtual double LongestGameStep => 0.25;

    /// <summary>Takes in what devices and the system have to say, before anything else in the frame.</summary>
    protected internal virtual void ReadDevices()
    {
    }

    protected internal virtual void Draw()
    {
    }

    /// <param name="seconds">On the wall clock, since the last frame.</param>
    protected void RunFrame(double seconds)
    {
        frame.Run(seconds);
        SavePreferencesNowAndThen();
    }
}
