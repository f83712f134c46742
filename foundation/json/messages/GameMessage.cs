using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>The base of the messages by which players and rules talk about one game.</summary>
public abstract class GameMessage : NetworkMessageEvent, IGameMessage
{
    [JsonName("gameID")]
    public virtual GameID? GameID { get; set; }
}
