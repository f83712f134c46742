using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.timers;

/// <summary>A timer and what it is called.</summary>
public class NamedTimer
{
    [JsonName("id")] public TimerID? ID;
    [JsonName("name")] public string? Name;
}
