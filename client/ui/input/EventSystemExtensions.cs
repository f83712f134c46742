using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.context;

namespace zyv.core.input.compositeModule;

/// <summary>The rule for what code may select: only controls of the active context, and for a player who points only text fields.</summary>
public static class EventSystemExtensions
{
    public static string GetCurrentModuleType(this EventSystem? eventSystem) => (eventSystem.OrNone()?.CurrentModule).GetModuleType();

    /// <summary>Clearing the selection is always allowed.</summary>
    public static bool IsSelectionAllowed(this EventSystem? eventSystem, SceneObject? target)
    {
        if (!eventSystem.IsLive())
            return false;
        if (!target.IsLive())
            return true;
        if (eventSystem.Get<InputContextManager>() is { } contexts && !contexts.ActiveContext.AvailableSelectables.Contains(target.Get<Selectable>()!))
            return false;
        return target.Get<TextField>() is not null || eventSystem.CurrentModule is not CompositeInputModule { AllowPersistentSelection: false };
    }

    public static bool IsSelectionAllowed(this EventSystem? eventSystem, Selectable? target) => eventSystem.IsSelectionAllowed(target.OrNone()?.gameObject);

    /// <returns>Whether it was allowed; otherwise nothing has changed.</returns>
    public static bool SelectIfAllowed(this EventSystem? eventSystem, SceneObject? target)
    {
        if (!eventSystem.IsSelectionAllowed(target))
            return false;
        eventSystem!.Select(target.OrNone());
        return true;
    }

    /// <inheritdoc cref="SelectIfAllowed(EventSystem, SceneObject)"/>
    public static bool SelectIfAllowed(this EventSystem? eventSystem, Selectable? target) => eventSystem.SelectIfAllowed(target.OrNone()?.gameObject);
}
