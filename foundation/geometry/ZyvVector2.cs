using Vesk.json;

namespace Vesk.mathLib;

/// <summary>A place or a way in the plane, in whole numbers, which wrap round.</summary>
public readonly record struct ZyvVector2(
    [property: JsonName("X")] int X,
    [property: JsonName("Y")] int Y)
{
    public static ZyvVector2 operator +(ZyvVector2 a, ZyvVector2 b) => new(a.X + b.X, a.Y + b.Y);
    public static ZyvVector2 operator -(ZyvVector2 a) => new(-a.X, -a.Y);
    public static ZyvVector2 operator -(ZyvVector2 a, ZyvVector2 b) => new(a.X - b.X, a.Y - b.Y);
    public static ZyvVector2 operator *(ZyvVector2 a, int scalar) => new(a.X * scalar, a.Y * scalar);
    public static ZyvVector2Floating operator *(ZyvVector2 a, double scalar) => new(a.X * scalar, a.Y * scalar);

    public int DotProduct(ZyvVector2 other) => X * other.X + Y * other.Y;
    public double DotProduct(ZyvVector2Floating other) => X * other.X + Y * other.Y;

    /// <summary>Positive when the other way lies counterclockwise of this one, by less than half a turn.</summary>
    public int CrossProduct(ZyvVector2 other) => X * other.Y - Y * other.X;
    public double CrossProduct(ZyvVector2Floating other) => X * other.Y - Y * other.X;

    public double MagnitudeSquared() => (double)X * X + (double)Y * Y;
    public double Magnitude() => Math.Sqrt(MagnitudeSquared());
    public double DistanceTo(ZyvVector2Floating point) => (point - this).Magnitude();

    /// <summary>From −π to π, unlike that of <see cref="ZyvVector2Floating"/>.</summary>
    public AngleRadians Angle() => new(Math.Atan2(Y, X));

    public ZyvVector2Floating Rotate(AngleRadians a) => ((ZyvVector2Floating)this).Rotate(a);
    public ZyvVector2 CounterClockwisePerpendicular() => new(-Y, X);

    public override int GetHashCode() => (X * 397) ^ Y;
    public override string ToString() => FormattableString.Invariant($"ZyvVector2 X: {X}, Y: {Y}");
}
