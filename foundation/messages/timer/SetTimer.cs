/*
 * Sends one player's request along with the time to answer it.
 */
using Networking.selection.messages;
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace Vesk.messages.timer;

/// <summary>Gives a player some seconds to answer a request.</summary>
public class SetTimer : NetworkMessageEvent, IGameMessage
{
    [JsonName("timerID")] public TimerID? TimerID;
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("wait")] public int Wait;
    [JsonName("selectionMessage")] public SelectionMessage? SelectionMessage;

    /// <summary>
    /// Read from the request at each call and not stored, so it is null while no request is set.
    /// </summary>
    public virtual GameID? GameID => SelectionMessage?.GameID;
}
