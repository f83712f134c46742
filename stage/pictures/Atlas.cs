namespace Stage;

/// <summary>Sprites that belong together, each under its own name.</summary>
public sealed class Atlas(string name, IEnumerable<Sprite> sprites) : Asset
{
    private readonly Dictionary<string, Sprite> byName = sprites.ToDictionary(sprite => sprite.Name);

    public override string Name { get; set; } = name;

    public IReadOnlyCollection<Sprite> Sprites => byName.Values;

    /// <summary>The sprite of that name, or none.</summary>
    public Sprite? Find(string spriteName) => byName.GetValueOrDefault(spriteName);
}
