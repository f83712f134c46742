using Stage;

namespace zyv.core.input.context;

/// <summary>Keeps global actions registered while it is enabled. It waits for a dispatcher as long as it takes.</summary>
public sealed class RegisterGlobalInputActions : Component, IEveryFrame, IOnDeactivated
{
    [Authored]
    internal InputAction[] inputActions = [];

    private GlobalInputDispatcher? dispatcher;

    public void EveryFrame()
    {
        if (dispatcher is not null || (dispatcher = GlobalInputDispatcher.Current) is null)
            return;
        foreach (var action in inputActions)
            dispatcher.RegisterInput(action);
    }

    public void OnDeactivated()
    {
        foreach (var action in inputActions)
            dispatcher?.UnregisterInput(action);
        dispatcher = null;
    }
}
