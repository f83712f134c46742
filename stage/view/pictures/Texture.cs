namespace Stage;

/// <summary>
/// What a <see cref="Sprite"/> shows a part of: pixels, or a vector drawing that stays crisp at every size. Made by
/// <see cref="IPictureLoader"/>; only the painter knows what is inside.
/// </summary>
public abstract class Texture(string name, float width, float height) : Asset
{
    public override string Name { get; set; } = name;

    /// <summary>In pixels, or in the units of its artist when it is a vector drawing.</summary>
    public float Width => width;

    public float Height => height;

    /// <param name="scale">Of the picture's own size.</param>
    public abstract byte[] ToPng(float scale = 1);

    public override string ToString() => $"{Name} ({width:0.#} x {height:0.#})";
}
