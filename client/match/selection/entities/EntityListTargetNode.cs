using Networking.selection.targetinformation;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>Pick entities from a list, between a minimum and a maximum. Every choice of a card is such a step.</summary>
public class EntityListTargetNode(
    ISelectionNodeFactory factory, EntityListTargetInformation targetInfo, bool mayCancel, ISelectionRoot root, ISelectionNode parent,
    IEnumerable<TargetInformation>? subsequent, string name = "")
    : EntityStep(factory, targetInfo, mayCancel, root, parent, subsequent, name, targetInfo.ValidTargets ?? [], targetInfo.HintTargetMap)
{
    private const int notGiven = -1;

    private readonly EntityListTargetInformation targetInfo = targetInfo;

    /// <summary>Whether the player must pick. <see cref="TargetInfoNode.MayCancel"/> doesn't tell: it can be true all the same.</summary>
    public bool Forced => targetInfo.Forced;

    public sealed override IReadOnlyList<EntityID> AvailableSelections =>
        MaxToSelect == notGiven || PreviousSelections.Count < MaxToSelect ? Unpicked : none;

    public sealed override int MaxToSelect => targetInfo.NumberToSelect;

    public sealed override int MinToSelect => targetInfo.MinimumToSelect == notGiven
        ? Math.Min(targetInfo.ValidTargets?.Length ?? 0, targetInfo.NumberToSelect)
        : targetInfo.MinimumToSelect;

    // Where there are fewer targets than the minimum, all of them are enough.
    protected override bool satisfied => !Forced || PreviousSelections.Count >= MinToSelect || Unpicked.Count == 0;
}
