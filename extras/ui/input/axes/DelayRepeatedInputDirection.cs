using System.Collections;
using Stage;
using zyv.core.input.compositeModule.navigation;

namespace zyv.core.input;

/// <summary>Makes steps of an axis: one when it is pushed far enough, and one more after each of the navigator's repeat delays.</summary>
public sealed class DelayRepeatedInputDirection : Component, IOnStarted
{
    /// <summary>A note for whoever wires it; the values come through <see cref="Event_HandleInput"/>.</summary>
    [Authored, InputId]
    public string inputAxis = "";

    [Authored] public float minInputThreshold = 0.8f;
    [Authored] public readonly WiredEvent<float> OnValidInput = new();

    private AxialSelectionNavigator? selectionNavigator;
    private int preventInputDirection;
    private Routine? waitingForDelay;

    public void OnStarted() => selectionNavigator = Finder.FindOrThrow<AxialSelectionNavigator>();

    public void Event_HandleInput(float value)
    {
        if (selectionNavigator is null || MathF.Abs(value) < minInputThreshold || Math.Sign(value) == preventInputDirection)
            return;
        OnValidInput.Raise(value);
        waitingForDelay?.Stop();
        waitingForDelay = StartRoutine(HoldBack(Math.Sign(value), selectionNavigator.RepeatDelay));
    }

    private IEnumerator HoldBack(int sign, float seconds)
    {
        preventInputDirection = sign;
        yield return Wait.Seconds(seconds);
        (preventInputDirection, waitingForDelay) = (0, null);
    }
}
