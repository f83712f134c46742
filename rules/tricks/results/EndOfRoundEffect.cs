using Vesk.json;
using Vesk.messages.effect;
using Vesk.utils.ids;

namespace tricks.vesk.networking.effects;

/// <summary>Shows what a round brought each player, in seat order.</summary>
[ZyvJsonEffect]
public class EndOfRoundEffect : EffectMessage
{
    [JsonName("playerEntries")] public EndOfRoundEffectEntry[]? playerEntries;
}

/// <summary>A round as it went for one player. It stays with the player to the end of the game.</summary>
[Serializable]
public class EndOfRoundEffectEntry
{
    [JsonName("accountID")] public AccountID? accountID;
    [JsonName("playerName")] public string? playerName;

    /// <summary>For the tricks alone; treasures counted when they were taken.</summary>
    [JsonName("endOfRoundPoints")] public int endOfRoundPoints;
    [JsonName("tricksWon")] public int tricksWon;
    [JsonName("treasuresTaken")] public int treasuresTaken;

    /// <summary>In the order in which they were played.</summary>
    [JsonName("cardsPlayed")] public List<EntityID>? cardsPlayed;

    /// <summary>Exchanges with the decree card.</summary>
    [JsonName("swapsMade")] public int swapsMade;
}
