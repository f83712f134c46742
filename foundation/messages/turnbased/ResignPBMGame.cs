using Vesk.json;
using Vesk.utils.ids;

namespace vorn.src.matchMaking.messages;

/// <summary>Gives up a game that is played turn by turn over days.</summary>
[ZyvJsonMessage]
public class ResignPBMGame
{
    [JsonName("gameID")] public GameID? gameID;

    public ResignPBMGame() { }
    public ResignPBMGame(GameID? gameID) => this.gameID = gameID;
}
