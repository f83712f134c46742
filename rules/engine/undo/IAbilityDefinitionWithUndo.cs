using Vesk.context;
using Vesk.undo;

namespace Vesk.entities;

/// <summary>An ability that knows how to reverse its use.</summary>
public interface IAbilityDefinitionWithUndo<MatchWithUndos> where MatchWithUndos : Match, IHasUndoableActions<MatchWithUndos>
{
    IEnumerable<Action> Undo(UndoNode<MatchWithUndos> node, Match match, Context context);
}
