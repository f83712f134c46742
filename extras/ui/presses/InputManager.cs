using System.Globalization;
using Stage;
using Stage.Input;
using zyv.core.events;

namespace zyv.core.input;

/// <summary>
/// Turns mouse and fingers into presses, and sends a <see cref="PressEvent"/> when one starts or ends. It samples once in a frame,
/// as soon as anybody asks, so the order of components doesn't matter. It sees colliders only: no panel or night stops a press.
/// </summary>
public sealed class InputManager : Component, IOnCreated, IEveryFrame
{
    /// <summary>The first finger is the mouse, and there are no touch presses.</summary>
    [Authored] internal bool simulateMouseWithTouches;

    [Authored] internal bool disableCursor;

    /// <summary>For how many seconds after its last use the mouse keeps its cursor against a finger; for ever if negative.</summary>
    [Authored] internal float mouseTimeout;

    private readonly List<Press> presses = [];
    private readonly List<PressAction> actions = [];
    private MousePressInterpreter mouse = null!;
    private TouchPressInterpreter touches = null!;
    private InputSample? cursor;
    private bool anyPressStarted;
    private bool anyPressEnded;
    private int lastUpdated = -1;
    private float lastMouseTime = float.NaN;
    private float lastTouchTime = float.NaN;
    private bool simulateInvalidReported;

    /// <summary>Those that last, the oldest first. One that started and ended within a frame is heard of only by its events.</summary>
    public IReadOnlyList<Press> Presses => updateData().presses;

    public bool AnyPressStarted => updateData().anyPressStarted;

    public bool AnyPressEnded => updateData().anyPressEnded;

    /// <summary>None while the mouse is not what the player points with.</summary>
    public InputSample? Cursor => updateData().cursor;

    private static bool hasFocus => Host.Current.HasFocus;

    public static InputManager Find() => Finder.FindOrThrow<InputManager>();

    public bool IsMouseOver(Transform? transform) => Cursor?.IsOver(transform) == true;

    public void OnCreated()
    {
        var provider = Get<IMousePressProvider>();
        mouse = new MousePressInterpreter(updatePresses, provider is null ? null : provider.GetMouseActions);
        touches = new TouchPressInterpreter(updatePresses);
        Touches.ActAsMouse = simulateMouseWithTouches;
    }

    public void EveryFrame()
    {
        CheckSimulation();
        updateData();
    }

    private void CheckSimulation()
    {
        var isInvalid = Touches.ActAsMouse != simulateMouseWithTouches;
        if (isInvalid && !simulateInvalidReported)
            Log.Error(string.Create(CultureInfo.InvariantCulture, $"SimulateMouseWithTouches invalid at time {Clock.Time}. Expected to be {simulateMouseWithTouches}"));
        simulateInvalidReported = isInvalid;
    }

    private void updatePresses() => updateData();

    private InputManager updateData()
    {
        if (lastUpdated == Clock.FrameNumber)
            return this;

        // First of all: sorting and listeners read presses, which would sample again.
        lastUpdated = Clock.FrameNumber;
        actions.Clear();
        presses.Clear();

        var now = Clock.UnscaledTime;
        if (Sample(mouse) || (Mouse.Movement != Vector2.Zero && Touches.All.All(static touch => touch.IsIndirect)))
            lastMouseTime = now;
        if (!simulateMouseWithTouches && Sample(touches))
            lastTouchTime = now;
        cursor = ShowsCursor(now) ? mouse.Current : null;
        presses.Sort();
        Announce();
        return this;
    }

    /// <returns>Whether the device is in use.</returns>
    private bool Sample<T>(PressInterpreter<T> device) where T : Press
    {
        device.Sample(presses);
        actions.AddRange(device.Actions);
        return device.Actions.Count > 0 || device.ActivePresses.Count > 0;
    }

    private bool ShowsCursor(float now)
    {
        var hasYieldedToTouch = lastTouchTime > lastMouseTime && mouseTimeout >= 0 && now > lastMouseTime + mouseTimeout;
        return !disableCursor && hasFocus && !float.IsNaN(lastMouseTime) && !hasYieldedToTouch;
    }

    private void Announce()
    {
        anyPressStarted = actions.Exists(static action => action.Down);
        anyPressEnded = actions.Exists(static action => !action.Down);
        foreach (var (down, press) in actions)
            this.DispatchEvent(down ? new PressStartedEvent(press) : new PressEndedEvent(press));
    }
}
