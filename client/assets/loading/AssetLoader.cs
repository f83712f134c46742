/*
 * Passes each request for an asset, an instance or a sprite to the configured source, once the key
 * has been turned into the one that source knows. The plain methods demand the synchronous mode
 * and the Async ones the asynchronous mode; both reach the source through assertConfiguration,
 * which throws if mode or source doesn't fit the call. Loader reads the mode before it chooses a
 * method, so from there only an unset or unsuitable source can trip the check.
 */
using Stage;

namespace zyv.core.loader;

/// <summary>One place where a <see cref="LoaderStrategy"/> looks: a source, asked either at once or in the background.</summary>
public sealed class AssetLoader : Asset
{
    public LoaderMode mode = LoaderMode.Synchronous;

    /// <summary>An <see cref="ISyncLoadAssetSource"/> or an <see cref="IAsyncLoadAssetSource"/>, as the mode demands.</summary>
    public Asset? loadSource;

    /// <summary>Without one, keys reach the source as they are.</summary>
    public AssetNameFormatter? assetNameFormatter;

    private ISyncLoadAssetSource SyncSource => assertConfiguration<ISyncLoadAssetSource>(LoaderMode.Synchronous);
    private IAsyncLoadAssetSource AsyncSource => assertConfiguration<IAsyncLoadAssetSource>(LoaderMode.Asynchronous);

    public T? Load<T>(string asset, object? context) where T : class =>
        SyncSource.LoadSync<T>(getFormattedAssetName(asset, typeof(T)), context);

    public T? LoadAndInstantiate<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class =>
        SyncSource.LoadAndInstantiateSync<T>(getFormattedAssetName(asset, typeof(T)), parent, worldPositionStays, context);

    public Sprite? LoadSprite(string asset, string? crop, object? context) =>
        SyncSource.LoadSprite(getFormattedAssetName(asset, typeof(Sprite)), crop, context);

    /// <summary>
    /// As an async method it reports a failed configuration check through the task, so the caller
    /// meets the exception on awaiting and not at the call.
    /// </summary>
    public async Task<T?> LoadAsync<T>(string asset, object? context) where T : class =>
        await AsyncSource.LoadAsync<T>(getFormattedAssetName(asset, typeof(T)), context);

    public async Task<T?> LoadAndInstantiateAsync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class =>
        await AsyncSource.LoadAndInstantiateAsync<T>(getFormattedAssetName(asset, typeof(T)), parent, worldPositionStays, context);

    public async Task<Sprite?> LoadSpriteAsync(string asset, string? crop, object? context) =>
        await AsyncSource.LoadSpriteAsync(getFormattedAssetName(asset, typeof(Sprite)), crop, context);

    /// <summary>
    /// Runs anew for each load, so a changed mode or source counts from the next one.
    /// </summary>
    private TSource assertConfiguration<TSource>(LoaderMode validMode) where TSource : class
    {
        if (mode != validMode)
            throw new InvalidOperationException($"Asset loader is in the incorrect mode ({mode}) for the operation.");
        if (!loadSource.IsLive())
            throw new InvalidOperationException("Trying to perform a load operation with no loader assigned.");
        return loadSource as TSource ?? throw new InvalidOperationException($"Asset loader source ({loadSource.GetType()}) is invalid for the operation.");
    }

    /// <summary>
    /// The formatter gets the requested type as well, so the same key can become one name for a
    /// sprite and another for a template. A crop is passed on unformatted.
    /// </summary>
    private string getFormattedAssetName(string asset, Type assetType) =>
        assetNameFormatter.IsLive() ? assetNameFormatter.Format(asset, assetType) : asset;
}
