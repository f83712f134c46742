using Stage;

namespace zyv.core.input;

/// <summary>Lies in a wire and drops the values that come too soon after one that it passed on, or after the program's start.</summary>
public sealed class InputCooldownPassThrough : Component
{
    /// <summary>In seconds of unscaled time.</summary>
    [Authored] internal float cooldown;

    [Authored] internal WiredEvent<float> inputAction = new();

    private float lastInput;

    public void PassThrough(float value)
    {
        if (Clock.UnscaledTime <= lastInput + cooldown)
            return;

        lastInput = Clock.UnscaledTime;
        inputAction.Raise(value);
    }
}
