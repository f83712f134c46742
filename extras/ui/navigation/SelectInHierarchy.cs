using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.compositeModule;
using zyv.core.util;

namespace zyv.core.input.ui.selectable;

/// <summary>Lets a button or an animation send the selection into a panel, without knowing what that holds by then.</summary>
public sealed class SelectInHierarchy : Component, IOnCreated, IEveryFrame
{
    /// <summary>Without one, that of its own object.</summary>
    [Authored]
    public VersionedParentTransform? hierarchyParent;

    /// <summary>Goes back to where the player last was in the panel, instead of to its first control.</summary>
    [Authored]
    public bool reuseLastSelected;

    [Authored] public readonly WiredEvent onSelectionSucceeded = new();
    [Authored] public readonly WiredEvent onSelectionFailed = new();

    private List<Selectable> candidates = [];
    private ulong? candidatesVersion;
    private Selectable? candidateLastSeenSelected;

    private List<Selectable> Candidates
    {
        get
        {
            if (candidatesVersion != hierarchyParent!.Version)
                (candidates, candidatesVersion) = (hierarchyParent.gameObject.GetAllBelow<Selectable>(includeInactive: true), hierarchyParent.Version);
            return candidates;
        }
    }

    public void OnCreated() => hierarchyParent ??= this.GetComponentOrThrow<VersionedParentTransform>();

    public void EveryFrame()
    {
        if (reuseLastSelected && EventSystem.Current?.Selected?.Get<Selectable>() is { } selected && Candidates.Contains(selected))
            candidateLastSeenSelected = selected;
    }

    public void Event_SelectInHierarchy() =>
        Select(reuseLastSelected && IsValid(candidateLastSeenSelected) ? candidateLastSeenSelected : Candidates.Find(IsValid));

    /// <param name="index">Among the usable controls only.</param>
    public void Event_SelectIndexInHierarchy(int index) => Select(Candidates.Where(IsValid).ElementAtOrDefault(index));

    public void Event_ResetLastSelected() => candidateLastSeenSelected = null;

    private static bool IsValid(Selectable? control) => control.IsLive() && control.IsUsable;

    private void Select(Selectable? choice)
    {
        if (EventSystem.Current is not { } events)
            return;
        if (choice is not null)
            events.SelectIfAllowed(choice);
        (choice is { IsSelected: true } ? onSelectionSucceeded : onSelectionFailed).Raise();
    }
}
