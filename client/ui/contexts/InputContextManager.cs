using Stage;
using Stage.Events;
using zyv.core.input.compositeModule;

namespace zyv.core.input.context;

/// <summary>
/// Sits beside the event system and knows which <see cref="InputContext"/> has the keys: the latest one of the highest layer.
/// It hands the selection over whenever that changes. Whoever adds a context must remove it, exactly once.
/// </summary>
public sealed class InputContextManager : Component
{
    private readonly InputContext nullContext = new([], [], [], suppressGlobalInput: false, layer: int.MinValue);
    private readonly Dictionary<int, List<InputContext>> contextStacksByLayer = [];
    private readonly Dictionary<InputContext, SceneObject?> lastSelectionForContext = [];
    private int currentContextLayer = int.MinValue;

    /// <summary>The one beside the current event system, or none.</summary>
    public static InputContextManager? Current => EventSystem.Current?.Get<InputContextManager>();

    /// <summary>Without any, an empty one that lets global actions run.</summary>
    public InputContext ActiveContext => contextStacksByLayer.GetValueOrDefault(currentContextLayer) is [.., var top] ? top : nullContext;

    /// <summary>It becomes active, unless there is one on a higher layer.</summary>
    public void AddContext(InputContext context)
    {
        if (context is null)
            throw new ArgumentNullException(nameof(context), "InputContextManager.PushContext: Context cannot be null.");
        if (StackOf(context).Contains(context))
            throw new InvalidOperationException("InputContextManager.PushContext: Cannot push an input context that is already on the stack.");

        if (context.Layer < currentContextLayer)
        {
            StackOf(context).Add(context);
            lastSelectionForContext[context] = context.GetInitialSelection()?.gameObject;
            return;
        }
        SaveSelection();
        StackOf(context).Add(context);
        currentContextLayer = context.Layer;
        context.SetAxialNavigationCamera();
        RefreshSelection();
    }

    [Obsolete("PushContext has been replaced by AddContext for clarity since new contexts may not always become the active context depending on layering.")]
    public void PushContext(InputContext context) => AddContext(context);

    /// <summary>From wherever it lies. If it was active, the next one gets the selection back.</summary>
    public void RemoveContext(InputContext context)
    {
        if (context is null)
            throw new ArgumentNullException(nameof(context), "InputContextManager.RemoveContext: Context cannot be null.");
        var wasActive = context == ActiveContext;
        if (!StackOf(context).Remove(context))
            throw new InvalidOperationException("InputContextManager.RemoveContext: Cannot remove an input context that is not on the stack.");

        lastSelectionForContext.Remove(context);
        if (!wasActive)
            return;
        currentContextLayer = contextStacksByLayer.Max(static stack => stack.Value.Count > 0 ? stack.Key : int.MinValue);
        RestoreSelection();
    }

    /// <summary>Selects the active context's initial selection, or nothing if the current module won't have that.</summary>
    public void RefreshSelection()
    {
        if (EventSystem.Current is { } events && !events.SelectIfAllowed(ActiveContext.GetInitialSelection()?.gameObject))
            events.Select(null);
    }

    private List<InputContext> StackOf(InputContext context) => contextStacksByLayer.ListFor(context.Layer);

    private void SaveSelection()
    {
        if (lastSelectionForContext.TryAdd(ActiveContext, EventSystem.Current?.Selected))
            return;
        throw new InvalidOperationException(
            "InputContextManager.saveLastSelectionForActiveContext: Last selection is already stored for context!\n"
            + $"contextStack.Count = {contextStacksByLayer.Values.Sum(static stack => stack.Count)}\n"
            + $"lastSelectionForContext.Count = {lastSelectionForContext.Count}");
    }

    private void RestoreSelection()
    {
        // Forgotten first, and also without an event system: a control that hears of its selection may add the next context.
        var isRemembered = lastSelectionForContext.Remove(ActiveContext, out var remembered);
        if (EventSystem.Current is not { } events)
            return;

        events.Select(null);
        ActiveContext.SetAxialNavigationCamera();
        RefreshSelection();
        if (events.Selected is not null)
            return;
        if (!isRemembered)
            throw new InvalidOperationException("InputContextManager.restoreLastSelectionForActiveContext: Don't have a last selection to restore for context!");
        events.SelectIfAllowed(remembered.OrNone());
    }
}
