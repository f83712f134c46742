using Stage;
using zyv.core.util;

namespace zyv.core.loader;

/// <summary>Holds an asset for as long as it lives. For one that nobody else uses: at the end it is unloaded for all.</summary>
public class DynamicLoader<T> : Component, IOnCreated, IOnDestroyed where T : LiveObject
{
    [Authored] public string assetPath = "";

    /// <summary>None if there is no such asset.</summary>
    public T? source { get; private set; }

    public virtual void OnCreated() => source = Loader.Load<T>(assetPath, this);

    public virtual void OnDestroyed() => ResourceUtil.UnloadAsset(source);
}
