using Vesk.utils.ids;

namespace zyv.core.draft;

/// <summary>What a player has picked in a draft.</summary>
public sealed class DraftCollectionInfo(IEnumerable<ArchetypeID> previousPicks)
{
    public DraftCollectionInfo(SerializableDraftCollectionInfo info) : this(info.PreviousPicks.Select(static pick => pick.ID)) { }

    /// <summary>In their order.</summary>
    public IReadOnlyList<ArchetypeID> PreviousPicks { get; } = [.. previousPicks];
}
