namespace zyv.core.input.compositeModule;

/// <summary>The two ways to play, as modules, actions and cues name them.</summary>
public static class InputTypes
{
    /// <summary>A selection that goes from control to control, by a gamepad or by keys.</summary>
    public const string Gamepad = "Gamepad";

    public const string MouseOrTouch = "MouseOrTouch";
}
