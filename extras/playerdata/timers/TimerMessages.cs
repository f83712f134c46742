using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.trellServer;

namespace zyv.core.timers.messages.incoming;

/// <summary>A timer has begun.</summary>
public class CreateTimer : NetworkMessageEvent
{
    [JsonName("newTimer")] public SerializableTimer? NewTimer;
}

/// <summary>A timer begins again.</summary>
public class ResetTimer : NetworkMessageEvent
{
    [JsonName("newTimer")] public SerializableTimer? Timer;
}

/// <summary>Nobody needs a timer any more.</summary>
public class DeleteTimer : NetworkMessageEvent
{
    [JsonName("id")] public TimerID? ID;
}

/// <summary>A timer runs faster or slower, goes on or stands still.</summary>
public class SetRate : NetworkMessageEvent
{
    [JsonName("id")] public TimerID? ID;

    /// <inheritdoc cref="SerializableTimer.ChangeRate"/>
    [JsonName("rate")] public long Rate;

    /// <summary>Since when.</summary>
    [JsonName("timestamp")] public TrellTime Timestamp;
}

/// <summary>A timer shows more than it would have.</summary>
public class AddDuration : NetworkMessageEvent
{
    [JsonName("id")] public TimerID? ID;

    /// <summary>In milliseconds.</summary>
    [JsonName("additionalTime")] public long AdditionalTime;
}

/// <summary>Something will happen at another moment than was said.</summary>
public class ChangeTimerEvent : NetworkMessageEvent
{
    [JsonName("id")] public TimerID? ID;
    [JsonName("name")] public string? EventName;

    /// <inheritdoc cref="SerializableTimerEvent.remainingTime"/>
    [JsonName("remainingTime")] public long Remaining;
}

/// <summary>A timer has run out or was stopped. The client needn't hear it: the timer's rate tells.</summary>
public class TimerStopped : NetworkMessageEvent
{
    [JsonName("id")] public TimerID? ID;
}
