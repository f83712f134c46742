namespace zyv.core.data;

/// <summary>The items of a list view. Changes made through <see cref="ListLookup{T}.List"/> count as well.</summary>
public class ListData<T>(IEnumerable<T>? items = null) : ListLookup<T>
{
    private readonly VersionedList<T> versionedList = new(items);

    public override ulong Version => base.Version + versionedList.Version;

    public void SetData(IEnumerable<T>? items) => versionedList.Set(items);

    public override DataComponent Clone() => new ListData<T>(versionedList);

    protected override IList<T> list() => versionedList;
}
