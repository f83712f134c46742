using System.Globalization;
using Networking.service;
using platform.websocket;
using Vesk.json;
using vorn.src.challenges;

namespace zyv.core.match;

/// <summary>What the generic ways into a match have in common.</summary>
internal static class GenericJoin
{
    public static Dictionary<string, string> AboutThisPlayer()
    {
        var level = Finder.TryFind<LevelUtil>()?.GetCurrentLevel()?.Level ?? 0;
        return new(GameSessionDoor.AboutThisClient()) { ["AccountLevel"] = level.ToString(CultureInfo.InvariantCulture) };
    }

    /// <summary>Looks at the host's first word and leaves it where it is; but a refusal ends the connection.</summary>
    public static bool IsRefused(ZYVWebSocket socket)
    {
        const int tagLength = 8;
        if (!socket.messageQueue.TryPeek(out var frame) || frame.Length < tagLength || JSON.Deserialize(frame.AsSpan(tagLength)) is not JoinGameError)
            return false;
        socket.Dispose();
        return true;
    }
}
