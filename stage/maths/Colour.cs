using System.Globalization;

namespace Stage;

/// <summary>
/// A colour as four numbers, nominally 0 to 1, in which fades and blends stay exact.
/// <c>==</c> forgives rounding, <see cref="Equals(Colour)"/> doesn't.
/// </summary>
public readonly struct Colour(float r, float g, float b, float a = 1) : IEquatable<Colour>
{
    public static Colour White => new(1, 1, 1);
    public static Colour Black => new(0, 0, 0);
    public static Colour Grey => new(0.5f, 0.5f, 0.5f);
    public static Colour Red => new(1, 0, 0);
    public static Colour Green => new(0, 1, 0);
    public static Colour Blue => new(0, 0, 1);
    public static Colour Yellow => new(1, 1, 0);
    public static Colour Cyan => new(0, 1, 1);
    public static Colour Magenta => new(1, 0, 1);
    public static Colour Transparent => default;

    public float R { get; init; } = r;
    public float G { get; init; } = g;
    public float B { get; init; } = b;
    public float A { get; init; } = a;

    /// <inheritdoc cref="Scalar.Lerp"/>
    public static Colour Lerp(Colour start, Colour end, float t) => LerpFree(start, end, Scalar.Clamp01(t));

    /// <inheritdoc cref="Scalar.LerpFree"/>
    public static Colour LerpFree(Colour start, Colour end, float t)
    {
        var (r, g, b, a) = Vector4.LerpFree(start.AsVector, end.AsVector, t);
        return new Colour(r, g, b, a);
    }

    /// <summary>Channel by channel: tints one colour with another.</summary>
    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>The nearest colour in bytes; what lies outside 0 to 1 is cut off.</summary>
    public static explicit operator ByteColour(Colour colour) =>
        new(ToByte(colour.R), ToByte(colour.G), ToByte(colour.B), ToByte(colour.A));

    private static byte ToByte(float channel) => (byte)MathF.Round(Scalar.Clamp01(channel) * 255);

    public static bool operator ==(Colour a, Colour b) => a.AsVector == b.AsVector;
    public static bool operator !=(Colour a, Colour b) => !(a == b);

    public bool Equals(Colour other) => AsVector.Equals(other.AsVector);
    public override bool Equals(object? other) => other is Colour colour && Equals(colour);
    public override int GetHashCode() => AsVector.GetHashCode();

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"rgba({R:0.###}, {G:0.###}, {B:0.###}, {A:0.###})");

    private Vector4 AsVector => new(R, G, B, A);
}
