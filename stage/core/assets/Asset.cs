namespace Stage;

/// <summary>
/// Data that scenes share: pictures, sounds, tables. A copy of a scene object goes on using the same asset.
/// </summary>
public abstract class Asset : LiveObject
{
    public override string Name { get; set; } = "";

    /// <summary>Assets have no frame to wait for: destroyed within the call.</summary>
    public sealed override void Destroy() => DestroyNow();

    public sealed override void DestroyNow()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        Free();
    }

    /// <summary>Gives back what the asset holds outside of managed memory.</summary>
    protected virtual void Free()
    {
    }
}
