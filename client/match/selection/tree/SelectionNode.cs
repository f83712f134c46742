using Networking.selection.targetinformation;
using Vesk.attributes;
using Vesk.utils.localization;

namespace zyv.core.match.selection;

/// <summary>What all nodes share: a place in the tree, and that a cancel first takes back the node's own choice.</summary>
public abstract class SelectionNode : ISelectionNode
{
    protected readonly List<ISelectionNode> children = [];

    /// <param name="root">Null for a node that is itself the root.</param>
    protected SelectionNode(ISelectionNodeFactory factory, ISelectionRoot? root, ISelectionNode? parent)
    {
        Root = root ?? (ISelectionRoot)this;
        Parent = parent;
    }

    public ISelectionRoot Root { get; }

    public ISelectionNode? Parent { get; }

    public IEnumerable<ISelectionNode> Children => children;

    public string? Kind => GetKind();

    public abstract bool MayAdvance { get; }

    public abstract bool MayCancel { get; }

    public abstract LocalizableTextVariables? Prompt { get; }

    public abstract ReadOnlyAttributes Attributes { get; }

    protected abstract bool hasClearableState { get; }

    public bool Cancelled()
    {
        var heldAChoice = hasClearableState;
        clearState();
        return heldAChoice;
    }

    public abstract ISelectionNode? NodeToAdvanceTo();

    public abstract void Enter(bool fromCancel);

    protected abstract void clearState();

    protected virtual string? GetKind() => "";

    /// <summary>Hangs a chain of the steps that are the player's below this node, and returns its first, if there is one.</summary>
    protected TargetInfoNode? AddPlayersSteps(ISelectionNodeFactory factory, IEnumerable<TargetInformation>? steps, bool mayCancel) =>
        AddSteps(factory, [.. steps?.Where(step => step.Selected) ?? []], mayCancel);

    /// <summary>The same, but the first step is built even if it isn't the player's.</summary>
    protected TargetInfoNode? AddSteps(ISelectionNodeFactory factory, TargetInformation[] steps, bool mayCancel)
    {
        if (steps is not [var first, .. var subsequent])
            return null;

        var node = factory.GetSelection(first, mayCancel, Root, this, subsequent);
        children.Add(node);
        return node;
    }
}
