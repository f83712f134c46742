namespace Stage;

/// <summary>
/// What scenes are made of, by name and type: templates, sprites, texts, sounds, tables. Each is made when first asked for,
/// and then shared.
/// </summary>
public static class Assets
{
    /// <summary>
    /// Makes an asset known to this host. A template is a scene object that rests for ever and is only copied:
    /// <c>Assets.Register("Cards/Card", () => new SceneObject("Card") { new CardView() }, "Phone")</c>.
    /// </summary>
    /// <param name="name">What others ask for.</param>
    /// <param name="make">Called when the asset is first needed, and again if it was freed meanwhile.</param>
    /// <param name="tags">To choose by, without making the asset.</param>
    public static void Register<T>(string name, Func<T> make, params string[] tags) where T : LiveObject =>
        World.Current.Assets.Add(new AssetEntry(name, typeof(T), tags, make));

    /// <summary>Where to look for what isn't registered, such as the pictures of a folder.</summary>
    public static void AddSource(IAssetSource source) => World.Current.Assets.Sources.Add(source);

    /// <summary>All that are registered, in the order in which they were.</summary>
    public static IReadOnlyList<IAssetEntry> Registered => World.Current.Assets.Entries;

    /// <summary>
    /// The asset of that name and type, or none. Asked for a component, or an interface of one, it gives the one on the
    /// template of that name.
    /// </summary>
    public static T? Load<T>(string name) where T : class => World.Current.Assets.Load<T>(name);

    /// <summary>Like <see cref="Load"/>, for what must be there: a wrong name fails here, and not where the asset is missed.</summary>
    public static T Require<T>(string name) where T : class => Load<T>(name) ?? throw new KeyNotFoundException(
        $"There is no {typeof(T).Name} \"{name}\" among the assets. Check its name and type, or register it with Assets.Register.");

    /// <summary>Like <see cref="Load"/>, without holding up the frame, where files must be read.</summary>
    public static AssetLoad<T> LoadInBackground<T>(string name) where T : class => new(name, World.Current.Assets.LoadInBackground<T>(name));

    /// <summary>Frees one asset, used or not. The next time it is asked for, it is made anew.</summary>
    public static void Unload(LiveObject asset) => World.Current.Assets.Unload(asset);

    /// <summary>Frees what nobody uses any more.</summary>
    public static Operation FreeUnused() => World.Current.Assets.FreeUnused();
}
