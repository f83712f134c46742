/*
 * Places previews on a canvas and tells what they would cover there. PointAt turns a screen point
 * into a world position for the content's own transform, and AreaOf works out a rectangle from a
 * box without moving anything. The simple content measures its template and the renderer content
 * its data, while the aggregate moves its root and leaves the rest to its base class.
 */
using Stage;
using Stage.UI;

namespace zyv.core.ui.wyl.canvasspace;

/// <summary>A content on a canvas that covers the screen.</summary>
public interface IWylCanvasContent : IWylContent
{
    Canvas ContentCanvas { get; }
}

/// <inheritdoc cref="WylContentSimpleBase"/>
public class WylCanvasContentSimple : WylContentSimpleBase, IWylCanvasContent
{
    [Authored]
    public Canvas contentCanvas = null!;

    public virtual Canvas ContentCanvas => contentCanvas;

    public virtual RectangleTransform RectTransform => (RectangleTransform)transform;

    public override void SetRootScreenPosition(Vector2 screenPoint)
    {
        var point = contentCanvas.PointAt(screenPoint);
        if (transform.Position == point)
            return;
        transform.Position = point;
        dirtyUpdate();
    }

    public override ScreenRect GetScreenAreaOccupiedAtRootPosition(Vector2 screenPoint) =>
        contentCanvas.AreaOf(getTargetPrefabBounds(), targetScale, targetInstanceParent, transform, screenPoint);
}

/// <inheritdoc cref="WylContentRendererBase"/>
public abstract class WylCanvasContentRendererBase : WylContentRendererBase, IWylCanvasContent
{
    [Authored]
    public Canvas contentCanvas = null!;

    [Authored]
    public RectangleTransform targetParent = null!;

    public virtual Canvas ContentCanvas => contentCanvas;

    public virtual RectangleTransform RectTransform => (RectangleTransform)transform;

    /// <summary>Of what it shows beside the card, if anything.</summary>
    protected virtual IReadOnlyList<ScreenRect>? getAllAdditionalScreenRectsForRootScreenPosition(Vector2 screenPoint) => null;

    protected override void setRootScreenPosition(Vector2 screenPoint)
    {
        transform.Position = contentCanvas.PointAt(screenPoint);
        // The card is drawn where the root now stands. Once this is set, targetParent no longer
        // gives the position, only the rest of the pose.
        targetWorldPosition = transform.Position;
    }

    protected override ScreenRect getScreenAreaOccupiedAtRootPosition(Vector2 screenPoint)
    {
        // Starts from the card, measured with targetParent's offset from the root, and grows to
        // take in each further rectangle. MeasureTarget throws while there is no data.
        var area = contentCanvas.AreaOf(MeasureTarget(), targetScale, targetParent, transform, screenPoint);
        foreach (var other in getAllAdditionalScreenRectsForRootScreenPosition(screenPoint) ?? [])
            area.Encapsulate(other);
        return area;
    }

    protected override Transform getRenderConfigReferenceTransform() => targetParent;
}

/// <inheritdoc cref="BaseWylContentAggregated"/>
public class WylCanvasContentAggregated : BaseWylContentAggregated, IWylCanvasContent
{
    /// <summary>Without one, the nearest above it.</summary>
    [Authored]
    public Canvas? contentCanvas;

    /// <summary>
    /// Looked up when there is no live canvas, and then stored. It throws if no ancestor has one.
    /// </summary>
    public virtual Canvas ContentCanvas => contentCanvas = contentCanvas.OrNone() ?? transform.GetComponentOnAncestorOrThrow<Canvas>();

    public virtual RectangleTransform RectTransform => (RectangleTransform)transform;

    protected override void setRootScreenPosition(Vector2 screenPoint) => transform.Position = ContentCanvas.PointAt(screenPoint);
}

file static class CanvasSpace
{
    /// <summary>In the world, since the parts of an aggregate hang from one that has moved already.</summary>
    public static Vector3 PointAt(this Canvas canvas, Vector2 screenPoint) =>
        canvas.transform.PointToWorld(new Vector3(ZELUUtil.ScreenPointToCanvasPoint(screenPoint, canvas)));

    /// <summary>Of a box in <paramref name="holder"/>, if that went along with <paramref name="root"/> to that point.</summary>
    public static ScreenRect AreaOf(this Canvas canvas, Bounds box, float scale, Transform holder, Transform root, Vector2 screenPoint)
    {
        // Only the offset of the holder from the root counts, so the answer doesn't depend on
        // where the root stands now. With the canvas at (960, 540), the root at (200, 100) and the
        // holder at (230, 120), the position is (990, 560): the canvas's own, moved by 30 and 20.
        var withRootInTheMiddle = new GlobalTransform(holder) { position = canvas.transform.Position + holder.Position - root.Position };
        return ZELUUtil.GetScreenRectForCanvasBoundsAtRootScreenPosition(screenPoint, box, withRootInTheMiddle, canvas, scale);
    }
}
