using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.undo;

/// <summary>A match in which players can take back what they did.</summary>
public interface IHasUndoableActions<MatchWithUndos> where MatchWithUndos : Match, IHasUndoableActions<MatchWithUndos>
{
    /// <summary>The match itself.</summary>
    MatchWithUndos self { get; }

    /// <summary>Its children are what can be undone, the newest first. None while the match records nothing.</summary>
    Entity? GetUndoEntity();

    /// <summary>Where undone nodes go.</summary>
    Entity GetRedoEntity();

    bool GameSpecificUndoIsAvailable(PlayerEntity? selectingPlayer);

    /// <summary>What the game reverses at every undo.</summary>
    IEnumerable<Action> GameSpecificUndoBehavior(PlayerEntity? undoPlayer, UndoNode<MatchWithUndos> undoNode);

    /// <summary>The reversal that the game keeps under an identifier, for nodes that carry one.</summary>
    IEnumerable<Action> GetUndoActionsForActionID(ActionUndoID id, UndoNode<MatchWithUndos> undo);
}
