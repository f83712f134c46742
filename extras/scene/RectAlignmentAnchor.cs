using Stage;
using zyv.core.camera;
using zyv.core.util;

namespace zyv.core.layout.screen;

/// <summary>Places something beside a rectangle of the screen, as a tooltip stands beside its source.</summary>
public static class RectAlignmentAnchor
{
    /// <summary>The side, then the edges that line up. Callers compute with the numbers.</summary>
    public enum Anchor
    {
        TopCenter,
        TopAlignRightEdges,
        RightAlignTopEdges,
        RightCenter,
        RightAlignBottomEdges,
        BottomAlignRightEdges,
        BottomCenter,
        BottomAlignLeftEdges,
        LeftAlignBottomEdges,
        LeftCenter,
        LeftAlignTopEdges,
        TopAlignLeftEdges,
        TopLeftCorner,
        TopRightCorner,
        BottomLeftCorner,
        BottomRightCorner,
        Middle,
    }

    /// <summary>From the source to the side on which the element stands.</summary>
    public static Vector2 GetPrimaryAlignVector(Anchor anchor) => PlacementOf(anchor).Side;

    /// <summary>To the edge that both have in common along that side; zero for centred.</summary>
    public static Vector2 GetSecondaryAlignVector(Anchor anchor) => PlacementOf(anchor).Edge;

    public static Vector2 GetPrimaryAlignPivot(Anchor anchor) => PlacementOf(anchor).SidePivot;

    public static Vector2 GetSecondaryAlignPivot(Anchor anchor) => PlacementOf(anchor).EdgePivot;

    /// <summary>The place in the world at which an element's box stands beside the source, <paramref name="zDepth"/> before the camera.</summary>
    /// <param name="element">In the space of <paramref name="parent"/>, of which only scale and rotation matter.</param>
    public static Vector3 PositionRelative(
        ScreenRect source, Bounds element, Transform parent, Anchor anchor, float paddingInches, Camera camera, float zDepth)
    {
        var (side, edge, _, _) = PlacementOf(anchor);
        var pixelsPerUnit = Host.Current.ScreenSize.Y / camera.CameraSizeAtDepth(zDepth).Y;
        var size = InPixels(element.Size);
        var gap = (ScreenResolution.DPI * paddingInches).ToV2();

        var centre = source.Center + ((source.Size + size) * 0.5f + gap) * side + (source.Size - size) * 0.5f * edge;
        return camera.ScreenToWorldPoint(new Vector3(centre - InPixels(element.Centre), zDepth));

        Vector2 InPixels(Vector3 span) => parent.LocalToWorld.TransformVector(span.withZ(0)).XY * pixelsPerUnit;
    }

    private static Placement PlacementOf(Anchor anchor) => anchor switch
    {
        Anchor.TopCenter => new(new(0, 1), new(0, 0), new(0, 0), new(0.5f, 0)),
        Anchor.TopAlignRightEdges => new(new(0, 1), new(1, 0), new(0, 0), new(1, 0)),
        Anchor.RightAlignTopEdges => new(new(1, 0), new(0, 1), new(0, 0), new(0, 1)),
        Anchor.RightCenter => new(new(1, 0), new(0, 0), new(0, 0), new(0, 0.5f)),
        Anchor.RightAlignBottomEdges => new(new(1, 0), new(0, -1), new(0, 0), new(0, 0)),
        Anchor.BottomAlignRightEdges => new(new(0, -1), new(1, 0), new(0, 1), new(1, 0)),
        Anchor.BottomCenter => new(new(0, -1), new(0, 0), new(0, 1), new(0.5f, 0)),
        Anchor.BottomAlignLeftEdges => new(new(0, -1), new(-1, 0), new(0, 1), new(0, 0)),
        Anchor.LeftAlignBottomEdges => new(new(-1, 0), new(0, -1), new(1, 0), new(0, 0)),
        Anchor.LeftCenter => new(new(-1, 0), new(0, 0), new(1, 0), new(0, 0.5f)),
        Anchor.LeftAlignTopEdges => new(new(-1, 0), new(0, 1), new(1, 0), new(0, 1)),
        Anchor.TopAlignLeftEdges => new(new(0, 1), new(-1, 0), new(0, 0), new(0, 0)),
        Anchor.TopLeftCorner => new(new(0, 1), new(-1, 0), new(1, 0), new(0, 0)),
        Anchor.TopRightCorner => new(new(0, 1), new(1, 0), new(-1, 0), new(1, 0)),
        Anchor.BottomLeftCorner => new(new(0, -1), new(-1, 0), new(1, 0), new(0, 1)),
        Anchor.BottomRightCorner => new(new(0, -1), new(1, 0), new(0, 0), new(0, 1)),
        Anchor.Middle => new(new(0, 0), new(0, 0), new(0.5f, 0.5f), new(0, 0)),
        _ => throw new ArgumentException($"Unexpected value: {(int)anchor}"),
    };

    private readonly record struct Placement(Vector2 Side, Vector2 Edge, Vector2 SidePivot, Vector2 EdgePivot);
}
