namespace Vesk.mathLib;

public static class MathFuncs
{
    /// <summary>A rectangle round the position. Odd sides lose one.</summary>
    public static Polygon GetRect(ZyvVector2 position, AngleRadians turn, int length, int width)
    {
        var (halfWidth, halfLength) = (width / 2, length / 2);
        ZyvVector2[] corners =
            [new(halfWidth, halfLength), new(-halfWidth, halfLength), new(-halfWidth, -halfLength), new(halfWidth, -halfLength)];
        return new(corners.Select(corner => position + corner.Rotate(turn)));
    }

    /// <summary>Nothing blocks the view yet.</summary>
    public static bool InSightOf(ZyvVector2 from, ZyvVector2 to, int fromSize, int toSize) => true;
}
