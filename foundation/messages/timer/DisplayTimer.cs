using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace Vesk.messages.timer;

/// <summary>Shows everybody how many seconds a player has left.</summary>
public class DisplayTimer : NetworkMessageEvent
{
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("waitTime")] public int WaitTime;
    [JsonName("timerID")] public TimerID? TimerID;
}

/// <summary>Takes the countdown away.</summary>
public class HideTimer : NetworkMessageEvent
{
    [JsonName("timerID")] public TimerID? TimerID;
    [JsonName("accountID")] public AccountID? AccountID;
}
