using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk;

/// <summary>Everything needed to go on with a game later: the state of the rules, and what each person was shown.</summary>
public class SaveData
{
    [JsonName("gameID")] public GameID? gameID;

    /// <summary>The rules as of the last save.</summary>
    [JsonName("currentState")] public SerializedGameState? currentState;
    [JsonName("activePlayer")] public AccountID? activePlayer;

    /// <summary>From whom a choice is awaited.</summary>
    [JsonName("selectionPlayers")] public List<AccountID> selectionPlayers = [];

    /// <summary>People only.</summary>
    [JsonName("playerStates")] public Dictionary<AccountID, PlayerSaveData>? playerStates;
    [JsonName("turnNumber")] public int turnNumber;

    // Unix time in milliseconds, like every time of a save.
    [JsonName("lastPlayed")] public long lastPlayed;
    [JsonName("createdAt")] public long createdAt;

    /// <summary>People and computer players in seat order.</summary>
    [JsonName("orderedPlayers")] public List<PlayerInfoSaveData>? orderedPlayers;
    [JsonName("scenarioKey")] public string? scenarioKey;
    [JsonName("matchType")] public string? matchType;

    public SaveData() { }

    /// <param name="now">Fixed, but not read: a new save takes the clock's time.</param>
    public SaveData(
        GameID? gameId, SerializedGameState? startState, AccountID? firstPlayer, List<AccountID> accountIDs, int turn,
        long started, long now, List<PlayerInfoSaveData> players, string? scenarioKey, string? matchType,
        List<AccountID>? playersMakingCurrentSelection)
    {
        gameID = gameId;
        currentState = startState;
        activePlayer = firstPlayer;
        selectionPlayers = playersMakingCurrentSelection ?? [];
        playerStates = accountIDs.ToDictionary(account => account, _ => new PlayerSaveData { lastState = startState, displayActions = [] });
        turnNumber = turn;
        createdAt = started;
        lastPlayed = UnixTimeUtil.Now();
        orderedPlayers = [.. players];
        this.scenarioKey = scenarioKey;
        this.matchType = matchType;
    }

    public bool myTurn(AccountID? myAccountID) => activePlayer == myAccountID;

    public string GetSaveFileName() => SaveFileName.Of(gameID);
    public string GetLegacyFilename() => SaveFileName.LegacyOf(gameID, scenarioKey);

    /// <summary>A record that a writer may keep while the game goes on. States and messages are shared: nobody changes them.</summary>
    public SaveData DeepCopy() => new()
    {
        gameID = gameID,
        currentState = currentState,
        activePlayer = activePlayer,
        selectionPlayers = [.. selectionPlayers],
        playerStates = playerStates?.ToDictionary(entry => entry.Key, entry => entry.Value.Copy()),
        turnNumber = turnNumber,
        createdAt = createdAt,
        lastPlayed = lastPlayed,
        orderedPlayers = orderedPlayers,
        scenarioKey = scenarioKey,
        matchType = matchType,
    };
}
