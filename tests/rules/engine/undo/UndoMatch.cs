/*
 * Gives the undo tests a match whose answers they can set and whose reversals they can read. The
 * constructor lays out the two entities for undo and redo nodes, and both ways of reversing that
 * the match offers return actions that write to Reversed when played.
 */
using Vesk.entities;
using Vesk.gameLogs;
using Vesk.undo;
using Vesk.utils.ids;

namespace Tests.Undo;

/// <summary>A match that records what can be undone, and keeps a log.</summary>
public sealed class UndoMatch : TestMatch, IHasUndoableActions<UndoMatch>, IHasGameLogs<UndoMatch>
{
    private readonly Entity done;
    private readonly Entity undone;

    /// <summary>What the game was asked to reverse.</summary>
    public List<string> Reversed { get; } = [];
    /// <summary>
    /// While this is false, GetUndoEntity returns null and there is no place to record a use.
    /// </summary>
    public bool Records { get; set; } = true;
    public bool AllowsUndo { get; set; } = true;

    public UndoMatch()
    {
        done = Lay("Undo");
        undone = Lay("Redo");
        logManager = new GameLogManager<UndoMatch>(this);
    }

    public UndoMatch self => this;
    public Entity? GetUndoEntity() => Records ? done : null;
    public Entity GetRedoEntity() => undone;
    public bool GameSpecificUndoIsAvailable(PlayerEntity? selectingPlayer) => AllowsUndo;
    /// <summary>
    /// Needs a player, whose name is read only when the action is played.
    /// </summary>
    public IEnumerable<Action> GameSpecificUndoBehavior(PlayerEntity? undoPlayer, UndoNode<UndoMatch> undoNode) =>
        [Do(() => Reversed.Add($"for {undoPlayer!.Name}"))];
    public IEnumerable<Action> GetUndoActionsForActionID(ActionUndoID id, UndoNode<UndoMatch> undo) =>
        [Do(() => Reversed.Add("by identifier"))];

    public GameLogManager<UndoMatch> logManager { get; }
    public Entity? LogHolder { get; set; }
    public string GetLogHolderName() => "Log";
}
