using Networking.game;
using Networking.service;
using zyv.core.platform.providers;

namespace zyv.core.match;

/// <summary>The way to the host of a match: where it listens, and what must be said first.</summary>
internal static class GameSessionDoor
{
    /// <remarks>A session may ask for a plain connection, but the socket refuses one that would carry the token through a network.</remarks>
    public static string AddressOf(ZYVGameSession session, string game)
    {
        var isPlain = session.GameProperties?.Exists(property => property is { Key: "Secure", Value: "false" }) ?? false;
        return isPlain
            ? FormattableString.Invariant($"ws://{session.IPAddress}:{session.Port}/{game}")
            : FormattableString.Invariant($"wss://{(string.IsNullOrEmpty(session.DnsName) ? session.IPAddress : session.DnsName)}:{session.Port}/{game}");
    }

    public static Dictionary<string, string> AboutThisClient() => new()
    {
        ["clientVersion"] = ClientVersion.Version,
        ["clientPlatform"] = ZYVApplication.platform.ToString(),
    };

    public static JoinGameSession Join(ZYVGameSession? session, string? playerSessionID, Dictionary<string, string> metadata) => new()
    {
        GameSessionID = session?.GameSessionID,
        PlayerSessionID = playerSessionID,
        Token = PlatformProvider.TokenString,
        Metadata = metadata,
        AckClientMessages = true,
    };

    /// <param name="fastReconnect">The table still stands, and both sides go on counting. Otherwise the host sends all anew.</param>
    public static ReJoinGameSession ReJoin(ZYVGameSession? session, string? playerSessionID, Dictionary<string, string> metadata, bool fastReconnect) => new()
    {
        GameSessionID = session?.GameSessionID,
        PlayerSessionID = playerSessionID,
        Token = PlatformProvider.TokenString,
        Metadata = metadata,
        FastReconnect = fastReconnect,
        AckClientMessages = true,
    };
}
