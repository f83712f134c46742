using Stage;
using zyv.core.util.instantiation;

namespace zyv.core.pooling;

/// <summary>Reuses the copies of one template. Free ones wait, inactive, below a parent, and end with it.</summary>
public sealed class PrefabPool<T> where T : Component
{
    private readonly Pool<T> pool;
    private readonly Transform? parent;
    private readonly Action<T>? initialize;

    /// <summary>Otherwise a new copy keeps the template's local pose.</summary>
    public bool zeroOutNewInstance = true;

    /// <summary>Whether a requested copy stays where it waited, or takes its local pose along to its new parent.</summary>
    public bool worldPositionStays;

    /// <inheritdoc cref="PrefabPool{T}(Action{T}, T, Transform, int, int)"/>
    public PrefabPool(T prefab, Transform? parent, int max, int preloaded) : this(null, prefab, parent, max, preloaded) { }

    /// <param name="init">Run once on every new copy.</param>
    /// <param name="prefab">The template.</param>
    /// <param name="parent">Where free copies wait.</param>
    /// <param name="max">How many free copies are kept; negative for all.</param>
    /// <param name="preloaded">How many are made now.</param>
    public PrefabPool(Action<T>? init, T prefab, Transform? parent, int max, int preloaded)
    {
        initialize = init;
        Prefab = prefab;
        this.parent = parent;
        pool = new Pool<T>(Make, Reset, max >= 0 ? (uint)max : null, Destroy, (uint)Math.Max(preloaded, 0));
    }

    public T Prefab { get; }

    /// <summary>An active copy below <paramref name="transform"/>; with none, below the pool's own parent.</summary>
    public T Request(Transform? transform)
    {
        var instance = pool.Get();
        while (instance.IsDestroyed)
            instance = pool.Get();

        instance.transform.SetParent(transform ?? parent, worldPositionStays);
        instance.gameObject.IsActive = true;
        return instance;
    }

    public void Release(T instance) => pool.Release(instance);

    /// <summary>Destroys the free copies.</summary>
    public void EmptyPool() => pool.Empty(Destroy);

    public string GetStatistics() => $"{Prefab.Name} {pool.GetStatistics()}";

    private static void Destroy(T instance) => instance.OrNone()?.gameObject.Destroy();

    private T Make()
    {
        var instance = InstantiateUtil.Instantiate(Prefab, parent, zeroOutNewInstance);
        initialize?.Invoke(instance);
        instance.gameObject.IsActive = false;
        instance.transform.SetParent(parent);
        return instance;
    }

    private void Reset(T instance)
    {
        if (instance.IsDestroyed)
            return;

        instance.gameObject.IsActive = false;

        // While a scene ends, the parent may go before the last copies come back.
        if (parent is { IsDestroyed: true })
            return;
        instance.transform.ParentToAndZeroPosition(parent);
        instance.transform.Rotation = Quaternion.Identity;
    }
}
