using Vesk.attributes;
using Vesk.utils.localization;

namespace zyv.core.match.selection;

/// <summary>One question of an offer. The player works on one node at a time, and only the root moves between them.</summary>
public interface ISelectionNode
{
    ISelectionRoot Root { get; }

    /// <summary>One step back; null for the root.</summary>
    ISelectionNode? Parent { get; }

    IEnumerable<ISelectionNode> Children { get; }

    /// <summary>The node's answer is complete enough to move on.</summary>
    bool MayAdvance { get; }

    void Enter(bool fromCancel);

    bool MayCancel { get; }

    /// <summary>Takes the node's own choice back. False if it held none, so that the cancel goes further.</summary>
    bool Cancelled();

    /// <summary>Null when the offer's answer is complete.</summary>
    ISelectionNode? NodeToAdvanceTo();

    /// <summary>The flavour by which a command or a prompt is picked for this node.</summary>
    string? Kind { get; }

    LocalizableTextVariables? Prompt { get; }

    /// <summary>What the request says beyond the choice, for the presentation.</summary>
    ReadOnlyAttributes Attributes { get; }
}
