using Vesk.json;
using Vesk.json.events;

namespace Networking.service;

/// <summary>Confirms the message that was sent under this number.</summary>
public class AckMsg : NetworkMessageEvent
{
    [JsonName("counter")] public string? Counter;
}

/// <summary>Asks whether the other side is still there.</summary>
public class PingMsg : NetworkMessageEvent;

/// <summary>Answers a <see cref="PingMsg"/>.</summary>
public class PongMsg : NetworkMessageEvent;
