using Stage;

namespace marro;

/// <summary>Lets code find groups of a template's parts by name.</summary>
public class NamedGroupHelper<T> : Component, IOnCreated
{
    private readonly LocalDataManager<string, NamedGroup<T>> namedGroups = new();

    public NamedGroup<T>? GetGroup(string key) => namedGroups.Get(key);

    void IOnCreated.OnCreated() => namedGroups.Ingest(initializeData());

    protected virtual IEnumerable<NamedGroup<T>> initializeData() => [];
}
