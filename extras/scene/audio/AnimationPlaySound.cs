using Stage;
using Stage.Sound;

namespace zyv.core.audio.components;

/// <summary>Stands beside an animator whose clips play sounds: each object says for itself where they play.</summary>
public sealed class AnimationPlaySound : Component
{
    [Authored]
    internal PlayAudioLocation location;

    public PlayingSound? PlaySound(string? sound) => AudioUtil.Play(sound, location, transform);
}
