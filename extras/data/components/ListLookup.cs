namespace zyv.core.data;

/// <summary>What a list view asks a composition for, wherever the items come from.</summary>
public abstract class ListLookup<T> : VersionedDataComponent
{
    public IList<T> List => list();

    public override string ToString() => $"[{GetType().Name}: List={typeof(T).Name}\n{string.Join('\n', List)}]";

    protected abstract IList<T> list();
}
