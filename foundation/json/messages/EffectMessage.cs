using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages.effect;

/// <summary>Something to show during a game. It isn't an event: it travels inside the message that plays it.</summary>
[ZyvJsonEffect]
public class EffectMessage : IGameMessage
{
    [JsonName("gameID")]
    public virtual GameID? GameID { get; set; }
}
