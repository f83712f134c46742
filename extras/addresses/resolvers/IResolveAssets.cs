using Stage;

namespace zyv.core.assetResolver;

/// <summary>Finds assets that it alone knows of. Register it with the <see cref="AssetResolver"/>.</summary>
public interface IResolveAssets
{
    /// <summary>The highest is asked first.</summary>
    int Priority { get; }

    bool CanResolve(string asset);

    T? Resolve<T>(string asset, Component? context) where T : class;

    T? ResolveAndInstantiate<T>(string asset, Transform? transform, bool worldSpace, bool zero) where T : class;

    T[] ResolveAll<T>(string group) where T : class;

    Operation ResolveAsync<T>(string asset) where T : class;

    Operation ResolveAllAsync<T>(string group) where T : class;
}
