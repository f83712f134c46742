namespace Stage;

/// <summary>
/// The outline of a sheet on the screen, with its nearness to the camera at every point of it.
/// </summary>
internal sealed class SheetOnScreen
{
    // A sheet that reaches behind the camera is cut off just before it.
    private const float SmallestW = 0.0001f;
    private const float SmallestOverlap = 0.25f;

    private readonly List<Vector2> corners = new(5);
    private double acrossX;
    private double acrossY;
    private double atOrigin;

    public required ISheet Sheet { get; init; }
    public required Matrix ToScreen { get; init; }

    /// <summary>The rectangle round it, in screen pixels.</summary>
    public Rect Bounds { get; private set; }

    /// <summary>None when nothing of it lies before the camera.</summary>
    public static SheetOnScreen? Of(ISheet sheet, Rect area, in Matrix toScreen, bool isOrthographic)
    {
        var found = new SheetOnScreen { Sheet = sheet, ToScreen = toScreen };
        Span<Vector4> points =
        [
            toScreen * new Vector4(area.Left, area.Bottom, 0, 1),
            toScreen * new Vector4(area.Right, area.Bottom, 0, 1),
            toScreen * new Vector4(area.Right, area.Top, 0, 1),
            toScreen * new Vector4(area.Left, area.Top, 0, 1),
        ];
        found.AddCorners(points);
        if (found.corners.Count < 3)
            return null;
        found.FindBounds();
        found.FindNearness(toScreen, area, isOrthographic);
        return found;
    }

    /// <summary>Larger is nearer. Along one line of sight any two sheets can be compared.</summary>
    public double NearnessAt(Vector2 point) => acrossX * point.X + acrossY * point.Y + atOrigin;

    /// <summary>Finds a point that both cover, well inside what they share.</summary>
    public bool TryFindShared(SheetOnScreen other, List<Vector2> shape, List<Vector2> spare, out Vector2 point)
    {
        point = default;
        if (!Bounds.Overlaps(other.Bounds))
            return false;

        shape.Clear();
        shape.AddRange(corners);
        var turn = Math.Sign(AreaOf(other.corners));
        for (var index = 0; index < other.corners.Count && shape.Count > 2; index++)
        {
            CutOff(shape, spare, other.corners[index], other.corners[(index + 1) % other.corners.Count], turn);
            (shape, spare) = (spare, shape);
        }
        if (shape.Count < 3 || Math.Abs(AreaOf(shape)) < SmallestOverlap)
            return false;

        foreach (var corner in shape)
            point += corner;
        point /= shape.Count;
        return true;
    }

    private void AddCorners(ReadOnlySpan<Vector4> points)
    {
        for (var index = 0; index < points.Length; index++)
        {
            var (from, to) = (points[index], points[(index + 1) % points.Length]);
            if (from.W >= SmallestW)
                corners.Add(new Vector2(from.X, from.Y) / from.W);
            if (from.W >= SmallestW != to.W >= SmallestW)
            {
                var cut = from + (to - from) * ((SmallestW - from.W) / (to.W - from.W));
                corners.Add(new Vector2(cut.X, cut.Y) / SmallestW);
            }
        }
    }

    private void FindBounds()
    {
        var (low, high) = (corners[0], corners[0]);
        foreach (var corner in corners)
            (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        Bounds = Rect.FromEdges(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>On a flat sheet, one divided by the distance changes evenly over the screen; without perspective the distance itself does.</summary>
    private void FindNearness(in Matrix toScreen, Rect area, bool isOrthographic)
    {
        // Three points of the sheet's plane; a part behind the camera serves as well as the seen one.
        var (a, b, c) = (Sample(toScreen, area.Corner), Sample(toScreen, new(area.Right, area.Bottom)), Sample(toScreen, new(area.Left, area.Top)));
        var (bx, by, bn) = (b.X - a.X, b.Y - a.Y, b.Nearness - a.Nearness);
        var (cx, cy, cn) = (c.X - a.X, c.Y - a.Y, c.Nearness - a.Nearness);
        var turn = bx * cy - by * cx;
        if (Math.Abs(turn) > 1e-9)
        {
            acrossX = (bn * cy - by * cn) / turn;
            acrossY = (bx * cn - bn * cx) / turn;
        }
        atOrigin = a.Nearness - acrossX * a.X - acrossY * a.Y;

        (double X, double Y, double Nearness) Sample(in Matrix matrix, Vector2 place)
        {
            var point = matrix * new Vector4(place.X, place.Y, 0, 1);
            var w = Math.Abs(point.W) < 1e-6f ? 1e-6 : point.W;
            return (point.X / w, point.Y / w, isOrthographic ? -point.Z : 1 / w);
        }
    }

    private static void CutOff(List<Vector2> shape, List<Vector2> kept, Vector2 from, Vector2 to, int turn)
    {
        kept.Clear();
        for (var index = 0; index < shape.Count; index++)
        {
            var (corner, next) = (shape[index], shape[(index + 1) % shape.Count]);
            var (side, nextSide) = (Side(corner), Side(next));
            if (side >= 0)
                kept.Add(corner);
            if (side >= 0 != nextSide >= 0)
                kept.Add(corner + (next - corner) * (side / (side - nextSide)));
        }

        float Side(Vector2 point) => turn * ((to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X));
    }

    private static float AreaOf(List<Vector2> shape)
    {
        var twice = 0f;
        for (var index = 0; index < shape.Count; index++)
        {
            var (corner, next) = (shape[index] - shape[0], shape[(index + 1) % shape.Count] - shape[0]);
            twice += corner.X * next.Y - corner.Y * next.X;
        }
        return twice / 2;
    }
}
