namespace zyv.core.match.selection;

/// <summary>An offer as a whole: its first question, and the way through the others to the answer.</summary>
/// <remarks>An answered root would answer again. Act only on <see cref="Selection.CurrentOffer"/>.</remarks>
public interface ISelectionRoot : ISelectionNode
{
    ISelectionNode Current { get; }

    /// <summary>Moves on to the current node's successor; without one, answers.</summary>
    void Advance();

    /// <summary>Clears the current node; if it was empty, steps back; from an empty root, passes.</summary>
    void Cancel();

    event Action<ISelectionNode> OnChoiceEntered;

    event Action OnSelectionSent;
}
