using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.loader.caching;

namespace zyv.core.loader.loaders;

/// <summary>
/// Loads through a reference of the <see cref="AssetCacheProvider"/>, which holds the asset for its owner. After a success it
/// has done its work: another asset needs another loader.
/// </summary>
/// <param name="stateChangedCallback">Called after every change of the state or the asset.</param>
public abstract class BaseBundleLoader<T>(Action? stateChangedCallback) : DefaultLoader where T : class
{
    private InterruptableCommand? load;
    private IAssetReference? assetReference;
    private T? previousAsset;
    private States previousState;

    public T? Asset { get; private set; }

    public override void Load(AssetName assetName) => CommandUtil.Execute(Begin(assetName));

    public override IEnumerator LoadAndWait(AssetName assetName)
    {
        foreach (var wait in Begin(assetName))
            yield return wait;
    }

    /// <summary>Ends up as loaded, with nothing.</summary>
    public void Clear()
    {
        Interrupt();
        Asset = null;
        State = States.Loaded;
        Signal();
    }

    protected abstract IAssetReference GetReference(AssetCacheProvider cache);

    protected virtual T? AssetOf(IAssetReference reference) => reference.Asset.OrNone() as T;

    private InterruptableCommand Begin(AssetName assetName)
    {
        Asset = null;
        Interrupt();
        assetReference ??= GetReference(Finder.FindOrThrow<AssetCacheProvider>());
        return load = LoadStep(assetReference, assetName).WithInterrupt();
    }

    private void Interrupt()
    {
        load?.Interrupt();
        load = null;
    }

    private IEnumerator LoadStep(IAssetReference reference, AssetName assetName)
    {
        foreach (var wait in reference.Load(assetName))
        {
            State = States.Loading;
            Signal();
            yield return wait;
        }

        Asset = AssetOf(reference);
        State = Asset is null ? States.Error : States.Loaded;
        Signal();
    }

    private void Signal()
    {
        if (State == previousState && ReferenceEquals(Asset, previousAsset))
            return;

        (previousState, previousAsset) = (State, Asset);
        markDirty();
        try
        {
            stateChangedCallback?.Invoke();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
