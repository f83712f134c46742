using Stage;
using Stage.UI;
using zyv.core.camera;

namespace zyv.core.ui;

/// <summary>
/// Between pixels of the screen and units of a canvas, whose origin is its middle. The two ways undo each other only for
/// a canvas that covers the whole screen.
/// </summary>
public static class ZELUUtil
{
    /// <summary>The nearest centre at which the element lies inside. Where it is too large, it is centred.</summary>
    public static Vector2 PositionRectWithinRect(ScreenRect elementRect, ScreenRect boundaryRect) =>
        CameraUtil.PositionWithinScreenRect(boundaryRect, elementRect.Size, elementRect.Center);

    /// <inheritdoc cref="PositionRectWithinRect(ScreenRect, ScreenRect)"/>
    public static Vector2 PositionRectWithinRect(Rect elementRect, Rect boundaryRect) =>
        PositionRectWithinRect((ScreenRect)elementRect, (ScreenRect)boundaryRect);

    /// <summary>How far it sticks out on each axis: negative to the left and below. Move it back by as much.</summary>
    /// <param name="overExtendFailsSilently">For one that can't fit: give what centres it, instead of failing.</param>
    public static Vector2 GetScreenRectOutOfBoundsDimensions(ScreenRect smallerRect, ScreenRect boundaryRect, bool overExtendFailsSilently)
    {
        var offCentre = smallerRect.Center - boundaryRect.Center;
        return new Vector2(
            StickingOut("Width", smallerRect.Width, boundaryRect.Width, smallerRect.XMin - boundaryRect.XMin, smallerRect.XMax - boundaryRect.XMax, offCentre.X),
            StickingOut("Height", smallerRect.Height, boundaryRect.Height, smallerRect.YMin - boundaryRect.YMin, smallerRect.YMax - boundaryRect.YMax, offCentre.Y));

        float StickingOut(string axis, float size, float room, float atLowEdge, float atHighEdge, float atCentre)
        {
            if (size <= room)
                return atLowEdge < 0 ? atLowEdge : MathF.Max(atHighEdge, 0);
            return overExtendFailsSilently ? atCentre : throw new Exception(FormattableString.Invariant(
                $"smallerRect is not smaller than boundaryRect! smallerRect.{axis}: {size}; boundaryRect.{axis}: {room}"));
        }
    }

    public static Vector2 CanvasVectorToScreenVector(Vector2 canvasVector, Canvas canvas) => canvasVector * (canvas.PixelRect.Size / SizeOf(canvas));

    public static ScreenRect CanvasRectToScreenRect(Rect canvasRect, Canvas canvas) => (ScreenRect)new Rect(
        CanvasVectorToScreenVector(canvasRect.Corner + SizeOf(canvas) * 0.5f, canvas),
        CanvasVectorToScreenVector(canvasRect.Size, canvas));

    public static Vector2 ScreenPointToCanvasPoint(Vector2 screenPoint, Canvas canvas) =>
        SizeOf(canvas) * (screenPoint / Host.Current.ScreenSize - 0.5f.ToV2());

    public static Rect ScreenRectToCanvasRect(ScreenRect screenRect, Canvas canvas) =>
        Rect.Around(ScreenPointToCanvasPoint(screenRect.Center, canvas), screenRect.Size / Host.Current.ScreenSize * SizeOf(canvas));

    /// <summary>The part of the canvas that lies over what is seen of the box.</summary>
    public static Rect GetCanvasRect(MonoBounds? bounds, Canvas canvas) => bounds.IsLive()
        ? ScreenRectToCanvasRect(RayUtil.GetLargestVisibleScreenRect(bounds), canvas)
        : throw new NullReferenceException("MonoBounds cannot be null.");

    /// <summary>For a box that lies in the canvas's plane.</summary>
    public static Rect GetBoundsAsCanvasRect(Bounds bounds, GlobalTransform boundsContainer, Canvas canvas)
    {
        var min = canvas.transform.PointToLocal(boundsContainer.TransformPoint(bounds.Min));
        var max = canvas.transform.PointToLocal(boundsContainer.TransformPoint(bounds.Max));
        return new Rect(min.XY, (max - min).XY);
    }

    /// <inheritdoc cref="GetBoundsAsCanvasRect(Bounds, GlobalTransform, Canvas)"/>
    public static Rect GetBoundsAsCanvasRect(Bounds bounds, Transform boundsContainer, Canvas canvas) =>
        GetBoundsAsCanvasRect(bounds, new GlobalTransform(boundsContainer), canvas);

    /// <summary>What a box would cover at that scale, if all were moved from the middle of the canvas to that point of the screen.</summary>
    public static ScreenRect GetScreenRectForCanvasBoundsAtRootScreenPosition(
        Vector2 rootScreenPosition, Bounds targetBounds, Transform boundsContainerTransform, Canvas canvas, float targetScale) =>
        GetScreenRectForCanvasBoundsAtRootScreenPosition(rootScreenPosition, targetBounds, new GlobalTransform(boundsContainerTransform), canvas, targetScale);

    /// <inheritdoc cref="GetScreenRectForCanvasBoundsAtRootScreenPosition(Vector2, Bounds, Transform, Canvas, float)"/>
    public static ScreenRect GetScreenRectForCanvasBoundsAtRootScreenPosition(
        Vector2 rootScreenPosition, Bounds targetBounds, GlobalTransform boundsContainerTransform, Canvas canvas, float targetScale)
    {
        var atRest = GetBoundsAsCanvasRect(targetBounds with { Size = targetBounds.Size * targetScale }, boundsContainerTransform, canvas);
        return CanvasRectToScreenRect(atRest.MovedBy(ScreenPointToCanvasPoint(rootScreenPosition, canvas)), canvas);
    }

    private static Vector2 SizeOf(Canvas canvas) => canvas.Root.Rectangle.Size;
}
