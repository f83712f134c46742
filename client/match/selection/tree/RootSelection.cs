using Networking.selection.messages;
using Networking.selection.targetresponse;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.session;

namespace zyv.core.match.selection;

/// <summary>Walks the tree of one request by advance and cancel, and writes the answer where the way ends.</summary>
public abstract class RootSelection : SelectionNode, ISelectionRoot
{
    private readonly SelectionMessage message;
    private readonly ISessionWriter sessionWriter;
    private ReadOnlyAttributes? attributes;

    protected RootSelection(SelectionMessage message, ISelectionNodeFactory factory) : base(factory, root: null, parent: null)
    {
        // Asked now: the answer belongs to the match that put the question, whichever is current by then.
        sessionWriter = factory.SessionWriter;
        this.message = message;
        Current = this;
    }

    public event Action<ISelectionNode>? OnChoiceEntered;

    public event Action? OnSelectionSent;

    public bool ResponseSent { get; private set; }

    public ISelectionNode Current { get; private set; }

    public override bool MayCancel => true;

    public override LocalizableTextVariables? Prompt => message.Prompt;

    public override ReadOnlyAttributes Attributes => attributes ??= message.Attributes ?? new();

    public sealed override void Enter(bool fromCancel)
    {
        clearState();
        enter(fromCancel);
    }

    public void Advance()
    {
        if (!Current.MayAdvance)
            throw new InvalidOperationException("Attempt to Advance while the current node was unsatisfied.");

        if (Current.NodeToAdvanceTo() is { } next)
            moveToNode(next, fromCancel: false);
        else
            Answer(cancelled: false);
    }

    public void Cancel()
    {
        if (!Current.MayCancel)
            throw new InvalidOperationException("May not cancel!");
        if (Current.Cancelled())
            return;

        if (Current.Parent is { } parent)
            moveToNode(parent, fromCancel: true);
        else
            Answer(cancelled: true);
    }

    private void moveToNode(ISelectionNode node, bool fromCancel)
    {
        Current = node;
        node.Enter(fromCancel);

        // Not necessarily that node any more: it may have passed itself on.
        OnChoiceEntered?.Invoke(Current);
    }

    private void Answer(bool cancelled)
    {
        sessionWriter.Write(getResponseMessage(cancelled));
        ResponseSent = true;
        OnSelectionSent?.Invoke();
    }

    /// <summary>Runs on every entry, after the root's choice was cleared.</summary>
    protected virtual void enter(bool fromCancel) { }

    protected abstract object getResponseMessage(bool cancelled);

    /// <summary>The answers of the steps on the way from the root to the current node, in that order.</summary>
    protected List<TargetResponse> getResponses()
    {
        var responses = new List<TargetResponse>();
        for (var node = Current; node.Parent is not null; node = node.Parent)
        {
            if (node is TargetInfoNode step && step.GetResponse() is { } response)
                responses.Add(response);
        }

        responses.Reverse();
        return responses;
    }
}
