/*
 * Draws wire boxes, circles, planes and screen rectangles as line gizmos. Every box overload ends
 * in the private one that takes a matrix; circles and the square of a plane share DrawPolygon,
 * which turns one corner round an axis. All draw in the current Gizmos.Colour, and a call that is
 * given a colour leaves it set for whatever is drawn next.
 */
using Stage;

namespace zyv.core;

/// <summary>Shapes made of <see cref="Gizmos"/> lines. Those without a colour take the current one.</summary>
public static class GizmosUtil
{
    public const int DEFAULT_CIRCLE_RESOLUTION = 32;

    /// <summary>
    /// The order matters: each run of four goes round one face, and entries i and i + 4 differ only
    /// in X, so they share an edge.
    /// </summary>
    private static readonly Vector3[] UnitCube =
        [new(1, 1, 1), new(1, 1, -1), new(1, -1, -1), new(1, -1, 1), new(-1, 1, 1), new(-1, 1, -1), new(-1, -1, -1), new(-1, -1, 1)];

    public static void DrawWireCube(IZYVElement element) => DrawWireCube(element, Colour.White);

    public static void DrawWireCube(IZYVElement element, Colour color) => DrawWireCube(element.transform, element.Size, color);

    public static void DrawWireCube(Transform transform, Vector3 size, Colour color) => DrawWireCube(transform, size, Vector3.Zero, color);

    public static void DrawWireCube(Transform transform, Vector3 size, Vector3 offset, Colour color) =>
        DrawWireCube(transform.LocalToWorld, size, offset, color);

    public static void DrawWireCube(GlobalTransform transform, Vector3 size, Vector3 offset, Colour color) =>
        DrawWireCube(transform.Matrix, size, offset, color);

    /// <summary>Only about a coordinate axis does the circle lie round its centre. The first point counts twice in the resolution.</summary>
    public static void DrawWireCircle(Vector3 center, Vector3 axis, float radius, int resolution = DEFAULT_CIRCLE_RESOLUTION)
    {
        // Shifting the components turns (0, 0, 1) into (1, 0, 0), at right angles to it. A
        // resolution of 32 gives 31 corners.
        var (x, y, z) = axis.Normalized;
        DrawPolygon(center, axis, new Vector3(z, x, y) * radius, corners: Math.Max(resolution, 3) - 1);
    }

    /// <summary>A square round the position, and the normal.</summary>
    public static void DrawPlane(Plane plane, Vector3 position, float size)
    {
        var normal = plane.Normal;
        // Forward crossed with a parallel normal would be zero and leave no direction, hence Up
        // there.
        var across = Vector3.Cross(normal, normal == Vector3.Forward || normal == Vector3.Back ? Vector3.Up : Vector3.Forward);
        // Size reaches from the centre to a corner, so a side measures size times the root of 2.
        DrawPolygon(position, normal, across.Normalized * size, corners: 4);
        Gizmos.Line(position, position + normal);
    }

    public static void DrawScreenRect(Camera camera, ScreenRect screenRect, Colour? color = null)
    {
        var (left, right, bottom, top) = (screenRect.Left, screenRect.Right, screenRect.Bottom, screenRect.Top);
        Gizmos.Colour = color ?? Gizmos.Colour;
        Gizmos.Outline(At(right, top), At(right, bottom), At(left, bottom), At(left, top));

        // The depth puts the outline on the camera's near plane.
        Vector3 At(float x, float y) => camera.ScreenToWorldPoint(new Vector3(x, y, camera.Near));
    }

    private static void DrawWireCube(Matrix toWorld, Vector3 size, Vector3 offset, Colour color)
    {
        // The offset is added before the matrix, so it turns and scales with the box. Corners lie
        // at ±1, hence half the size.
        var corners = Array.ConvertAll(UnitCube, corner => toWorld.TransformPoint(offset + size * 0.5f * corner));
        Gizmos.Colour = color;
        Gizmos.Outline(corners.AsSpan(0, 4));
        Gizmos.Outline(corners.AsSpan(4, 4));
        for (var i = 0; i < 4; i++)
            Gizmos.Line(corners[i], corners[i + 4]);
    }

    private static void DrawPolygon(Vector3 centre, Vector3 axis, Vector3 toFirstCorner, int corners) =>
        Gizmos.Outline([.. Enumerable.Range(0, corners).Select(i => centre + Quaternion.AroundAxis(axis, 360f * i / corners) * toFirstCorner)]);
}
