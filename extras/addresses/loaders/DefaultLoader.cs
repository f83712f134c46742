using System.Collections;
using Vesk.utils;

namespace zyv.core.loader.loaders;

/// <summary>Loads one asset by its address, and tells how far it is.</summary>
public abstract class DefaultLoader : VersionedModel
{
    public enum States
    {
        UNINITIALIZED = 0,
        Loading = 1,
        Loaded = 2,
        Error = 3,
    }

    public States State { get; protected set; }

    /// <summary>What it has loaded is there when this returns.</summary>
    public abstract void Load(AssetName assetName);

    /// <summary>To step or await. It begins with the first step.</summary>
    public abstract IEnumerator LoadAndWait(AssetName assetName);

    /// <inheritdoc cref="LoadAndWait(AssetName)"/>
    public virtual IEnumerator LoadAndWait(string assetName) => LoadAndWait(createAssetName(assetName));

    protected static AssetName createAssetName(string name) => new(name);
}
