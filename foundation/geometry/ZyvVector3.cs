using Vesk.json;

namespace Vesk.mathLib;

/// <summary>A place or a way in space, in whole numbers, which wrap round.</summary>
public readonly record struct ZyvVector3(
    [property: JsonName("X")] int X,
    [property: JsonName("Y")] int Y,
    [property: JsonName("Z")] int Z)
{
    public int DotProduct(ZyvVector3 other) => X * other.X + Y * other.Y + Z * other.Z;

    public ZyvVector3 CrossProduct(ZyvVector3 other) =>
        new(Y * other.Z - Z * other.Y, Z * other.X - X * other.Z, X * other.Y - Y * other.X);
}
