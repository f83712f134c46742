using Stage;

namespace marro;

/// <summary>Brings the clips of its scene to the <see cref="GameAudioResolver"/>, which keeps them for the rest of the run.</summary>
public sealed class CacheAudio : Component, IOnStarted
{
    [Authored] public List<AudioResource> resources = [];

    public void OnStarted() => Scenes.Find<GameAudioResolver>()?.PoolItems(resources);
}
