using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using zyv.core.match.selection;
using static Networking.selection.targetinformation.EntityGroupingTargetInformation;

namespace jy.selection;

/// <summary>Pick whole groups of entities. The answer lists the entities of all picked groups, and no maximum is enforced.</summary>
public class EntityGroupingTargetNode(
    ISelectionNodeFactory factory, EntityGroupingTargetInformation info, bool mayCancel, ISelectionRoot root, ISelectionNode parent,
    IEnumerable<TargetInformation>? subsequent, string kind = "")
    : TargetInfoNode(factory, info, mayCancel, root, parent, subsequent, kind)
{
    private readonly EntityGroupingTargetInformation targetInfo = info;
    private readonly Picks<Grouping> selections = new(info.ValidTargets ?? []);

    public IReadOnlyList<Grouping> Available => selections.Left;

    protected override bool hasClearableState => selections.Picked.Count > 0;

    // Where there are fewer groups than the minimum, all of them are enough.
    protected override bool satisfied => !targetInfo.Forced || selections.Picked.Count >= targetInfo.MinimumToSelect || Available.Count == 0;

    public void Select(Grouping grouping) => selections.Pick(grouping);

    public void Unselect(Grouping grouping) => selections.TakeBack(grouping);

    protected override void clearState() => selections.Clear();

    protected override TargetResponse getResponse() => new EntityListTargetResponse([.. selections.Picked.SelectMany(group => group.Items ?? [])]);
}
