namespace Stage;

/// <summary>What is known of an asset without making it.</summary>
public interface IAssetEntry
{
    string Name { get; }

    /// <summary><see cref="SceneObject"/> for a template.</summary>
    Type Type { get; }

    IReadOnlyList<string> Tags { get; }
}

/// <summary>
/// One asset, made or not. While it is unused only a weak reference leads to it: it may vanish, but as long as anybody still
/// has it, everybody gets the same one.
/// </summary>
internal sealed class AssetEntry(string name, Type type, IReadOnlyList<string> tags, Func<LiveObject?> make) : IAssetEntry
{
    private readonly WeakReference<LiveObject> anybodys = new(null!);
    private LiveObject? kept;
    private bool isBeingMade;

    public string Name => name;

    public Type Type => type;

    public IReadOnlyList<string> Tags => tags;

    public LiveObject? Get()
    {
        if (kept.IsLive())
            return kept;
        kept = anybodys.TryGetTarget(out var still) && still.IsLive() ? still : Make();
        anybodys.SetTarget(kept!);
        return kept;
    }

    public bool Holds(LiveObject asset) => kept == asset || (anybodys.TryGetTarget(out var still) && still == asset);

    public void LetGo() => kept = null;

    private LiveObject? Make()
    {
        if (isBeingMade)
            throw new InvalidOperationException($"\"{name}\" needs itself to be made.");
        isBeingMade = true;
        try
        {
            var made = make();
            if (made is SceneObject template)
                LoadingHook.Run(template);
            return made;
        }
        finally
        {
            isBeingMade = false;
        }
    }
}
