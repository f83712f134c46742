using zyv.core.platform.authentication;

namespace zyv.core.platform.websocket.outgoing;

/// <summary>Logs in on the connection. The first thing said on each.</summary>
public sealed class Authenticate : OutgoingWebSocketMessage
{
    public Authenticate(string client, PlatformToken? token) => Body = new() { ["client"] = client, ["token"] = token };

    public override bool RequiresAuthentication => false;
}

/// <summary>Is answered with a <see cref="incoming.Pong"/>.</summary>
public sealed class Ping : OutgoingWebSocketMessage
{
    public Ping() => Body = new() { ["time"] = PlatformUtil.GetUtcTime() };

    public override bool RequiresAuthentication => false;
}

/// <summary>Tells friends what the player is doing.</summary>
public sealed class SetStatus : OutgoingWebSocketMessage
{
    public SetStatus(string? status) => Body = new() { ["status"] = status };
}
