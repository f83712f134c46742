using Vesk.json;
using Vesk.messages;

namespace vorn.src.matchMaking.messages;

/// <summary>The player's turn is over, and the game waits for somebody else.</summary>
public class PBMTurnFinished : GameMessage;

/// <summary>The server has taken note that the player has given up.</summary>
public class ResignedFromGame : GameMessage
{
    [JsonName("eloChange")] public int EloChange;
    [JsonName("newEloRating")] public int NewEloRating;
}
