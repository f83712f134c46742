using Vesk.actions;
using Vesk.entities;

namespace Vesk.undo;

/// <summary>Records what can be undone.</summary>
public static class MatchWithUndoableActionsUtils
{
    /// <summary>Records the use of an ability as the newest.</summary>
    public static Action CreateNewUndoEntry<MatchWithUndos>(
        this IHasUndoableActions<MatchWithUndos> mwu, PlayerEntity? player, AbilityDefinition? ad, out UndoNode<MatchWithUndos> undoNode)
        where MatchWithUndos : Match, IHasUndoableActions<MatchWithUndos>
    {
        undoNode = new UndoNode<MatchWithUndos>(mwu.self, player, ad);
        return undoNode.Add(null);
    }

    /// <summary>Records a part of a use that is recorded already.</summary>
    public static Action CreateChildUndoEntry<MatchWithUndos>(
        this IHasUndoableActions<MatchWithUndos> mwu, PlayerEntity? player, UndoNode<MatchWithUndos>? parentUndoNode,
        out UndoNode<MatchWithUndos> undoNode)
        where MatchWithUndos : Match, IHasUndoableActions<MatchWithUndos>
    {
        undoNode = new UndoNode<MatchWithUndos>(mwu.self, player, null);
        return mwu.GetUndoEntity() is null ? new NoopAction(mwu.self) : undoNode.Add(parentUndoNode);
    }

    /// <summary>What an undo would take back.</summary>
    public static UndoNode<MatchWithUndos>? GetLatestUndoNode<MatchWithUndos>(this IHasUndoableActions<MatchWithUndos> mwu)
        where MatchWithUndos : Match, IHasUndoableActions<MatchWithUndos> =>
        mwu.GetUndoEntity() is { Children: [UndoNode<MatchWithUndos> newest, ..] } ? newest : null;
}
