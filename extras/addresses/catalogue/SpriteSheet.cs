using Stage;

namespace zyv.core.loader.addresses;

/// <summary>
/// Sprites in their order, for drawings that go by number as well as by name. Unlike an <see cref="Atlas"/>, it has an answer
/// for every name.
/// </summary>
public sealed class SpriteSheet(string name, IReadOnlyList<Sprite> sprites) : Asset
{
    public override string Name { get; set; } = name;

    /// <summary>The sprite of that name, or else the first. None only if the sheet is empty.</summary>
    public Sprite? FindOrFirst(string? spriteName) => sprites.FirstOrDefault(sprite => sprite.Name == spriteName) ?? sprites.FirstOrDefault();
}
