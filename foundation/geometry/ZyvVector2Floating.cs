namespace Vesk.mathLib;

/// <summary>A place or a way in the plane.</summary>
public readonly record struct ZyvVector2Floating(double X, double Y)
{
    public static ZyvVector2Floating operator +(ZyvVector2Floating a, ZyvVector2Floating b) => new(a.X + b.X, a.Y + b.Y);
    public static ZyvVector2Floating operator -(ZyvVector2Floating a) => new(-a.X, -a.Y);
    public static ZyvVector2Floating operator -(ZyvVector2Floating a, ZyvVector2Floating b) => new(a.X - b.X, a.Y - b.Y);
    public static ZyvVector2Floating operator *(ZyvVector2Floating a, double scalar) => new(a.X * scalar, a.Y * scalar);
    public static ZyvVector2Floating operator /(ZyvVector2Floating a, double scalar) => new(a.X / scalar, a.Y / scalar);

    public static implicit operator ZyvVector2Floating(ZyvVector2 vector) => new(vector.X, vector.Y);

    /// <summary>Halves go to the even neighbour.</summary>
    /// <exception cref="OverflowException">A component is no number, or too large.</exception>
    public static explicit operator ZyvVector2(ZyvVector2Floating vector) =>
        checked(new((int)Math.Round(vector.X), (int)Math.Round(vector.Y)));

    public double DotProduct(ZyvVector2Floating other) => X * other.X + Y * other.Y;

    /// <summary>Positive when the other way lies counterclockwise of this one, by less than half a turn.</summary>
    public double CrossProduct(ZyvVector2Floating other) => X * other.Y - Y * other.X;

    public double MagnitudeSquared() => X * X + Y * Y;
    public double Magnitude() => Math.Sqrt(MagnitudeSquared());
    public double DistanceTo(ZyvVector2Floating point) => (point - this).Magnitude();

    /// <summary>From 0 to 2π, unlike that of <see cref="ZyvVector2"/>.</summary>
    public AngleRadians Angle() => new(AngleRadians.PositiveAngleModulo(Math.Atan2(Y, X)));

    public ZyvVector2Floating Rotate(double radians)
    {
        var (sin, cos) = Math.SinCos(radians);
        return new(X * cos - Y * sin, X * sin + Y * cos);
    }

    public ZyvVector2Floating CounterClockwisePerpendicular() => new(-Y, X);

    public override int GetHashCode() => (X.GetHashCode() * 397) ^ Y.GetHashCode();
    public override string ToString() => FormattableString.Invariant($"ZyvVector2Floating X: {X}, Y: {Y}");
}
