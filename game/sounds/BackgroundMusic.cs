using marro;
using Stage;

namespace Tricks;

/// <summary>
/// One channel with a track for the menus and one for the table. Each scene names its own, and the two fade into each other;
/// a scene that names none, or the same again, lets the music play on.
/// </summary>
internal static class BackgroundMusic
{
    private const string ChannelName = "Music";

    /// <summary>For the managers.</summary>
    public static BackgroundAudio Service() => new() { channels = [new Channel(ChannelName, Loop(GameSounds.MenuMusic), Loop(GameSounds.TableMusic))] };

    public static SceneObject OfMenus() => Playing(GameSounds.MenuMusic);

    public static SceneObject OfTable() => Playing(GameSounds.TableMusic);

    private static Track Loop(string sound) => new(name: sound, sequence: sound);

    private static SceneObject Playing(string track) => new("Music") { new PlayTrackOnStart { channel = ChannelName, track = track } };
}
