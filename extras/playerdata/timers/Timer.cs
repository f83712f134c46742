using Vesk.utils;
using Vesk.utils.ids;

namespace zyv.core.timers;

/// <summary>A server's timer for those who show it. It goes on when the session ends, but hears no more of the server.</summary>
public sealed class Timer(MutableTimer source) : IVersionedModel
{
    public TimerID ID => source.ID;

    /// <inheritdoc cref="SerializableTimer.ChangeRate"/>
    public long ChangeRate => source.ChangeRate;

    public bool Running => source.Running;

    public bool Paused => source.Paused;

    /// <inheritdoc cref="MutableTimer.Current"/>
    public TimeSpan Current => source.Current;

    public ulong Version => source.Version;

    /// <inheritdoc cref="MutableTimer.GetEvent"/>
    public long GetEvent(string name) => source.GetEvent(name);

    public bool TryGetEvent(string name, out long remaining) => source.TryGetEvent(name, out remaining);

    public override string ToString() => source.ToString();
}
