using Stage;
using Stage.Input;

namespace Tricks.Diagnostics;

/// <summary>Opens and closes the console: by a key, by several fingers, or by fingers together with a gamepad's sticks.</summary>
internal sealed class ConsoleInputWatcher : Component, IOnStarted, IEveryFrame
{
    private const float Slight = 0.0001f;

    [Authored] public Key keyboardKey = Key.Grave;

    /// <summary>So many fingers toggle it whenever one more comes down.</summary>
    [Authored]
    public int touchScreenReq = 3;

    /// <summary>All of them at once, while the fingers are down.</summary>
    [Authored]
    public List<string> joystickAxes = [];

    [Authored] public SceneObject innerPanel = null!;

    private bool wereAxesPushed;

    public void OnStarted() => innerPanel.IsActive = false;

    public void EveryFrame()
    {
        if (ShouldToggle())
            innerPanel.IsActive = !innerPanel.IsActive;
    }

    /// <summary>For an animator that errors have told to open the console.</summary>
    public void Open() => innerPanel.IsActive = true;

    private bool ShouldToggle()
    {
        if (Keyboard.WasReleased(keyboardKey))
            return true;
        if (Touches.All.Count < touchScreenReq)
            return wereAxesPushed = false;

        // Once for each push, or the console would flicker.
        var arePushed = joystickAxes.Count > 0 && joystickAxes.TrueForAll(static axis => MathF.Abs(NamedInput.Axis(axis)) > Slight);
        var isNewPush = arePushed && !wereAxesPushed;
        wereAxesPushed = arePushed;

        var fingers = Touches.All.Count(static touch => !touch.IsOver);
        return isNewPush || (fingers >= touchScreenReq && Touches.All.Any(static touch => touch.Phase == TouchPhase.Began));
    }
}
