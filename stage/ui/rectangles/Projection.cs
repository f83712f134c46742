namespace Stage.UI;

/// <summary>Takes the plane z = 0 of a space to the screen and back, perspective included.</summary>
internal static class Projection
{
    private const float SmallestW = 0.0001f;

    private static readonly Rect Everywhere = Rect.Around(Vector2.Zero, new Vector2(1e7f, 1e7f));

    public static Vector2 ToScreen(Vector2 point, in Matrix toScreen)
    {
        var seen = toScreen * new Vector4(point.X, point.Y, 0, 1);
        return new Vector2(seen.X, seen.Y) / Math.Max(seen.W, SmallestW);
    }

    public static Rect BoundsOf(Rect area, in Matrix toScreen)
    {
        var (low, high) = (new Vector2(float.MaxValue, float.MaxValue), new Vector2(float.MinValue, float.MinValue));
        for (var corner = 0; corner < 4; corner++)
        {
            var seen = toScreen * new Vector4(corner < 2 ? area.Left : area.Right, corner % 2 == 0 ? area.Bottom : area.Top, 0, 1);
            // What reaches behind the camera can cover any part of the screen.
            if (seen.W < SmallestW)
                return Everywhere;
            var point = new Vector2(seen.X, seen.Y) / seen.W;
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        }
        return new Rect(low, high - low);
    }

    public static bool TryFromScreen(Vector2 screenPoint, in Matrix toScreen, out Vector2 point)
    {
        // The point (x, y) lies under the screen point where x * right + y * up + origin comes to nothing.
        var (right, up, origin) = (toScreen.Column(0), toScreen.Column(1), toScreen.Column(3));
        var (a, b, c) = (Relative(right), Relative(up), Relative(origin));
        var turn = a.X * b.Y - a.Y * b.X;
        point = turn == 0 ? default : new Vector2(b.X * c.Y - b.Y * c.X, a.Y * c.X - a.X * c.Y) / turn;
        return turn != 0 && point.X * right.W + point.Y * up.W + origin.W > 0;

        Vector2 Relative(Vector4 column) => new Vector2(column.X, column.Y) - screenPoint * column.W;
    }
}
