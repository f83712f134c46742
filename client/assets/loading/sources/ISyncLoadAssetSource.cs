using Stage;

namespace zyv.core.loader;

/// <summary>Has its assets at hand. What it lacks is none; <c>context</c> is the owner on whose behalf it may hold an asset.</summary>
public interface ISyncLoadAssetSource
{
    T? LoadSync<T>(string asset, object? context) where T : class;

    T? LoadAndInstantiateSync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class;

    /// <summary>With a <paramref name="crop"/>, the sprite of that name within the asset.</summary>
    Sprite? LoadSprite(string asset, string? crop, object? context);
}
