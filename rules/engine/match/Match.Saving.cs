using Utils.commands;
using Vesk.attributes;
using Vesk.data;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;

namespace Vesk;

// The save of the running game. Writers get a copy of their own and aren't waited for.
public partial class Match
{
    private Func<SaveData, Task>? WriteNewSaveData;
    private Func<SaveData, bool, Task>? WriteSaveData;
    private Func<SaveData, AccountID?, IEnumerable<AccountID>, Task>? WriteSimultaneousSaveData;
    private Func<SerializedGameState, AccountID, Task>? WritePlayerResignedState;

    /// <summary>None when the match isn't saved. Ask this before you take a snapshot only to save it.</summary>
    public SaveData? SaveData { get; private set; }

    /// <summary>A host that never resumes its games, such as a simulation, turns this off before the start.</summary>
    public bool KeepsSave { get; set; } = true;

    /// <summary>Whether a request to a player saves the turn with its number, not only the record as it stands.</summary>
    protected virtual bool SaveTurnOnSelection => false;

    public void SetSaveData(SaveData? saveData) => SaveData = saveData;
    public void SetWriteNewSaveData(Func<SaveData, Task> writer) => WriteNewSaveData = writer;

    /// <summary>The flag asks the writer to store the save now, instead of keeping it only.</summary>
    public void SetWriteSaveData(Func<SaveData, bool, Task> writer) => WriteSaveData = writer;
    public void SetWriteSimultaneousSaveData(Func<SaveData, AccountID?, IEnumerable<AccountID>, Task> writer) =>
        WriteSimultaneousSaveData = writer;
    public void SetWritePlayerResignedState(Func<SerializedGameState, AccountID, Task> writer) => WritePlayerResignedState = writer;

    /// <summary>Begins the save of a new game.</summary>
    public void SaveInitialState(AccountID? firstPlayer, SerializedGameState startingGameState, List<PlayerInfoSaveData> orderedPlayers)
    {
        if (!KeepsSave)
            return;

        var people = orderedPlayers.Where(player => player.IsHuman).Select(player => player.AccountID!).ToList();
        SaveData = new SaveData(
            GameID, startingGameState, firstPlayer, people, 0, startTime, startTime, orderedPlayers,
            Option(JYGameOptions.Scenario, ""), MatchType, [.. SelectionPlayers()]);
        HandTo(WriteNewSaveData, (writer, save) => writer(save));
    }

    /// <summary>Saves as play passes on.</summary>
    /// <param name="completedTurnPlayer">Whose turn ended; none when the state is news to everybody.</param>
    /// <param name="gameState">None keeps the saved state.</param>
    /// <param name="clearDisplayActions">Whether the player whose turn ended has seen the state in full.</param>
    /// <param name="clearAllPlayersDisplayActionsOnReset">The same for everybody, when no player is given.</param>
    public void SavePlayerTurn(
        AccountID? completedTurnPlayer, AccountID? nextPlayer, SerializedGameState? gameState, int turn, bool startOfTurn,
        bool clearDisplayActions, bool clearAllPlayersDisplayActionsOnReset)
    {
        if (reconnectingPlayer || SaveData is null)
            return;

        if (completedTurnPlayer is not null)
        {
            if (clearDisplayActions)
                StateOf(completedTurnPlayer)?.StartOver(gameState);
        }
        else if (gameState is not null)
            ShowToEverybody(gameState, clearAllPlayersDisplayActionsOnReset);

        Update(SaveData, nextPlayer, gameState, turn);
        HandTo(WriteSaveData, (writer, save) => writer(save, startOfTurn));
    }

    /// <summary>Saves while several players choose at once.</summary>
    public void SaveSimultaneousPlayers(
        AccountID? completedTurnPlayer, IEnumerable<AccountID> waitingForPlayers, SerializedGameState? gameState, int turn)
    {
        if (reconnectingPlayer || SaveData is null)
            return;

        if (completedTurnPlayer is not null)
            StateOf(completedTurnPlayer)?.StartOver(gameState);
        else if (gameState is not null)
            ShowToEverybody(gameState, false);

        var waiting = waitingForPlayers.ToList();
        Update(SaveData, waiting.FirstOrDefault(), gameState, turn);
        HandTo(WriteSimultaneousSaveData, (writer, save) => writer(save, completedTurnPlayer, waiting));
    }

    /// <summary>Hands the host the state that a resigning player leaves.</summary>
    public void SetPlayerResignedState(SerializedGameState gameState, AccountID resigningPlayerID)
    {
        if (WritePlayerResignedState is { } writer)
            Launch(() => writer(gameState, resigningPlayerID));
    }

    protected virtual void SaveTurnForSelection(AccountID accountID)
    {
        var state = SaveData!.currentState;
        var turn = state?.Entities?.Attributes?.GetAttributeValue(JYAttributes.OnTurn, SaveData.turnNumber) ?? SaveData.turnNumber;
        SavePlayerTurn(accountID, ActiveAccountID, state, turn, true, false, false);
    }

    /// <summary>Whether a player who comes back is shown the message again. Whole states aren't: they get a fresh one.</summary>
    protected virtual bool validForDisplayAction(ZYVEvent message) => message is not SequenceMessage { Msg: SerializedGameState };

    private void StoreForReplay(AccountID? accountID, ZYVEvent message)
    {
        if (SaveData is null || !validForDisplayAction(message))
            return;

        if (accountID is null)
        {
            foreach (var person in HumanAccountIDs)
                StateOf(person)?.displayActions?.Add(message);
        }
        else if (GetPlayerEntity(accountID) is not { IsAI: true })
            StateOf(accountID)?.displayActions?.Add(message);
    }

    private void SaveRequest(AccountID accountID)
    {
        if (SaveData is null || forceGameOver)
            return;

        SaveData.selectionPlayers = [.. SelectionPlayers()];
        try
        {
            if (SaveTurnOnSelection)
                SaveTurnForSelection(accountID);
            else
                HandTo(WriteSaveData, (writer, save) => writer(save, true));
        }
        catch (Exception exception)
        {
            Logging.Debug.LogException(exception);
        }
    }

    private PlayerSaveData? StateOf(AccountID accountID) => SaveData?.playerStates?.GetValueOrDefault(accountID);

    private void ShowToEverybody(SerializedGameState gameState, bool startOver)
    {
        foreach (var state in SaveData!.playerStates!.Values)
        {
            if (startOver)
                state.StartOver(gameState);
            else
                state.lastState = gameState;
        }
    }

    private void Update(SaveData save, AccountID? nextPlayer, SerializedGameState? gameState, int turn)
    {
        save.activePlayer = nextPlayer;
        save.selectionPlayers = [.. SelectionPlayers()];
        save.currentState = gameState ?? save.currentState;
        save.turnNumber = turn;
        save.createdAt = startTime;
        save.lastPlayed = UnixTimeUtil.Now();
    }

    private void HandTo<TWriter>(TWriter? writer, Func<TWriter, SaveData, Task> write) where TWriter : Delegate
    {
        if (writer is not null)
            Launch(() => write(writer, SaveData!.DeepCopy()));
    }

    /// <summary>A save that fails ends in the log. The game goes on.</summary>
    private static void Launch(Func<Task> write)
    {
        try
        {
            CommandUtil.Execute(write());
        }
        catch (Exception exception)
        {
            Logging.Debug.LogException(exception);
        }
    }
}
