using System.Diagnostics;
using Stage;

namespace zyv.core.util;

/// <summary>Something that several holders share, and that is released when the last lets go. Its maker is the first holder.</summary>
/// <remarks>Holders may come and go on any thread. A finalizer is one that lets go on a thread of its own.</remarks>
public abstract class RefCounted(RefCounted.CleanupHandler handler)
{
    protected readonly CleanupHandler cleanupHandler = handler;

    private int holders = 1;

    public delegate void CleanupHandler(RefCounted released);

    public int refCount => Volatile.Read(ref holders);

    public string id { get; protected set; } = "";

    public void IncrementRefCount() => Interlocked.Increment(ref holders);

    /// <summary>Never releases it; see <see cref="DecrementAndCleanup"/>.</summary>
    public void DecrementRefCount() => Interlocked.Decrement(ref holders);

    public void DecrementAndCleanup()
    {
        if (Interlocked.Decrement(ref holders) == 0)
            cleanupHandler(this);
    }

    /// <summary>To call when the object is done with.</summary>
    [Conditional("INTERNAL")]
    public void ValidateRefCounts()
    {
        if (refCount > 0)
            Log.Error($"Destructor called for {this}, but it still has outstanding references you need to fix this.");
        else if (refCount < 0)
            Log.Warning($"Destructor called for {this}, but it has a negative reference count.");
    }
}
