using Networking.selection.targetinformation;
using Vesk.attributes;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>A choice among entities that are hidden on the table, and so brings their attributes along.</summary>
public interface IRevealChoice : IEntityListSelection
{
    IReadOnlyDictionary<EntityID, ReadOnlyAttributes>? RevealedEntities { get; }
}

/// <summary>Pick from entities that only the chooser gets to see.</summary>
public class RevealEntityListTargetInfoNode(
    ISelectionNodeFactory factory, RevealEntityListTargetInformation targetInfo, bool mayCancel, ISelectionRoot root,
    ISelectionNode parent, IEnumerable<TargetInformation>? subsequent)
    : EntityListTargetNode(factory, targetInfo, mayCancel, root, parent, subsequent), IRevealChoice
{
    private readonly RevealEntityListTargetInformation targetInfo = targetInfo;

    public IReadOnlyDictionary<EntityID, ReadOnlyAttributes>? RevealedEntities => targetInfo.RevealEntities;

    /// <summary>All that is shown, also what can't be picked.</summary>
    public IReadOnlyList<EntityID>? AllTargets => targetInfo.AllTargets;
}
