using Stage;
using Stage.Sound;
using zyv.core.audio.commands;

namespace zyv.core.audio;

/// <summary>What really plays the sounds that <see cref="AudioUtil"/> is asked for. Its commands come not yet started.</summary>
public interface IAudioUtilSource
{
    PlayingSound? Play(string? sound, Transform? parent);

    PlayingSound? Play(string? sound, Vector3 worldPosition, Transform? parent);

    PlayAudioCommand PlayCommand(string? sound, Transform? parent);

    PlayAudioCommand PlayCommand(string? sound, Vector3 worldPosition, Transform? parent);
}
