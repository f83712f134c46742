/*
 * Raises one of two events without an argument for each bool received: true goes to
 * Output_OnInputTrue, false to Output_OnInputFalse.
 */
using Stage;

namespace core.input.util;

/// <summary>Splits a wire by its value.</summary>
public sealed class BoolEvents : Component
{
    [Authored]
    public WiredEvent Output_OnInputTrue { get; } = new();

    [Authored]
    public WiredEvent Output_OnInputFalse { get; } = new();

    public void Input_BoolValue(bool boolVal) => (boolVal ? Output_OnInputTrue : Output_OnInputFalse).Raise();
}
