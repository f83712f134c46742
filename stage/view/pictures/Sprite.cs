namespace Stage;

/// <summary>
/// A picture as scenes use it: an area of a texture, where it is held (<see cref="Pivot"/>), how large it is in the
/// world, and which rim keeps its size when a panel is stretched.
/// </summary>
public sealed class Sprite(Texture texture, Rect area) : Asset
{
    public Sprite(Texture texture) : this(texture, new Rect(0, 0, texture.Width, texture.Height))
    {
    }

    public override string Name { get; set; } = texture.Name;

    public Texture Texture => texture;

    /// <summary>In the texture's units, measured from its bottom left corner.</summary>
    public Rect Area => area;

    /// <summary>(0, 0) is the bottom left corner, (1, 1) the top right one.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>A sprite with a border is painted in nine pieces, whose corners are never stretched.</summary>
    public Border Border { get; init; }

    /// <summary>The area it covers in the world, around its pivot.</summary>
    public Rect LocalArea
    {
        get
        {
            var size = area.Size / PixelsPerUnit;
            return new Rect(-(Pivot * size), size);
        }
    }
}
