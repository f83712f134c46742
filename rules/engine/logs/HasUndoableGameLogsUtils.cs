/*
 * Ties log entries to an undo node through the list of indices that the node keeps in its
 * attributes. Logging with a node first adds the coming entry's index to that list, then writes
 * the entry. Undoing reads the list and logs one cancelling entry for each index.
 */
using Vesk.attributes;
using Vesk.entities;
using Vesk.undo;
using Vesk.utils.localization;

namespace Vesk.gameLogs;

/// <summary>Log entries that an undo takes back. No entry is erased: a second one cancels it.</summary>
public static class HasUndoableGameLogsUtils
{
    /// <summary>Writes the entry, and notes it on the node if there is one.</summary>
    public static IEnumerable<Action> tryAddUndoableGameLog<MatchWithGameLogsAndUndos>(
        this MatchWithGameLogsAndUndos match, GameLog log, UndoNode<MatchWithGameLogsAndUndos>? undoNode)
        where MatchWithGameLogsAndUndos : Match, IHasGameLogs<MatchWithGameLogsAndUndos>, IHasUndoableActions<MatchWithGameLogsAndUndos> =>
        undoNode is null ? [match.addGameLog(log)] : match.addUndoableGameLog(log, undoNode);

    internal static IEnumerable<Action> addUndoableGameLog<MatchWithGameLogsAndUndos>(
        this MatchWithGameLogsAndUndos match, GameLog log, UndoNode<MatchWithGameLogsAndUndos> undoNode)
        where MatchWithGameLogsAndUndos : Match, IHasGameLogs<MatchWithGameLogsAndUndos>, IHasUndoableActions<MatchWithGameLogsAndUndos>
    {
        // The index is worked out before the entry exists, and the log action works it out again
        // when it runs. Both agree only if no other entry is written in between: with 6 as the
        // highest index and [4] noted, the node gets [4, 7] and the entry gets 7.
        yield return undoNode.ChangeAttribute(JYAttributes.LogIndices, [.. IndicesOf(undoNode), match.nextGameLogIndex()]);
        yield return match.addGameLog(log);
    }

    /// <summary>Cancels every entry that the node notes.</summary>
    public static IEnumerable<Action> undoGameLogs<MatchWithGameLogsAndUndos>(
        this MatchWithGameLogsAndUndos match, UndoNode<MatchWithGameLogsAndUndos> undoNode)
        where MatchWithGameLogsAndUndos : Match, IHasGameLogs<MatchWithGameLogsAndUndos>, IHasUndoableActions<MatchWithGameLogsAndUndos>
    {
        foreach (var index in IndicesOf(undoNode))
        {
            var cancelling = new GameLog("Cancel.GameLog", new TextVariables().WithObject("[index]", index));
            // Points at the cancelled entry; the cancelling one gets its own LogIndex when it is
            // written.
            cancelling.SetAttribute(JYAttributes.ActionLogUndoIndex, index);
            yield return match.addGameLog(cancelling);
        }
    }

    /// <summary>
    /// A node that has noted nothing gives an empty list, so undoing it logs nothing.
    /// </summary>
    private static List<int> IndicesOf(Entity undoNode) => undoNode.GetAttributeValue(JYAttributes.LogIndices, null) ?? [];
}
