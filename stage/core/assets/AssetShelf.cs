/*
 * Finds assets by name and type, first among its entries and then in its sources, and turns what a
 * source finds into an entry so that later requests share it. Find asks the matching AssetEntry
 * for its object, which may make it on the spot. Entries stay listed for good: unloading and
 * freeing only drop their hold on the object, and the next request revives or remakes it.
 */
namespace Stage;

/// <summary>The assets of one host.</summary>
internal sealed class AssetShelf
{
    private readonly List<AssetEntry> entries = [];
    private readonly Dictionary<string, List<AssetEntry>> byName = [];

    public IReadOnlyList<IAssetEntry> Entries => entries;

    public List<IAssetSource> Sources { get; } = [];

    public void Add(AssetEntry entry)
    {
        if (!byName.TryGetValue(entry.Name, out var namesakes))
            byName.Add(entry.Name, namesakes = []);
        // Only the exact type clashes: a Sprite and a TextAsset may share a name, and Find takes
        // the first that fits.
        if (namesakes.Any(other => other.Type == entry.Type))
            throw new ArgumentException($"There are two assets of type {entry.Type.Name} named \"{entry.Name}\".");
        namesakes.Add(entry);
        entries.Add(entry);
    }

    public T? Load<T>(string name) where T : class =>
        Find<T>(name) ?? (LoadFromSources(name, typeof(T)) is { } found ? Keep<T>(name, found) : null);

    public async Task<T?> LoadInBackground<T>(string name) where T : class =>
        Find<T>(name) ?? (await BackgroundWork.Start(() => LoadFromSources(name, typeof(T))) is { } found ? Keep<T>(name, found) : null);

    /// <summary>Among the registered ones and those that were loaded before.</summary>
    public T? Find<T>(string name) where T : class
    {
        if (!byName.TryGetValue(name, out var namesakes))
            return null;
        foreach (var entry in namesakes)
        {
            if (typeof(T).IsAssignableFrom(entry.Type))
                return entry.Get() as T;
            // A template also answers for a component on it, so asking for IBundledPanel makes the
            // template and searches that.
            if (entry.Type == typeof(SceneObject) && MayBeComponent(typeof(T)) && ((SceneObject?)entry.Get())?.Get<T>() is { } component)
                return component;
        }
        return null;
    }

    private Asset? LoadFromSources(string name, Type type)
    {
        // Interfaces end here too, so sources are never asked for them.
        if (!typeof(Asset).IsAssignableFrom(type))
            return null;
        foreach (var source in Sources)
        {
            if (source.Load(name, type) is { } asset)
                return asset;
        }
        return null;
    }

    /// <summary>Remembers what a source found. If somebody else loaded the same meanwhile, that one counts.</summary>
    private T Keep<T>(string name, Asset found) where T : class
    {
        if (Find<T>(name) is { } earlier)
            return earlier;

        // The first time it is at hand; after that it comes from its source again.
        var atHand = found;
        // The exchange empties atHand on first use; otherwise this closure would keep the asset
        // alive and the entry's weak reference could never lapse.
        Add(new AssetEntry(name, found.GetType(), [], () => Interlocked.Exchange(ref atHand, null) ?? LoadFromSources(name, typeof(T))));
        return Find<T>(name)!;
    }

    public void Unload(LiveObject asset)
    {
        foreach (var entry in entries)
        {
            if (entry.Holds(asset))
                entry.LetGo();
        }
        // The entry's weak reference may still lead here, but a destroyed asset isn't live, so Get
        // makes a new one.
        asset.DestroyNow();
    }

    public Operation FreeUnused()
    {
        foreach (var entry in entries)
            entry.LetGo();
        return new BackgroundWork(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false));
    }

    private static bool MayBeComponent(Type type) => type.IsInterface || typeof(Component).IsAssignableFrom(type);
}
