using Networking.selection.messages;
using Vesk.utils;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>An offer to choose an amount, with a version for the dial that shows it.</summary>
/// <remarks>No factory of ours makes it. A game whose rules ask for amounts adds that maker to its own.</remarks>
public class IntChoiceRequiredNode(IntChoiceRequired message, ISelectionNodeFactory factory) : NumberRoot(message, factory), IVersionedModel
{
    private readonly IntChoiceRequired message = message;

    public ulong Version { get; private set; }

    /// <summary>For the chooser to keep.</summary>
    public int MinAmount => message.min;

    public int MaxAmount => message.amount;

    public EntityID? SourceEntity => message.SourceEntity;

    public override bool MayAdvance => !message.forced || base.MayAdvance;

    /// <summary>A number below 0 or above <see cref="MaxAmount"/> clears the choice.</summary>
    public override void Select(int choice)
    {
        if (choice == SelectedNumber)
            return;

        if (choice < 0 || choice > MaxAmount)
            base.clearState();
        else
            base.Select(choice);
        Version++;
    }

    protected override void clearState()
    {
        base.clearState();
        Version++;
    }

    protected override string? GetKind() => message.Kind;
}
