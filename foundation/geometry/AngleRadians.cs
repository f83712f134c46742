namespace Vesk.mathLib;

/// <summary>
/// An angle as it was given, so that a full turn differs from none. Whatever is calculated with it comes out from 0 to 2π.
/// </summary>
public readonly record struct AngleRadians
{
    public const double RadiansMod = 2 * Math.PI;

    private readonly double _radians;

    public AngleRadians(double radians) => _radians = radians;

    public static implicit operator double(AngleRadians angle) => angle._radians;

    /// <summary>Halves go to the even neighbour.</summary>
    /// <exception cref="OverflowException">The angle is no number, or too large.</exception>
    public static explicit operator AngleDegrees(AngleRadians angle) =>
        new(checked((int)Math.Round(angle._radians * 180 / Math.PI)));

    public static AngleRadians operator +(AngleRadians a, AngleRadians b) => new(PositiveAngleModulo(a._radians + b._radians));
    public static AngleRadians operator -(AngleRadians a, AngleRadians b) => new(PositiveAngleModulo(a._radians - b._radians));
    public static AngleRadians operator *(AngleRadians angle, double scalar) => new(PositiveAngleModulo(angle._radians * scalar));
    public static AngleRadians operator /(AngleRadians angle, double scalar) => angle * (1 / scalar);

    /// <summary>The same heading, from 0 to below 2π.</summary>
    public static double PositiveAngleModulo(double r) => (r % RadiansMod + RadiansMod) % RadiansMod;

    public AngleRadians Min(AngleRadians other) => _radians < other._radians ? this : other;
    public AngleRadians Max(AngleRadians other) => other._radians < _radians ? this : other;

    public override string ToString() => FormattableString.Invariant($"{_radians} rad");
}
