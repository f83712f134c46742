using Stage;

namespace zyv.core.loader;

/// <summary>Gives what an <see cref="ISyncLoadAssetSource"/> gives, but may take frames. Its tasks end on the main thread.</summary>
public interface IAsyncLoadAssetSource
{
    Task<T?> LoadAsync<T>(string asset, object? context) where T : class;

    Task<T?> LoadAndInstantiateAsync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class;

    Task<Sprite?> LoadSpriteAsync(string asset, string? crop, object? context);
}
