using Vesk.json;
using Vesk.json.events;

namespace vorn.src.menus;

/// <summary>A text from the server, for the player to confirm.</summary>
public class SystemMessage : NetworkMessageEvent
{
    /// <summary>Also the key of one of the game's own texts.</summary>
    [JsonName("message")] public string? Message;
}

/// <summary>The same with its translations.</summary>
public class SystemMessageULB : NetworkMessageEvent
{
    [JsonName("message")] public SystemMessageData? message;
}

public class SystemMessageData
{
    [JsonName("token")] public string? token;

    /// <summary>By the names of locales.</summary>
    [JsonName("bundle")] public Dictionary<string, string?>? bundle;
}
