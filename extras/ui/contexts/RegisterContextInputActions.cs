using Stage;

namespace zyv.core.input.context;

/// <summary>Lends actions to the context that is active a frame after it was enabled.</summary>
public sealed class RegisterContextInputActions : InputRegistrar
{
    [Authored]
    internal InputAction[] inputActions = [];

    private protected override void Register() => AddToActiveContext(inputActions);
}
