using System.Globalization;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.trellServer;

namespace zyv.core.timers;

/// <summary>A timer as it is sent: what it showed at one moment, and how fast that changes.</summary>
public class SerializableTimer
{
    [JsonName("id")] public TimerID? ID;

    /// <summary>Milliseconds in a second of the server's time. A countdown has less than 0, and a timer that stands still has 0.</summary>
    [JsonName("changeRate")] public long ChangeRate;

    /// <summary>What it showed at <see cref="LastModified"/>, in milliseconds.</summary>
    [JsonName("initialDuration")] public long InitialDuration;

    [JsonName("lastModified")] public TrellTime LastModified;
    [JsonName("events")] public SerializableTimerEvent[]? Events;

    public override string ToString()
    {
        var text = string.Create(
            CultureInfo.InvariantCulture,
            $"SerializedTimer({ID})\n   InitialDuration:{InitialDuration}\n   LastModified:{LastModified}\n   ChangeRate:{ChangeRate}\n   Events:{Events?.Length.ToString(CultureInfo.InvariantCulture) ?? "null"}");
        return text + string.Concat((Events ?? []).Select(point => $"\n  Event: {point.name} remaining: {point.remainingTime}"));
    }
}

/// <summary>A moment at which something happens, given by what the timer shows then.</summary>
public class SerializableTimerEvent
{
    [JsonName("name")] public string name = "";

    /// <summary>In milliseconds.</summary>
    [JsonName("remainingTime")] public long remainingTime;
}
