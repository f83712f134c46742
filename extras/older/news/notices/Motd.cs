using localization;
using Vesk.json;
using Vesk.json.events;

namespace vorn.src.menus;

/// <summary>Asks the game server for the message of the day.</summary>
public class GetMotd : NetworkMessageEvent;

/// <summary>The message of the day.</summary>
public class Motd : NetworkMessageEvent
{
    [JsonName("id")] public int MessageID;
    [JsonName("title")] public TextBundle? Title;
    [JsonName("text")] public TextBundle? Message;
}

/// <summary>There is none today.</summary>
public class NoMotdSet : NetworkMessageEvent;
