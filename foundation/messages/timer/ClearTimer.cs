using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages.timer;

/// <summary>The request was answered in time.</summary>
public class ClearTimer : GameMessage
{
    [JsonName("timerID")] public TimerID? TimerID;
}

/// <summary>One of several players has answered; the timer runs on for the others.</summary>
public class ClearSimultaneousTimer : GameMessage
{
    [JsonName("timerID")] public TimerID? TimerID;
    [JsonName("accountID")] public AccountID? AccountID;
}
