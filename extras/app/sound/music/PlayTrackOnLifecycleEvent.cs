using Stage;
using zyv.core;

namespace marro;

public enum LifecycleEvent
{
    Created,
    Started,
    Enabled,
    Disabled,
    Destroyed,
}

/// <summary>Ties tracks to the moments of its own life: one while a screen is open, say, and another when that has closed.</summary>
public sealed class PlayTrackOnLifecycleEvent : Component, IOnCreated, IOnStarted, IOnActivated, IOnDeactivated, IOnDestroyed
{
    [Authored] public TrackData[] trackDataArray = [];

    public void OnCreated() => Play(LifecycleEvent.Created);

    public void OnStarted() => Play(LifecycleEvent.Started);

    public void OnActivated() => Play(LifecycleEvent.Enabled);

    public void OnDeactivated() => Play(LifecycleEvent.Disabled);

    public void OnDestroyed() => Play(LifecycleEvent.Destroyed);

    private void Play(LifecycleEvent moment)
    {
        // When the program ends, the service may be gone before this is.
        foreach (var entry in trackDataArray)
        {
            if (entry.Event == moment && !string.IsNullOrEmpty(entry.Channel) && !string.IsNullOrEmpty(entry.Track))
                Finder.TryFind<BackgroundAudio>()?.PlayTrack(entry.Channel, entry.Track);
        }
    }

    public readonly record struct TrackData(LifecycleEvent Event, string? Channel, string? Track);
}
