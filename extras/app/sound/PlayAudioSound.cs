using Stage;
using Stage.Sound;

namespace marro;

/// <summary>One sound that controls or clips start, and may cut short.</summary>
public sealed class PlayAudioSound : Component
{
    [Authored] public string? SoundName;

    private PlayingSound? playing;

    public void Play() => playing = AudioUtil.Play(SoundName);

    public void Stop()
    {
        playing?.Stop();
        playing = null;
    }
}
