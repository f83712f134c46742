using Stage;

namespace zyv.core.bundles;

/// <summary>
/// Keeps the bundles of a game: it knows which there are for the player's language, downloads those that somebody asks for, some at
/// a time, and lets go of each with its last user. Where the manifest comes from is up to the derived class.
/// </summary>
/// <remarks>All of it runs on the main thread. Only a request may be released on any.</remarks>
public abstract partial class AssetBundleManager : Component, IAssetBundleManager, IOnCreated, IEveryFrame, IAfterEveryFrame, IOnDestroyed
{
    public event Action? changeResolution;

    [Authored]
    public bool UseVerboseLogging { get; set; }

    /// <summary>None until <see cref="InitConfig"/>.</summary>
    public IAssetBundleConfig? Configuration { get; private set; }

    /// <summary>In pixels, as "1920x1080".</summary>
    public string Resolution { get; private set; } = "";

    /// <summary>Some bundle or asset could not be had, however often it was tried.</summary>
    public bool EncounteredError { get; set; }

    public string AssetURL => Config.AssetURL;

    public string VersionURL => Config.VersionURL;

    public bool UseVersionedAssetNames => Config.UseVersionedAssetNames;

    public int MaxConcurrentRequests => Config.MaxConcurrentRequests;

    public string PlatformFolder => requester.PlatformFolder;

    protected abstract IAssetManagerRequester requester { get; }

    private IAssetBundleConfig Config => Configuration ?? throw new InvalidOperationException($"The bundles have no configuration yet. Call {nameof(InitConfig)} first.");

    public virtual void OnCreated() => Resolution = $"{Host.Current.Screen.Width}x{Host.Current.Screen.Height}";

    /// <summary>Nothing is downloaded before this.</summary>
    public void InitConfig(IAssetBundleConfig config)
    {
        config.InitConfig();
        Configuration = config;
        init();
        for (var i = 0; i < config.MaxConcurrentRequests; i++)
            StartRoutine(DownloadRequests(RequestPriority.FastLane, RequestPriority.FastLane));
        for (var i = 0; i < config.MaxConcurrentRequests; i++)
            StartRoutine(DownloadRequests(RequestPriority.Low, RequestPriority.High));
    }

    public virtual void OnDestroyed()
    {
        requester.Cleanup();
        foreach (var request in activeRequests)
            request.DecrementAndCleanup();
        activeRequests.Clear();
    }

    public void ChangeResolution(string newRes)
    {
        Resolution = newRes;
        changeResolution?.Invoke();
    }

    /// <inheritdoc cref="IAssetBundleConfig.HandleError"/>
    public void HandleError(string request, string reason) => Config.HandleError(request, reason);

    /// <inheritdoc cref="IAssetBundleConfig.HandleReattempt"/>
    public void HandleReattempt(string request, int number, string status) => Config.HandleReattempt(request, number, status);

    /// <summary>The configuration is there: the time to see to a manifest.</summary>
    protected abstract void init();
}
