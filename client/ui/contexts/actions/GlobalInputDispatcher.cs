using Stage;
using Stage.Events;
using Vesk.json;

namespace zyv.core.input.context;

/// <summary>Sits beside the event system and holds the actions that run in every context which doesn't suppress them.</summary>
public sealed class GlobalInputDispatcher : Component, IInputActionExecutor
{
    /// <summary>Against a context's action, every global one ranks so much higher than its own number says.</summary>
    public const int GlobalInputPriorityOffset = 1000;

    private readonly Dictionary<string, List<InputAction>> inputActionLookup = [];

    /// <summary>The one beside the current event system, or none.</summary>
    public static GlobalInputDispatcher? Current => EventSystem.Current?.Get<GlobalInputDispatcher>();

    /// <summary>Under each of its ids. An action that is registered twice must be unregistered twice.</summary>
    public void RegisterInput(InputAction inputAction)
    {
        if (inputAction is null)
            throw new ArgumentNullException(nameof(inputAction), "GlobalInputDispatcher.RegisterInput: Input action cannot be null.");
        foreach (var id in inputAction.InputIds)
            inputActionLookup.ListFor(id).Add(inputAction);
    }

    public void UnregisterInput(InputAction inputAction)
    {
        if (inputAction is null)
            throw new ArgumentNullException(nameof(inputAction), "GlobalInputDispatcher.UnregisterInput: Input action cannot be null.");
        foreach (var id in inputAction.InputIds)
        {
            if (!inputActionLookup.TryGetValue(id, out var actions))
                throw new InvalidOperationException("GlobalInputDispatcher.UnregisterInput: Trying to remove an input action that does not exist");
            actions.Remove(inputAction);
        }
    }

    public void ExportInputActions(Dictionary<string, List<InputAction>>? merged)
    {
        if (merged is null)
            return;
        foreach (var (id, actions) in inputActionLookup)
        {
            var rivals = merged.ListFor(id);
            rivals.AddRange(actions);
            rivals.Sort();
        }
    }

    public override string ToString() => "Input Action Lookup : \n"
        + JSON.ToJSON(inputActionLookup.Select(static entry => $"Key : {entry.Key}, InputActions Count : {entry.Value.Count}").ToList());

    internal static long RankOf(InputAction globalAction) => (long)globalAction.PriorityNum + GlobalInputPriorityOffset;
}
