namespace Stage;

/// <summary>
/// One running engine. It owns the scenes and runs them frame by frame; what differs between a window and a test lies in the
/// classes derived from it. One host lives at a time in a process.
/// </summary>
public abstract class Host : IDisposable
{
    private readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;
    private readonly MainThread mainThread = new();
    private readonly World world = new();
    private readonly Frame frame;

    protected Host()
    {
        if (Current is not null)
            throw new InvalidOperationException("Another host still runs in this process. Dispose it first.");

        Clock.Reset();
        SynchronizationContext.SetSynchronizationContext(mainThread);
        frame = new Frame(world, mainThread, this);
        World.Current = world;
        Current = this;
        Made?.Invoke();
    }

    /// <summary>A new host was made: static state of the one before has to go. Holds for every later host of the process.</summary>
    public static event Action? Made;

    public static Host? Current { get; private set; }

    public virtual void Dispose()
    {
        if (Current != this)
            return;
        world.DestroyAll();
        World.End();
        Current = null;
        SynchronizationContext.SetSynchronizationContext(contextBefore);
        GC.SuppressFinalize(this);
    }

    /// <summary>The size of the picture in pixels.</summary>
    public virtual Vector2 ScreenSize { get; set; } = new(1280, 800);

    /// <summary>Takes in what devices and the system have to say, before anything else in the frame.</summary>
    protected internal virtual void ReadDevices()
    {
    }

    protected internal virtual void Draw()
    {
    }

    /// <param name="seconds">On the wall clock, since the last frame.</param>
    protected void RunFrame(double seconds) => frame.Run(seconds);
}
