using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>It is this player's turn now.</summary>
public class ActivePlayerSet : GameMessage
{
    [JsonName("accountID")] public AccountID? AccountID;
}

/// <summary>A player has been away for too long and loses the game.</summary>
public class IdleResignFromGame : GameMessage;
