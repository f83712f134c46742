using Vesk.json;

namespace zyv.core.platform.websocket;

/// <summary>The envelope in which every message travels.</summary>
public class WebSocketMessage : TypedMessage
{
    /// <summary>The message's class name.</summary>
    [JsonName("c")] public string? Type;

    [JsonName("v")] public Dictionary<string, object?>? Body;

    public WebSocketMessage()
    {
    }

    public WebSocketMessage(string type) => (Type, Body) = (type, []);
}

/// <summary>What the client says. It is named by its class.</summary>
public abstract class OutgoingWebSocketMessage : WebSocketMessage
{
    protected OutgoingWebSocketMessage() => (Type, Body) = (GetType().Name, []);

    /// <summary>Whether the service must have accepted the login before.</summary>
    public virtual bool RequiresAuthentication => true;
}
