namespace zyv.core.bundles;

/// <summary>
/// Keeps a bundle at hand, so that one asset after another can be loaded from it. Dispose of it when you are done; a reference that
/// was forgotten lets go some time later.
/// </summary>
public sealed class BundleReference : IDisposable
{
    private AssetBundleRequest? request;

    /// <param name="request">From now on the reference holds it in the place of the caller.</param>
    public BundleReference(AssetBundleRequest request)
    {
        ArgumentNullException.ThrowIfNull(request);
        this.request = request;
    }

    // On a thread of its own. The manager cleans up on the main thread.
    ~BundleReference() => request?.DecrementAndCleanup();

    public bool Loaded => Request.Loaded;

    public string? Error => Request.Error;

    private AssetBundleRequest Request => request ?? throw new ObjectDisposedException(objectName: null, "Already disposed");

    public void Dispose()
    {
        Request.DecrementAndCleanup();
        request = null;
        GC.SuppressFinalize(this);
    }
}
