using Vesk.json.events;

namespace zyv.core.trellServer.authentication.platform.incoming;

/// <summary>The server asks for the player's token.</summary>
public class RequestAuthToken : NetworkMessageEvent;
