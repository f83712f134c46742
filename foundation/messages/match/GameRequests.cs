using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace zyv.core.match.messages.outgoing;

/// <summary>Gives up one game of a match.</summary>
public class ResignGame : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("gameNum")] public int GameNum = 1;

    public ResignGame() { }
    public ResignGame(GameID? gameID, int gameNum = 1) => (GameID, GameNum) = (gameID, gameNum);
}

/// <summary>Gives up all games of a match.</summary>
public class ResignMatch : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;

    public ResignMatch() { }
    public ResignMatch(GameID? gameID) => GameID = gameID;
}

/// <summary>Asks to be let back into a game that is running.</summary>
[ZyvJsonMessage]
public class ReconnectToGame
{
    [JsonName("gameID")] public GameID? GameID;

    public ReconnectToGame() { }
    public ReconnectToGame(GameID? gameID) => GameID = gameID;
}

/// <summary>Asks the server to write down what its computer players think.</summary>
public class RequestAILogging : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;

    public RequestAILogging() { }
    public RequestAILogging(GameID? gameID) => GameID = gameID;
}
