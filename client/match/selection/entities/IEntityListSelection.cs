using Networking.selection;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>Any node that is answered by picking entities. The table's input knows nodes only in this form.</summary>
/// <remarks>The lists may be the node's own: copy one before you pick or unpick while going through it.</remarks>
public interface IEntityListSelection : ISelectionNode
{
    /// <summary>What may be picked now. Offer only these: <see cref="Select"/> doesn't watch every limit.</summary>
    IReadOnlyList<EntityID> AvailableSelections { get; }

    IReadOnlyList<EntityID> PreviousSelections { get; }

    /// <summary>What must be part of the answer.</summary>
    IReadOnlyList<EntityID> ForcedSelections { get; }

    void Select(EntityID entity);

    void Unselect(EntityID entity);

    /// <summary>-1 sets no limit.</summary>
    int MaxToSelect { get; }

    int MinToSelect { get; }

    /// <summary>The node that picking this entity would lead to.</summary>
    ISelectionNode? PeekNode(EntityID entityID);
}

/// <summary>A choice of entities that comes with advice. The advice may name entities that can't be picked, such as a pile.</summary>
public interface IHintedEntitySelection : IEntityListSelection
{
    /// <summary>The first advice for the entity, or what the node says of entities without any.</summary>
    TargetStrength HintStrength(EntityID entity);

    IReadOnlyList<TargetStrength> HintStrengths(EntityID entityID);

    /// <summary>A new map on every call.</summary>
    Dictionary<EntityID, List<TargetStrength>> AllHintStrengths();
}
