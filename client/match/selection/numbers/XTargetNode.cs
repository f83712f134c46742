using Networking.selection.targetinformation;

namespace zyv.core.match.selection;

/// <summary>A step that asks for an amount. The bounds are for the chooser to keep.</summary>
public class XTargetNode(
    ISelectionNodeFactory factory, XTargetInformation targetInfo, bool mayCancel, ISelectionRoot root, ISelectionNode parent,
    IEnumerable<TargetInformation>? subsequent)
    : NumberStep(factory, targetInfo, mayCancel, root, parent, subsequent), IIntegerSelection
{
    private readonly XTargetInformation targetInfo = targetInfo;

    public int Min => targetInfo.Min;

    public int Max => targetInfo.Max;

    protected override bool satisfied => !targetInfo.Forced || base.satisfied;
}
