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
    public bool WasCalledOff => Quitter is not null && IsFirstTrick(saveData!.turnNumber);

    /// <summary>
    /// Who has given the game up: it ended in the midst of a round, and they lost. Points don't tell, since a Treasure can reach the goal
    /// there. Where the computer has taken a seat, that round was played to its end.
    /// </summary>
    public TricksGameResultsEntry? Quitter => results?.FirstOrDefault(entry => !entry.didWin && entry.roundsPlayed < LastRound);

    /// <param name="turnNumber">The first player's first turn is 1.</param>
    public static bool IsFirstTrick(int turnNumber) => turnNumber <= 2;

    public override IEnumerable<ZOVGameResultsEntry> Entries => (results ?? []).Select(entry =>
        new ZOVGameResultsEntry { AccountID = entry.accountID, PlayerName = new(entry.playerName ?? ""), Winner = entry.didWin });

    private int? LastRound => saveData?.currentState?.Entities?.Attributes?.GetAttributeValue(TricksAttributes.RoundNumber, 0);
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
