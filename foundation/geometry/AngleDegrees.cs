namespace Vesk.mathLib;

/// <summary>An angle in whole degrees as it was given, so that a full turn differs from none.</summary>
public readonly record struct AngleDegrees
{
    private readonly int _degrees;

    public AngleDegrees(int degrees) => _degrees = degrees;

    public static explicit operator int(AngleDegrees angle) => angle._degrees;
    public static implicit operator AngleRadians(AngleDegrees angle) => new(angle._degrees * Math.PI / 180);

    /// <summary>From 0 to 359, unless the sum lies more than two turns below nothing.</summary>
    public static AngleDegrees operator +(AngleDegrees a, AngleDegrees b) => new((a._degrees + b._degrees + 720) % 360);

    /// <inheritdoc cref="op_Addition"/>
    public static AngleDegrees operator -(AngleDegrees a, AngleDegrees b) => new((a._degrees - b._degrees + 720) % 360);

    public override string ToString() => FormattableString.Invariant($"{_degrees}°");
}
