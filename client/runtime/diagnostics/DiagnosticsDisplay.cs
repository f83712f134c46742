using Stage;
using Stage.Input;
using zyv.core.session;

namespace zyv.core;

/// <summary>Shows frame rate and memory on any device, whenever somebody asks by Alt+M or with four fingers.</summary>
public abstract class DiagnosticsDisplay : Component, IOnCreated, IEveryFrame
{
    private const int bytesInMebibyteShift = 20;
    private const int MostFingersOfAPlayer = 3;

    /// <summary>Seconds between two looks.</summary>
    [Authored]
    public float UpdateFrequency = 0.5f;

    private readonly MemoryTracker memoryTracker = new();
    private FPSTracker fpsTracker = null!;
    private float elapsed;

    /// <summary>Each time it appears, the least and the most are counted anew.</summary>
    public bool Visible
    {
        get;
        set
        {
            if (field == value)
                return;
            Reset();
            field = value;
            visibilityChanged();
            if (value)
                UpdateData();
        }
    }

    /// <summary>For displays that show how well the server answers.</summary>
    protected SessionProvider sessionProvider { get; private set; } = null!;

    public void OnCreated()
    {
        fpsTracker = GetAbove<FPSTracker>() ?? Scenes.Find<FPSTracker>() ?? gameObject.Add<FPSTracker>();
        sessionProvider = Finder.FindOrThrow<SessionProvider>();
        initialize();
    }

    public void EveryFrame()
    {
        if (ShouldToggle())
            Visible = !Visible;
        if (!Visible)
            return;

        elapsed += Clock.FrameTime;
        if (elapsed < UpdateFrequency)
            return;
        elapsed %= UpdateFrequency;
        UpdateData();
    }

    /// <summary>Alt+M on a desktop, a fourth finger on a phone: what no player does by accident.</summary>
    private static bool ShouldToggle() => ZYVApplication.isMobilePlatform
        ? GetFingerCount(out var touchBegan) > MostFingersOfAPlayer && touchBegan
        : Keyboard.WasPressed(Key.M) && Keyboard.IsHeld(Key.Alt);

    private static int GetFingerCount(out bool touchBegan)
    {
        touchBegan = Touches.All.Any(static touch => touch.Phase == TouchPhase.Began);
        return Touches.All.Count(static touch => !touch.IsOver);
    }

    public void Reset()
    {
        fpsTracker.Reset();
        memoryTracker.Reset();
    }

    public void UpdateData()
    {
        memoryTracker.UpdateMemory();
        SetFps(fpsTracker.CurrentFps, fpsTracker.MinFps, fpsTracker.MaxFps);
        SetMemory(
            memoryTracker.CurrentMemoryUsage >> bytesInMebibyteShift,
            memoryTracker.MinMemoryUsage >> bytesInMebibyteShift,
            memoryTracker.MaxMemoryUsage >> bytesInMebibyteShift,
            memoryTracker.FreeMemory >> bytesInMebibyteShift,
            memoryTracker.ProfilerMemoryUsage >> bytesInMebibyteShift);
    }

    public abstract void SetFps(int current, int min, int max);

    /// <summary>All in mebibytes.</summary>
    public abstract void SetMemory(ulong current, ulong min, ulong max, ulong free, ulong profiler);

    public abstract void SetPing(double latencyAverage);

    protected virtual void initialize()
    {
    }

    protected virtual void visibilityChanged()
    {
    }
}
