using System.Collections;
using Stage;
using Vesk;
using Vesk.utils.ids;
using zyv.core.commands;
using RulesRoutines = Utils.commands.CommandUtil;

namespace zyv.core.match;

// One game is written at a time, on another thread. The keeper steps the writing itself, so it goes on whatever becomes of
// the command that asked for it. However slow the disk, frames go on: only a quit and ClearSaves wait for the writer.
public sealed partial class SaveMetaDataProvider : IBlockingApplicationQuitHandler, IEveryFrame, IOnDestroyed
{
    private const float SecondsBetweenTries = 5;

    /// <summary>In seconds. The writer has a copy of its own, so a disk that takes longer needn't hold the computer player up.</summary>
    private const float LongestPause = 0.25f;

    /// <summary>
    /// Whether files also hold what each person saw last. A game that goes on shows itself afresh and needs none of it, and each
    /// message in a file is one more name that no later version may change.
    /// </summary>
    [Authored] internal bool saveLocalFile;

    private readonly OrderedDictionary<GameID, SaveRequest> waiting = [];

    /// <summary>The newest states that the disk hasn't taken.</summary>
    private readonly Dictionary<GameID, SaveRequest> refused = [];
    private Routine? currentSaveOperation;
    private Pass? pass;
    private float triedAt;

    /// <summary>Something was asked for that the disk hasn't yet taken or refused.</summary>
    public bool IsSaving => waiting.Count > 0 || pass is not null;

    /// <summary>Tests put a writer here that they can hold up.</summary>
    internal Func<Action, Task> StartWriter { get; set; } = BackgroundWork.Start;

    /// <summary>
    /// Stores the game as it stands a frame from now. Of several requests for one game only the newest is written. The
    /// request that begins the writing lasts until all is written; the others end after that frame.
    /// </summary>
    public IEnumerator SaveGame(SaveData saveData, Dictionary<string, string>? options)
    {
        waiting[saveData.gameID!] = new SaveRequest(saveData, options);
        yield return BeginWriting();
    }

    /// <summary>
    /// If that game waits to be written, this newer record is written instead. The rules run on after they have asked for a save,
    /// also through a deal, and the older record would be dealt other cards.
    /// </summary>
    internal void UpdateWaitingSave(SaveData saveData)
    {
        if (waiting.TryGetValue(saveData.gameID!, out var request))
            waiting[saveData.gameID!] = request with { Game = saveData };
    }

    /// <summary>Also with nobody at a table, what the disk has refused gets there as soon as it can.</summary>
    public void EveryFrame()
    {
        if (refused.Count > 0 && Clock.UnscaledTime > triedAt + SecondsBetweenTries)
            BeginWriting();
    }

    public Command HandleBlockingApplicationQuit() => new AtomicAction(WriteAllThatIsLeft);

    /// <summary>For the ends of the program that ask nobody.</summary>
    public void OnDestroyed() => WriteAllThatIsLeft();

    private Routine? BeginWriting() => currentSaveOperation is null ? currentSaveOperation = StartRoutine(SaveGameInternal()) : null;

    private IEnumerator SaveGameInternal()
    {
        try
        {
            // The rules ask in the midst of a step, and mostly twice.
            yield return null;
            TryAgain();
            while (waiting.Count > 0)
            {
                BeginPass();
                for (var began = Clock.UnscaledTime; pass is { Writer.IsCompleted: false };)
                {
                    if (Clock.UnscaledTime - began > LongestPause)
                        RulesRoutines.Paused = false;
                    yield return null;
                }
                EndPass();
            }
        }
        finally
        {
            currentSaveOperation = null;
        }
    }

    /// <summary>Afterwards <see cref="HasUnsavedGames"/> tells whether a quit would lose any.</summary>
    public void WriteAllThatIsLeft()
    {
        if (gameData is null)
            return;

        EndPass();
        TryAgain();
        while (waiting.Count > 0)
        {
            BeginPass();
            EndPass();
        }
        if (isListBehind)
            WriteList(GameData);
    }

    /// <summary>The newest state of that game, if its file may not hold it yet.</summary>
    private SaveData? NotYetStored(GameID id) =>
        waiting.GetValueOrDefault(id).Game
        ?? (pass?.Entry.gameID == id ? pass.Request.Game : refused.GetValueOrDefault(id).Game);

    /// <summary>Only while nothing is being written: that may be newer.</summary>
    private void TryAgain()
    {
        triedAt = Clock.UnscaledTime;
        folder.DeleteLeftovers();
        foreach (var (id, request) in refused)
            waiting.TryAdd(id, request);
    }

    private void BeginPass()
    {
        var (id, request) = waiting.GetAt(0);
        waiting.RemoveAt(0);

        var game = request.Game.DeepCopy();
        if (!saveLocalFile && game.playerStates is not null)
        {
            foreach (var person in game.playerStates.Values)
                (person.lastState, person.displayActions) = (null, []);
        }

        var begun = pass = new Pass(request, EntryOf(game, request.Options));
        var list = GameData.CopyWith(begun.Entry);
        RulesRoutines.Paused = true;
        begun.Writer = StartWriter(() =>
        {
            begun.IsStored = folder.Write(folder.FileOf(game.GetSaveFileName()), game);
            if (begun.IsStored)
                WriteList(list);
            RulesRoutines.Paused = false;
        });
    }

    /// <summary>Waits for the writer, if one runs.</summary>
    private void EndPass()
    {
        if (pass is not { } ended)
            return;

        pass = null;
        ended.Writer.Wait();
        UpdateData(ended.Entry);
        if (ended.IsStored)
            refused.Remove(ended.Entry.gameID!);
        else
            refused[ended.Entry.gameID!] = ended.Request;
        ended.Deletions?.Invoke();
    }

    /// <param name="Game">A copy that the rules have made for us. They go on without it.</param>
    private readonly record struct SaveRequest(SaveData Game, Dictionary<string, string>? Options);

    /// <summary>The writing of one game and, after it, of the list.</summary>
    private sealed class Pass(SaveRequest request, SaveMetaData entry)
    {
        public SaveRequest Request => request;
        public SaveMetaData Entry => entry;
        public Task Writer { get; set; } = Task.CompletedTask;

        /// <summary>The game's file. Without its entry in the list, the next start finds it all the same.</summary>
        public bool IsStored { get; set; }

        /// <summary>Those that were asked for meanwhile.</summary>
        public Action? Deletions { get; set; }
    }
}
