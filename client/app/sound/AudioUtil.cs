using Stage;
using Stage.Sound;

namespace marro;

/// <summary>Plays the sounds of scenes by name, straight through the <see cref="SoundController"/>. An empty name plays nothing.</summary>
public static class AudioUtil
{
    static AudioUtil() => Host.Made += static () => MatchStartAudioSkip = false;

    /// <summary>Set while a match is laid out behind the curtain. Playing doesn't look at it: components that should keep silent then do.</summary>
    public static bool MatchStartAudioSkip { get; set; }

    public static PlayingSound? Play(string? sound, Transform? parent = null) =>
        string.IsNullOrEmpty(sound) ? null : SoundController.Current?.Play(sound, parent);

    public static PlayingSound? Play(string? sound, Vector3 position) =>
        string.IsNullOrEmpty(sound) ? null : SoundController.Current?.Play(sound, position);
}
