using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;

namespace zyv.core.match.messages.incoming;

/// <summary>A player has halted the game.</summary>
public class GamePaused : GameMessage
{
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("pauseClock")] public int Clock;
    [JsonName("forcePause")] public bool Forced;
}

/// <summary>The server still counts the player in. The table has nothing to show for it.</summary>
public class PlayerStillInGame : GameMessage;

/// <summary>The server knows of no game that the player is in.</summary>
public class PlayerNotInGame : NetworkMessageEvent;
