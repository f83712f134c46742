namespace Stage;

/// <summary>A colour as pictures and files store it: four bytes, in the order red, green, blue, alpha.</summary>
public readonly record struct ByteColour(byte R, byte G, byte B, byte A = 255)
{
    public static implicit operator Colour(ByteColour colour) =>
        new(colour.R / 255f, colour.G / 255f, colour.B / 255f, colour.A / 255f);

    public override string ToString() => $"#{R:X2}{G:X2}{B:X2}{A:X2}";
}
