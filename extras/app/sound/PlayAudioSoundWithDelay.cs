using System.Collections;
using Stage;

namespace marro;

/// <summary>Sounds a while after its object has appeared.</summary>
public sealed class PlayAudioSoundWithDelay : Component, IOnStarted, IOnActivated
{
    [Authored] public string? soundName;

    /// <summary>In seconds.</summary>
    [Authored] public float delay;

    /// <summary>Each time it appears, instead of only the first.</summary>
    [Authored] public bool playOnEnable;

    private bool stopRequested;

    /// <summary>Also keeps a sound from starting that is still waited for.</summary>
    public void Stop() => stopRequested = true;

    public void OnStarted()
    {
        if (!playOnEnable)
            StartRoutine(Play());
    }

    public void OnActivated()
    {
        if (playOnEnable)
            StartRoutine(Play());
    }

    private IEnumerator Play()
    {
        stopRequested = false;
        for (var waited = 0f; !stopRequested && !Clock.HasReached(delay, waited); waited += Clock.FrameTime)
            yield return null;
        if (stopRequested || zyv.core.audio.AudioUtil.Play(soundName) is not { } sound)
            yield break;

        while (sound.IsPlaying && !stopRequested)
            yield return null;
        sound.Stop();
    }
}
