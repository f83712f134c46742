using marro;
using Stage;
using tricks.vesk.enums;

namespace tricks.match;

/// <summary>An authored catalogue of templates. Of two entries with one key, the later counts.</summary>
public class ViewCollection<K, V> where K : notnull where V : ViewData<K>
{
    [Authored]
    public List<V> views = [];

    private readonly LocalDataManager<K, V> viewsMap = new();

    /// <summary>Before the first look-up.</summary>
    public void Ingest()
    {
        viewsMap.Ingest(views);
        foreach (var view in views)
            view.Init();
    }

    public V? Get(K key) => viewsMap.Get(key);
}

/// <summary>The catalogue by the card game's kinds of unit.</summary>
public sealed class UnitViewCollection : ViewCollection<UnitTypes, UnitViewData>;
