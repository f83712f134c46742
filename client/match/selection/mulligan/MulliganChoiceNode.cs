using Networking.selection.messages.outgoing;

namespace zyv.core.match.selection;

/// <summary>A node that asks whether the opening hand is drawn anew.</summary>
public interface IMulliganChoice : ISelectionNode
{
    /// <summary>Null until the player has decided.</summary>
    bool? MulliganChoice { get; }

    void MakeMulliganChoice(bool mulligan);
}

/// <summary>Yes or no. There is no passing: a cancel only takes the decision back.</summary>
public class MulliganChoiceNode(MulliganChoiceRequired message, ISelectionNodeFactory factory)
    : RootSelection(message, factory), IMulliganChoice
{
    private readonly MulliganChoiceRequired message = message;
    private bool? mulliganChoice;

    public bool? MulliganChoice => mulliganChoice;

    public override bool MayAdvance => hasClearableState;

    public override bool MayCancel => hasClearableState;

    protected override bool hasClearableState => mulliganChoice is not null;

    public void MakeMulliganChoice(bool mulligan) => mulliganChoice = mulligan;

    public override ISelectionNode? NodeToAdvanceTo() => null;

    protected override void clearState() => mulliganChoice = null;

    protected override object getResponseMessage(bool cancelled) => Outgoing.GameMulliganChoice(message, mulliganChoice is true);
}
