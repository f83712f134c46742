using Stage;
using Stage.Sound;
using zyv.core.audio.commands;

namespace zyv.core.audio;

/// <summary>Plays through the scene's <see cref="SoundController"/>. Without one, or without a name, it is silent and says nothing.</summary>
public sealed class DefaultAudioUtilSource : IAudioUtilSource
{
    public PlayingSound? Play(string? sound, Transform? parent) =>
        string.IsNullOrEmpty(sound) ? null : SoundController.Current?.Play(sound, parent);

    public PlayingSound? Play(string? sound, Vector3 worldPosition, Transform? parent) =>
        string.IsNullOrEmpty(sound) ? null : SoundController.Current?.Play(sound, worldPosition, parent);

    public PlayAudioCommand PlayCommand(string? sound, Transform? parent) => new DefaultPlayAudioCommand(sound, parent);

    public PlayAudioCommand PlayCommand(string? sound, Vector3 worldPosition, Transform? parent) =>
        new DefaultPlayAudioCommand(sound, worldPosition, parent);
}
