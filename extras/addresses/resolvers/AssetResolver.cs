using Stage;

namespace zyv.core.assetResolver;

/// <summary>Passes a request for an asset to the first resolver that knows it. While there is none, every answer is none.</summary>
public static class AssetResolver
{
    private static readonly List<IResolveAssets> assetResolvers = [];

    static AssetResolver() => Host.Made += assetResolvers.Clear;

    public static void Register(IResolveAssets resolver)
    {
        if (assetResolvers.Exists(other => other.Priority == resolver.Priority))
            throw new ArgumentException("Cannot override a resolver please specify a different priority!");
        assetResolvers.Add(resolver);
        assetResolvers.Sort(AssetResolverComparer.Instance);
    }

    public static T? Resolve<T>(string asset, Component? context) where T : class => getResolver(asset)?.Resolve<T>(asset, context);

    /// <param name="asset">The template.</param>
    /// <param name="transform">Where to put the copy.</param>
    /// <param name="worldSpace">The copy stays where the template stands in the world.</param>
    /// <param name="zero">The copy lies at its parent's origin.</param>
    public static T? ResolveAndInstantiate<T>(string asset, Transform? transform, bool worldSpace = false, bool zero = false) where T : class =>
        getResolver(asset)?.ResolveAndInstantiate<T>(asset, transform, worldSpace, zero);

    public static Operation? ResolveAsync<T>(string asset) where T : class => getResolver(asset)?.ResolveAsync<T>(asset);

    private static IResolveAssets? getResolver(string asset) => assetResolvers.Find(resolver => resolver.CanResolve(asset));
}
