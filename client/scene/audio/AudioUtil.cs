using System.ComponentModel;
using Stage;
using Stage.Sound;
using zyv.core.audio.commands;

namespace zyv.core.audio;

/// <summary>
/// The client's one way to play a sound by name. An empty name plays nothing, so a sound that a scene leaves unset needs no test.
/// </summary>
public static class AudioUtil
{
    private static IAudioUtilSource? _source;

    static AudioUtil() => Host.Made += static () => _source = null;

    public static bool Initialized => _source is not null;

    private static IAudioUtilSource Source => _source ??= new DefaultAudioUtilSource();

    /// <summary>Only once, and before the first sound, which installs the default.</summary>
    public static void SetSource(IAudioUtilSource source)
    {
        if (Initialized)
            Log.Error("IAudioUtilSource is not null!");
        else
            _source = source;
    }

    public static PlayingSound? Play(string? sound, Transform? parent = null) => Source.Play(sound, parent);

    public static PlayingSound? Play(string? sound, Vector3 worldPosition, Transform? parent) => Source.Play(sound, worldPosition, parent);

    public static PlayingSound? Play(string? sound, PlayAudioLocation location, Transform parent) => location switch
    {
        PlayAudioLocation.Default => Play(sound),
        PlayAudioLocation.StartAtTransform => Play(sound, parent.Position, null),
        PlayAudioLocation.FollowTransform => Play(sound, parent.Position, parent),
        _ => throw new InvalidEnumArgumentException($"Unexpected value for location: {location}"),
    };

    public static PlayAudioCommand PlayCommand(string? sound, Transform? parent = null) => Source.PlayCommand(sound, parent);

    public static PlayAudioCommand PlayCommand(string? sound, Vector3 worldPosition, Transform? parent) =>
        Source.PlayCommand(sound, worldPosition, parent);
}
