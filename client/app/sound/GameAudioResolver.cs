using Stage;
using Stage.Sound;

namespace marro;

/// <summary>A clip, and the whole name under which sounds ask for it.</summary>
public readonly record struct AudioResource(string ClipReference, SoundClip? Clip);

/// <summary>
/// Finds the clips of sounds: among those that scenes have brought, else among the assets. The <see cref="SoundController"/>
/// asks it only if both stand on the same object.
/// </summary>
public sealed class GameAudioResolver : Component, IClipResolver
{
    /// <summary>Goes before every reference, also for the look into the cache.</summary>
    [Authored] public string folder = "";

    private readonly Dictionary<string, AudioResource> cachedResources = [];

    public void PoolItems(IEnumerable<AudioResource> resources)
    {
        foreach (var resource in resources)
            cachedResources[resource.ClipReference] = resource;
    }

    public void Resolve(SoundVariant subItem, SoundController context)
    {
        var key = subItem.ClipReference == "" || folder == "" ? subItem.ClipReference : $"{folder}/{subItem.ClipReference}";
        subItem.Clip = key == "" ? null : cachedResources.GetValueOrDefault(key).Clip.OrNone() ?? Assets.Load<SoundClip>(key);
        if (subItem.Clip is null)
            Log.Warning($"Failed to load audio reference: {key}", context);
    }
}
