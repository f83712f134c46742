/*
 * Carries the summary of one game under fixed JSON names, without the state of the rules. The
 * constructor leaves options and gameResults unset, so whoever needs them assigns them afterwards.
 * Both file names are worked out from gameID and scenarioKey at each call and follow later changes
 * to them.
 */
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk;

/// <summary>A game in a list of saved or running ones.</summary>
public class SaveMetaData
{
    [JsonName("gameID")] public GameID? gameID;
    [JsonName("options")] public Dictionary<string, string>? options;
    [JsonName("names")] public List<AccountIDUsernameMetadata>? names;
    [JsonName("activePlayer")] public AccountID? activePlayer;
    [JsonName("selectionPlayers")] public List<AccountID> selectionPlayers = [];
    [JsonName("turnNumber")] public int turnNumber;

    // Unix time in milliseconds.
    [JsonName("createdAt")] public long createdAt;
    [JsonName("lastMove")] public long lastMove;
    [JsonName("lastPlayed")] public long lastPlayed;

    [JsonName("scenarioKey")] public string? scenarioKey;
    [JsonName("gameName")] public string? gameName;

    /// <summary>Filled when the game has ended.</summary>
    [JsonName("gameResults")] public string? gameResults;
    [JsonName("matchType")] public string? matchType;

    public SaveMetaData() { }

    public SaveMetaData(
        GameID? pID, List<AccountIDUsernameMetadata>? pNames, AccountID? pActivePlayer, int pTurnNum, long pCreatedAt,
        long pLastMove, long pLastPlayed, string? pScenarioKey, string? gName, string? mType,
        List<AccountID>? playersMakingCurrentSelection)
    {
        gameID = pID;
        names = pNames;
        activePlayer = pActivePlayer;
        turnNumber = pTurnNum;
        createdAt = pCreatedAt;
        lastMove = pLastMove;
        lastPlayed = pLastPlayed;
        scenarioKey = pScenarioKey;
        gameName = gName;
        matchType = mType;
        // Null becomes an empty list, but a given list is kept as it is, like names: what the
        // caller changes in it later shows here too.
        selectionPlayers = playersMakingCurrentSelection ?? [];
    }

    /// <summary>
    /// The first match counts. No list, no match or no username gives an empty string, never null.
    /// </summary>
    public string NameForAccountID(AccountID? accountID) =>
        names?.Find(player => player.accountID == accountID)?.username ?? "";

    public bool myTurn(AccountID? myAccountID) => activePlayer == myAccountID;

    public string GetSaveFileName() => SaveFileName.Of(gameID);
    /// <summary>
    /// For an ID that prints as 7, the key "a" gives "a-7", an empty key "7", and a null key "-7".
    /// </summary>
    public string GetLegacySaveFileName() => SaveFileName.LegacyOf(gameID, scenarioKey);

    public override string ToString() =>
        $"SaveMetaData({gameID},{gameName},{matchType},{scenarioKey},{names},{activePlayer},{selectionPlayers},"
        + $"{turnNumber},{createdAt},{lastMove},{lastPlayed})";
}
