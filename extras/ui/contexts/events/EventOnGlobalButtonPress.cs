using System.Collections;
using Stage;
using Stage.Events;
using Stage.Input;
using zyv.core.input.context;

namespace zyv.core.widgets.input;

/// <summary>Hears a named button as a global action: from keys or a gamepad, and unless the active context suppresses it.</summary>
public sealed class EventOnGlobalButtonPress : Component, IOnActivated, IOnDeactivated
{
    [Authored]
    public string ActionName = NamedInput.Submit;

    [Authored]
    public WiredEvent<EventData> OnPress { get; } = new();

    public void OnActivated() => StartRoutine(Listen());

    public void OnDeactivated() => StopAllRoutines();

    private IEnumerator Listen()
    {
        while (IsActiveAndEnabled)
        {
            foreach (var wait in new UntilGlobalInputAction(ActionName))
                yield return wait;
            OnPress.Raise(new MoveEventData());
        }
    }
}
