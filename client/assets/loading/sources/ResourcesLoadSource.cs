using Stage;
using zyv.core.commands;

namespace zyv.core.loader;

/// <summary>What comes with the game: the engine's <see cref="Assets"/>. It keeps no record of who uses what.</summary>
public sealed class ResourcesLoadSource : Asset, ISyncLoadAssetSource, IAsyncLoadAssetSource
{
    public T? LoadSync<T>(string asset, object? context) where T : class => Assets.Load<T>(asset);

    public T? LoadAndInstantiateSync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class =>
        instantiate(LoadSync<T>(asset, context), parent, worldPositionStays);

    /// <summary>A sprite at the path hides an atlas of the same name.</summary>
    public Sprite? LoadSprite(string asset, string? crop, object? context)
    {
        if (Assets.Load<Sprite>(asset) is { } sprite)
            return string.IsNullOrEmpty(crop) || sprite.Name == crop ? sprite : null;
        return crop is null ? null : Assets.Load<Atlas>(asset)?.Find(crop);
    }

    public async Task<T?> LoadAsync<T>(string asset, object? context) where T : class => await Assets.LoadInBackground<T>(asset);

    public async Task<T?> LoadAndInstantiateAsync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class =>
        instantiate(await LoadAsync<T>(asset, context), parent, worldPositionStays);

    public Task<Sprite?> LoadSpriteAsync(string asset, string? crop, object? context) => Task.FromResult(LoadSprite(asset, crop, context));

    private static T? instantiate<T>(T? loadedAsset, Transform? parent, bool worldPositionStays) where T : class
    {
        // Whoever asked may have gone while the template was on its way.
        if (loadedAsset.OrNone() is not LiveObject template || parent is { IsDestroyed: true })
            return null;
        return (worldPositionStays ? template.CopyInPlace(parent) : template.Copy(parent)) as T;
    }
}
