/*
 * Registers one action for its input ids at the global dispatcher and checks each frame whether
 * that action's callback has set the fired flag.
 */
using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core.input.context;

/// <summary>Waits until one of some named inputs arrives as a global action, which takes keys or a gamepad.</summary>
public sealed class UntilGlobalInputAction(string inputID, params string[] inputIDs) : FailableCommand, IReceivesInterrupt
{
    private readonly InputAction action = new() { InputId = inputID, AdditionalInputIds = inputIDs };
    private GlobalInputDispatcher? inputDispatcher;
    private bool fired;

    public void Interrupted() => StopListening();

    protected override IEnumerator execute()
    {
        try
        {
            action.Action.Add(_ => fired = true);
            // A dispatcher may not exist yet, so this looks again each frame; the field keeps the
            // one to unregister from later.
            while ((inputDispatcher = GlobalInputDispatcher.Current) is null)
                yield return null;
            inputDispatcher.RegisterInput(action);
            while (!fired)
                yield return null;
        }
        finally
        {
            StopListening();
        }
    }

    private void StopListening()
    {
        // May run twice, on an interrupt and in the finally block: clearing the field makes the
        // second call skip the unregistering.
        inputDispatcher.OrNone()?.UnregisterInput(action);
        inputDispatcher = null;
        action.Action.RemoveAll();
    }
}
