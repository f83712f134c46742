namespace Stage;

/// <summary>
/// What can be destroyed: scene objects, their components, and assets. C# keeps a destroyed one in fields and lists;
/// ask <see cref="Liveness.IsLive"/>, never a comparison with null alone. It stays usable as a key.
/// </summary>
public abstract class LiveObject
{
    private static int lastInstanceId;

    /// <summary>Grows with every object made in this process, and is never used twice.</summary>
    public int InstanceId { get; } = Interlocked.Increment(ref lastInstanceId);

    public bool IsDestroyed { get; internal set; }

    public abstract string Name { get; set; }

    /// <summary>Destroys it later in this frame. Until then it is live.</summary>
    public abstract void Destroy();

    /// <summary>Destroys it within this call.</summary>
    public abstract void DestroyNow();

    public override string ToString() => Name;
}
