namespace Stage;

/// <summary>A lamp that rigs switch with their cameras. The painter knows no light: every picture brings its own.</summary>
public sealed class Light : Component
{
    [Authored]
    public Colour Colour { get; set; } = Colour.White;

    [Authored]
    public float Intensity { get; set; } = 1;
}
