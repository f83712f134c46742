using tricks.vesk.networking.effects;
using Vesk;
using Vesk.json;
using Vesk.utils.ids;

namespace tricks.vesk.networking;

/// <summary>The game is over: how it went for each player, in seat order.</summary>
public class TricksGameResults : ZOVGameResults
{
    [JsonName("results")] public new TricksGameResultsEntry[]? results;

    /// <summary>None for a game that isn't saved.</summary>
    [JsonName("saveData")] public SaveData? saveData;

    /// <summary>Somebody gave the game up in its first trick, as one does who declines a challenge. Nobody has won or lost it.</summary>
    public bool WasCalledOff => saveData is { } save && IsFirstTrick(save.turnNumber) && Quitter is not null;

    /// <summary>
    /// Who has given the game up: the computer got the seat, but didn't play the round to its end, as it does for an idle player. Points
    /// don't tell, since a Treasure can reach the goal in the midst of a round.
    /// </summary>
    public TricksGameResultsEntry? Quitter =>
        saveData?.currentState?.Entities?.Attributes?.GetAttributeValue(TricksAttributes.RoundNumber, 0) is { } round
            ? results?.FirstOrDefault(entry => !entry.didWin && entry.roundsPlayed < round && HasComputer(entry))
            : null;

    /// <param name="turnNumber">The first player's first turn is 1.</param>
    public static bool IsFirstTrick(int turnNumber) => turnNumber <= 2;

    public override IEnumerable<ZOVGameResultsEntry> Entries => (results ?? []).Select(entry =>
        new ZOVGameResultsEntry { AccountID = entry.accountID, PlayerName = new(entry.playerName ?? ""), Winner = entry.didWin });

    private bool HasComputer(TricksGameResultsEntry entry) =>
        saveData?.orderedPlayers?.Exists(seat => seat.AccountID == entry.accountID && !seat.IsHuman) == true;
}

[Serializable]
public class TricksGameResultsEntry
{
    // All in lower case on the wire, unlike the account of a round's entry.
    [JsonName("accountid")] public AccountID? accountID;

    [JsonName("playerName")] public string? playerName;
    [JsonName("didWin")] public bool didWin;
    [JsonName("finalScore")] public int finalScore;

    /// <summary>By the number of the round.</summary>
    [JsonName("roundScores")] public Dictionary<int, EndOfRoundEffectEntry>? roundScores;
    [JsonName("roundsPlayed")] public int roundsPlayed;

    /// <summary>For each round how many tricks the player took, and how many the computer opponent would have expected.</summary>
    [JsonName("expectationError")] public List<(int actual, int expected)>? expectationError;
}
