namespace zyv.core.pooling;

/// <summary>
/// Keeps what was released for the next who needs one, the last released first. It checks nothing: release each item exactly once.
/// </summary>
public sealed class Pool<T>
{
    private readonly Stack<T> pool;
    private readonly Func<T> constructor;
    private readonly Action<T>? resetMethod;
    private readonly Action<T>? overflowMethod;
    private readonly uint? maxPoolSize;
    private int spawnedItems;

    /// <param name="constructor">Makes an item when none is free.</param>
    /// <param name="resetMethod">Run on every released item.</param>
    /// <param name="maxPoolSize">How many free items are kept; none for all.</param>
    /// <param name="overflowMethod">Receives a released item that there is no room for.</param>
    /// <param name="preloadCount">How many are made now.</param>
    public Pool(Func<T> constructor, Action<T>? resetMethod = null, uint? maxPoolSize = null, Action<T>? overflowMethod = null, uint preloadCount = 0)
    {
        ArgumentNullException.ThrowIfNull(constructor);
        if (preloadCount > maxPoolSize)
            throw new ArgumentOutOfRangeException(nameof(preloadCount), "Greater than maxPoolSize!");

        this.constructor = constructor;
        this.resetMethod = resetMethod;
        this.maxPoolSize = maxPoolSize;
        this.overflowMethod = overflowMethod;
        pool = new Stack<T>((int)preloadCount);
        while (pool.Count < preloadCount)
            pool.Push(constructor());
    }

    public T Get()
    {
        var item = pool.TryPop(out var free) ? free : constructor();
        spawnedItems++;
        return item;
    }

    public void Release(T item)
    {
        resetMethod?.Invoke(item);
        if (pool.Count >= maxPoolSize)
            overflowMethod?.Invoke(item);
        else
            pool.Push(item);
        spawnedItems--;
    }

    /// <summary>Gives up the free items; those that are handed out may still come back.</summary>
    public void Empty(Action<T>? itemHandler = null)
    {
        while (pool.TryPop(out var item))
            itemHandler?.Invoke(item);
    }

    public string GetStatistics() => $"spawned:{spawnedItems}, unspawned:{pool.Count}";
}
