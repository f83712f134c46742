using System.Collections;
using Stage;
using zyv.core;

namespace marro;

/// <summary>Lets an event of the scene start a track of the <see cref="BackgroundAudio"/>.</summary>
public class PlayTrack : Component
{
    [Authored] public string? channel;
    [Authored] public string? track;

    public void Play() => Finder.FindOrThrow<BackgroundAudio>().PlayTrack(channel, track);
}

/// <summary>The music of its scene.</summary>
public sealed class PlayTrackOnStart : PlayTrack, IOnStarted
{
    public void OnStarted() => Play();
}

/// <summary>For an object that outlives scenes: waits for one of them, and plays at the first visit only.</summary>
public sealed class PlayTrackOnFirstTimeInScene : PlayTrack, IOnStartedRoutine
{
    [Authored] public string sceneName = "Menus";

    public IEnumerator OnStarted()
    {
        while (Scenes.ActiveName != sceneName)
            yield return null;
        Play();
    }
}

/// <summary>Makes its scene a silent one.</summary>
public sealed class StopChannelOnStart : Component, IOnStarted
{
    [Authored] public string? channel;

    public void OnStarted() => Finder.FindOrThrow<BackgroundAudio>().StopChannel(channel);
}
