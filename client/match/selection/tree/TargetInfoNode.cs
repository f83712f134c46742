using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace zyv.core.match.selection;

/// <summary>
/// One step of a choice, with the following step as its only child. A step that isn't the player's passes itself on, in
/// whichever direction it was reached, and adds nothing to the answer.
/// </summary>
public abstract class TargetInfoNode : SelectionNode
{
    private readonly TargetInformation targetInfo;
    private readonly bool mayCancel;
    private readonly string kind;
    private ReadOnlyAttributes? attributes;

    protected TargetInfoNode(
        ISelectionNodeFactory factory, TargetInformation info, bool mayCancel, ISelectionRoot root, ISelectionNode parent,
        IEnumerable<TargetInformation>? subsequent, string kind = "")
        : base(factory, root, parent)
    {
        targetInfo = info;
        this.mayCancel = mayCancel;
        this.kind = kind;
        AddPlayersSteps(factory, subsequent, mayCancel: true);
    }

    public AccountID? AccountID => targetInfo.AccountID;

    public sealed override bool MayAdvance => !targetInfo.Selected || satisfied;

    public override bool MayCancel => mayCancel;

    public override LocalizableTextVariables? Prompt => targetInfo.TargetPrompt;

    public override ReadOnlyAttributes Attributes => attributes ??= targetInfo.Attributes ?? new();

    /// <summary>The player's picks complete the step.</summary>
    protected abstract bool satisfied { get; }

    public override ISelectionNode? NodeToAdvanceTo() => children.FirstOrDefault();

    public sealed override void Enter(bool fromCancel)
    {
        clearState();
        enter();
        if (targetInfo.Selected)
            return;

        if (fromCancel)
            Root.Cancel();
        else
            Root.Advance();
    }

    public TargetResponse? GetResponse() => targetInfo.Selected ? getResponse() : null;

    /// <summary>Runs on every entry, after the picks were cleared.</summary>
    protected virtual void enter() { }

    protected abstract TargetResponse getResponse();

    protected override string GetKind() => kind;
}
