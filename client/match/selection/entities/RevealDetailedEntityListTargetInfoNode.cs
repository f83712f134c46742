using Networking.selection.targetinformation;
using Vesk.messages;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>A choice among entities that the mirror may not know at all, and so brings them along whole.</summary>
public interface IDetailedRevealChoice : IEntityListSelection
{
    IReadOnlyList<SerializedEntity>? RevealedEntities { get; }

    /// <summary>How many copies each valid target stands for.</summary>
    IReadOnlyDictionary<EntityID, int>? ValidTargetCounts { get; }

    IReadOnlyDictionary<EntityID, SerializedEntity> RevealedEntitiesByID { get; }
}

/// <summary>Pick from entities that the chooser gets to see in full.</summary>
public class RevealDetailedEntityListTargetInfoNode(
    ISelectionNodeFactory factory, RevealDetailedEntityListTargetInformation targetInfo, bool mayCancel, ISelectionRoot root,
    ISelectionNode parent, IEnumerable<TargetInformation>? subsequent)
    : EntityListTargetNode(factory, targetInfo, mayCancel, root, parent, subsequent), IDetailedRevealChoice
{
    private readonly RevealDetailedEntityListTargetInformation targetInfo = targetInfo;
    private Dictionary<EntityID, SerializedEntity>? _revealedEntitiesDict;

    public IReadOnlyList<SerializedEntity>? RevealedEntities => targetInfo.RevealEntities;

    public IReadOnlyDictionary<EntityID, int>? ValidTargetCounts => targetInfo.ValidTargetCounts;

    public IReadOnlyDictionary<EntityID, SerializedEntity> RevealedEntitiesByID =>
        _revealedEntitiesDict ??= (RevealedEntities ?? []).ToDictionary(entity => entity.EntityID!);
}
