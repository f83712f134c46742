using Networking.selection.messages;
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace Vesk.messages.timer;

/// <summary>Gives several players the same seconds to answer, each a request of their own.</summary>
public class SetSimultaneousTimer : NetworkMessageEvent, IGameMessage
{
    [JsonName("timerID")] public TimerID? TimerID;
    [JsonName("wait")] public int Wait;
    [JsonName("selectionMessageMap")] public Dictionary<AccountID, SelectionMessage>? SelectionMessageMap;

    public SetSimultaneousTimer() { }
    public SetSimultaneousTimer(GameID? gameID) => GameID = gameID;

    /// <summary>Known to the sender only; it doesn't travel.</summary>
    public virtual GameID? GameID { get; }
}
