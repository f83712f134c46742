using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;

/// <summary>The game is over. A game's own message derives from it.</summary>
public class ZOVGameResults : GameMessage
{
    [JsonName("results")] public ZOVGameResultsEntry[]? results;

    /// <summary>What every game can say of its players, also one whose message has a list of its own.</summary>
    public virtual IEnumerable<ZOVGameResultsEntry> Entries => results ?? [];
}

/// <summary>How the game ended for one player.</summary>
public class ZOVGameResultsEntry
{
    // All in lower case on the wire, unlike every other account.
    [JsonName("accountid")] public AccountID? AccountID;

    [JsonName("playerName")] public LocalizableText? PlayerName;
    [JsonName("winner")] public bool Winner;
}
