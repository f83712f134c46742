/*
 * Keeps the number for one step in a chain and reports through satisfied whether the step has its
 * answer. A subclass may loosen that, as XTargetNode does for an amount that is not forced, and
 * the response is then -1 if nothing was chosen.
 */
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;

namespace zyv.core.match.selection;

/// <summary>A step that is answered with one number, or with -1 if none was chosen.</summary>
public abstract class NumberStep(
    ISelectionNodeFactory factory, TargetInformation info, bool mayCancel, ISelectionRoot root, ISelectionNode parent,
    IEnumerable<TargetInformation>? subsequent, string kind = "")
    : TargetInfoNode(factory, info, mayCancel, root, parent, subsequent, kind), ISingleIntegerChoice
{
    public int? SelectedNumber { get; private set; }

    protected override bool satisfied => SelectedNumber is not null;

    protected override bool hasClearableState => SelectedNumber is not null;

    public void Select(int selection) => SelectedNumber = selection;

    /// <summary>
    /// The next step is the same whichever number is chosen.
    /// </summary>
    public ISelectionNode? PeekNode(int number) => NodeToAdvanceTo();

    protected override void clearState() => SelectedNumber = null;

    protected override TargetResponse getResponse() => new IntTargetResponse(SelectedNumber ?? -1);
}
