/*
 * Turns directions into numbers to multiply with; the forms for two and three axes apply the
 * single one to each axis.
 */
using Stage;

namespace zyv.core.direction;

/// <summary>Directions as factors: 1, -1 or 0 for each axis.</summary>
public static class DirectionUtil
{
    /// <summary>
    /// Fixed gives 0, and so does a value outside the enum.
    /// </summary>
    public static float ToScaler(this Direction direction) => direction switch
    {
        Direction.Positive => 1,
        Direction.Negative => -1,
        _ => 0,
    };

    public static Vector2 ToScaler(this Direction2 direction) => new(direction.X.ToScaler(), direction.Y.ToScaler());

    public static Vector3 ToScaler(this Direction3 direction) => new(direction.X.ToScaler(), direction.Y.ToScaler(), direction.Z.ToScaler());
}
