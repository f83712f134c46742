using System.Collections;
using Stage;

namespace zyv.core.input.context;

/// <summary>
/// Keeps actions registered while it is enabled. It begins a frame late, or when its prompt has opened: then the context of its
/// screen is there. For that, the context's builder must stand above or before it.
/// </summary>
public abstract class InputRegistrar : Component, IOnActivated, IOnDeactivated
{
    private readonly List<InputAction> registered = [];
    private Action<InputAction>? unregister;
    private Routine? pending;

    public virtual void OnActivated() => pending = StartRoutine(RegisterNextFrame());

    public virtual void OnDeactivated()
    {
        pending?.Stop();
        foreach (var action in registered)
            unregister!(action);
        registered.Clear();
        unregister = null;
    }

    private protected abstract void Register();

    private protected void AddToActiveContext(params InputAction[] actions)
    {
        var context = CurrentEvents.Require<InputContextManager>().ActiveContext;
        Add(actions, context.AddInputAction, context.RemoveInputAction);
    }

    private protected void AddGlobally(InputAction action)
    {
        var dispatcher = CurrentEvents.Require<GlobalInputDispatcher>();
        Add([action], dispatcher.RegisterInput, dispatcher.UnregisterInput);
    }

    private IEnumerator RegisterNextFrame()
    {
        // What is active while a prompt opens only keeps keys away, and then goes with all that was added to it.
        do
            yield return null;
        while (InputContextManager.Current?.ActiveContext.Layer == int.MaxValue);
        Register();
    }

    // An action that was refused is not noted: removing it would take away the one that holds its id.
    private void Add(InputAction[] actions, Action<InputAction> add, Action<InputAction> remove)
    {
        unregister = remove;
        foreach (var action in actions)
        {
            add(action);
            registered.Add(action);
        }
    }
}
