/*
 * Forwards each call to whichever source was set last, so that scene code can hold one component
 * and needn't know where the timers come from.
 */
using Stage;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.timers;

/// <summary>Where timers come from.</summary>
public interface ITimerSource : IVersionedModel
{
    bool Initialized { get; }

    ReadOnlyDictionary<TimerID, Timer> All { get; }

    void Request();
}

/// <summary>Where a scene finds the server's timers, whatever source they come from.</summary>
public class Timers : Component, IAsyncData, IVersionedModel
{
    private ITimerSource? source;

    public bool Initialized => source?.Initialized ?? false;

    /// <summary>
    /// Throws before a source is set and also while that source isn't initialized, so ask
    /// Initialized first. Version and Request need only the source.
    /// </summary>
    public ReadOnlyDictionary<TimerID, Timer> All => Initialized ? Source.All : throw new InvalidOperationException("Timers not Initialized");

    public ulong Version => Source.Version;

    private ITimerSource Source => source ?? throw new InvalidOperationException("Source not set");

    public void SetSource(ITimerSource newSource) => source = newSource;

    public void Request() => Source.Request();
}
