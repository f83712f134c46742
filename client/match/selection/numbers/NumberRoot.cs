/*
 * Keeps the one chosen number of an offer and turns it into the answer. Subclasses supply the
 * options, and may override PeekNode to lead on to further steps; the default gives null, so there
 * is no next node.
 */
using Networking.selection.messages;
using zyv.core.match.messages.outgoing;

namespace zyv.core.match.selection;

/// <summary>An offer that begins with the choice of a number. Unless its kind says otherwise, it ends there too.</summary>
public abstract class NumberRoot(SelectionMessage message, ISelectionNodeFactory factory)
    : RootSelection(message, factory), ISingleIntegerChoice
{
    private readonly SelectionMessage message = message;

    public int? SelectedNumber { get; private set; }

    public override bool MayAdvance => SelectedNumber is not null;

    protected override bool hasClearableState => SelectedNumber is not null;

    public virtual void Select(int selection) => SelectedNumber = selection;

    public virtual ISelectionNode? PeekNode(int number) => null;

    public override ISelectionNode? NodeToAdvanceTo() => SelectedNumber is { } number ? PeekNode(number) : null;

    protected override void clearState() => SelectedNumber = null;

    /// <summary>
    /// Option 0 is a real choice, so the lack of one is sent as -1.
    /// </summary>
    protected override object getResponseMessage(bool cancelled) =>
        new GameCustomChoice(message.GameID, SelectedNumber ?? -1, message.Counter);
}
