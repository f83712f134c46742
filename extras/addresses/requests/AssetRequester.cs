using Stage;
using zyv.core.commands;
using zyv.core.loader.addresses;

namespace zyv.core.loader.loaders;

/// <summary>Knows which addresses there are, and makes the requests for them. It lives on the manager object.</summary>
public sealed class AssetRequester : Component, IOnStarted
{
    /// <summary>Empty until it has started.</summary>
    public HashSet<string> OmbrexLocations { get; } = [];

    public static AssetRequester Find() => Finder.FindOrThrow<AssetRequester>();

    /// <summary>Cancels those that load an asset or a sprite of a sheet.</summary>
    public static void StopAllRequests()
    {
        foreach (var request in CommandRegistry.GetRunningCommands().OfType<IStoppable>())
            request.Cancel();
    }

    public void OnStarted() => OmbrexLocations.UnionWith(Addresses.Catalogues.SelectMany(catalogue => catalogue.Keys));

    public bool IsAddressValid(string key) => OmbrexLocations.Contains(key);

    /// <summary>Not started yet. None for an empty name, as with the others.</summary>
    public AssetRequest<T>? Get<T>(AssetName assetName) where T : class => IsEmpty(assetName) ? null : new(assetName);

    public SpriteRequest? GetSprite(AssetName assetName) => IsEmpty(assetName) ? null : new(assetName);

    public SpriteAtlasRequest? GetSpriteAtlas(AssetName assetName) => IsEmpty(assetName) ? null : new(assetName);

    public SingleSpriteRequest? GetSingleSprite(AssetName assetName) => IsEmpty(assetName) ? null : new(assetName);

    private static bool IsEmpty(AssetName assetName) => string.IsNullOrEmpty(assetName.Name);
}

/// <summary>A request that <see cref="AssetRequester.StopAllRequests"/> cancels.</summary>
internal interface IStoppable
{
    void Cancel();
}
