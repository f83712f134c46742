using Vesk.json;
using zyv.core.platform.authentication;

namespace Networking.game;

/// <summary>What a link holds that brings a player straight into a game.</summary>
public class URLPayload
{
    [JsonName("session")] public ZYVGameSession? GameSession;
    [JsonName("platform_token")] public PlatformToken? PlatformToken;
    [JsonName("rejoin")] public bool Rejoin;

    public override string ToString() =>
        $"URLPayload(GameSession({GameSession}),PlatformToken({PlatformToken}),Rejoin({Rejoin}))";
}
