/*
 * Moves the newest undo node to the redo entity until none is left.
 */
using Vesk.undo;

namespace Vesk.actions;

/// <summary>Makes everything done so far final, the newest first.</summary>
public sealed class ClearUndoStack<MatchWithUndos>(MatchWithUndos matchWithUndos) : Action(matchWithUndos)
    where MatchWithUndos : Match, IHasUndoableActions<MatchWithUndos>
{
    public override IEnumerable<Action> execute()
    {
        // Each move must have run before the next step, or the same node is found again.
        while (matchWithUndos.GetLatestUndoNode() is { } newest)
            yield return new Move(matchWithUndos.GetRedoEntity(), Match).Targeting(newest);
    }
}
