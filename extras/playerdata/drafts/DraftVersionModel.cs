/*
 * Keeps a draft's state and the picks drawn from it in two versioned properties that both get
 * markDirty as their callback. UpdateState sets the two together, and Clear empties them by
 * passing null.
 */
using Vesk.utils;
using zyv.core.data;

namespace zyv.core.draft;

/// <summary>A draft in which the player takes part.</summary>
public sealed class DraftVersionModel : VersionedModel
{
    private readonly VersionedProperty<DraftUserState?> state;
    private readonly VersionedProperty<DraftCollectionInfo?> collection;

    public DraftVersionModel(DraftEntryID draftEntryID)
    {
        DraftEntryID = draftEntryID;
        state = new(markDirty);
        collection = new(markDirty);
    }

    public DraftEntryID DraftEntryID { get; }

    /// <summary>None once the draft has ended.</summary>
    public DraftUserState? DraftUserState
    {
        get => state;
        set => state.Value = value;
    }

    /// <inheritdoc cref="DraftUserState"/>
    public DraftCollectionInfo? Collection
    {
        get => collection;
        set => collection.Value = value;
    }

    public void UpdateState(DraftUserState? newState)
    {
        DraftUserState = newState;
        // The picks are copied into a new DraftCollectionInfo. A null state, or one without a
        // collection, gives null instead of keeping the old picks.
        Collection = newState?.Collection is { } info ? new(info) : null;
    }

    public void Clear() => UpdateState(null);
}
