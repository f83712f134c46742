using Networking.game;
using platform.websocket;
using Stage;
using Vesk;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core.matchmaking.messages.incoming;

namespace zyv.core.match;

/// <summary>What a game must tell for <see cref="commands.StartOnlineLobbyMatch"/> to lead to its table.</summary>
public abstract class MatchProvider : Component
{
    public virtual void CreateOnlineMatch(MatchInitData matchInitData, ZYVGameSession gameSession, string playerSessionID, AccountID accountID) { }

    /// <summary>Called in the match's scene. The socket is open and the player has joined; it now belongs to the game.</summary>
    public virtual void CreateOnlineLobbyMatch(
        ZYVGameSession gameSession, string playerSessionID, AccountID accountID, ZYVWebSocket socket, SequenceMessage? sgs) { }

    public virtual MatchInitData? GetMatchData(string matchKey) => null;

    public abstract string SceneFor(string scenarioID);

    public abstract string SceneFor(MatchFound matchFound);

    public Dictionary<string, string> GetMatchOptions(string matchKey) => new() { ["GameType"] = "Lobby" };
}
