namespace zyv.core.loader.caching;

/// <summary>Whoever an asset is held for. When it is no longer alive, the asset is released.</summary>
public interface IReferenceTracker
{
    /// <summary>To tell owners apart while looking for a leak.</summary>
    string GetSourceName();

    bool StillAlive();

    void Kill();
}
