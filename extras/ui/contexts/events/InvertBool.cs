using Stage;

namespace zyv.core.util;

/// <summary>Lies in a wire and turns its value round.</summary>
public sealed class InvertBool : Component
{
    [Authored]
    public WiredEvent<bool> Output_InverseValue { get; } = new();

    public void Input_BoolValue(bool value) => Output_InverseValue.Raise(!value);
}
