using Stage;
using Stage.Sound;

namespace marro;

/// <summary>A loop that events of the scene start and stop.</summary>
public sealed class LoopSound : Component, IOnDeactivated
{
    [Authored] public string loop = "";
    [Authored] public bool stopLoopingOnDisable;

    private PlayingSound? playing;

    /// <summary>Ends the loop that it started before: nobody else could.</summary>
    public void StartLooping()
    {
        StopLooping();
        playing = zyv.core.audio.AudioUtil.Play(loop);
    }

    public void StopLooping()
    {
        playing?.Stop();
        playing = null;
    }

    public void OnDeactivated()
    {
        if (stopLoopingOnDisable)
            StopLooping();
    }
}
