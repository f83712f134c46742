namespace Stage;

/// <summary>Sprites that belong together, each under its own name. They are not gone through before the first is asked for.</summary>
public sealed class Atlas(string name, IEnumerable<Sprite> sprites) : Asset
{
    public override string Name { get; set; } = name;

    public IReadOnlyCollection<Sprite> Sprites => ByName.Values;

    private Dictionary<string, Sprite> ByName => field ??= sprites.ToDictionary(sprite => sprite.Name);

    /// <summary>The sprite of that name, or none.</summary>
    public Sprite? Find(string spriteName) => ByName.GetValueOrDefault(spriteName);
}
