namespace zyv.core.bundles;

/// <summary>An asset on its way, wherever it comes from.</summary>
public interface IAssetRequest<out T> where T : class
{
    AssetRequestStates State { get; }

    /// <summary>None until it is loaded.</summary>
    T? Asset { get; }
}
