/*
 * Works in screen coordinates and turns the result into a world position only at the end.
 * GetPosition projects the tooltip's bounds, tries the preferred side of the source's visible
 * rectangle, changes to the other side on overflow, and then confines the tooltip to the borders.
 * It throws if the borders have no camera or the source has no bounds.
 */
using Stage;
using zyv.core.camera;
using static zyv.core.layout.screen.RectAlignmentAnchor;
using Current = zyv.core.ui.zelu.tooltips;

namespace zyv.core.ui.tooltips;

/// <summary>Stands a tooltip beside its source: on the preferred side if there is room, else on the other, and always within the borders.</summary>
/// <param name="borders">Tooltips stand as far from its camera as it does.</param>
/// <param name="parent">A tooltip's bounds are given in its space.</param>
public sealed class DefaultTooltipPositioner(MonoScreenBorders borders, Transform parent)
{
    public enum HorizontalBehaviour { PreferRight, PreferLeft }

    public enum VerticalBehaviour { Center, AlignTopEdges, AlignBottomEdges }

    public float PaddingInches { get; set; }

    public HorizontalBehaviour Horizontal { get; set; }

    public VerticalBehaviour Vertical { get; set; }

    private (Anchor Right, Anchor Left) Sides => Vertical switch
    {
        VerticalBehaviour.AlignTopEdges => (Anchor.RightAlignTopEdges, Anchor.LeftAlignTopEdges),
        VerticalBehaviour.AlignBottomEdges => (Anchor.RightAlignBottomEdges, Anchor.LeftAlignBottomEdges),
        _ => (Anchor.RightCenter, Anchor.LeftCenter),
    };

    /// <summary>In the world.</summary>
    public Vector3 GetPosition(Current.ITooltipSource source, Bounds tooltipBounds)
    {
        var camera = borders.Camera ?? throw new InvalidOperationException($"The borders \"{borders.Name}\" have no camera, or have not started yet.");
        var sourceRect = RayUtil.GetLargestVisibleScreenRect(
            source.Bounds ?? throw new ArgumentException($"\"{source.gameObject.Name}\" needs a {nameof(MonoBounds)} for its tooltip to stand beside.", nameof(source)));
        var (room, depth) = (borders.Rect, Vector3.Distance(borders.transform.Position, camera.transform.Position));

        var (min, max) = (OnScreen(tooltipBounds.Min), OnScreen(tooltipBounds.Max));
        // Projected corners can swap order, so the larger of both differences gives the absolute
        // size: corners (300, 50) and (100, 90) make (200, 40).
        var size = Vector2.Max(max - min, min - max);
        // Leads from the projected origin of the parent's space to the tooltip's centre. CentreAt
        // adds it to test and confine by centre, and the return takes it off again.
        var toCentre = (min + max) / 2 - OnScreen(Vector3.Zero);

        var (preferred, fallback) = Horizontal == HorizontalBehaviour.PreferRight ? Sides : (Sides.Left, Sides.Right);
        var centre = CentreAt(preferred);
        // Only the width decides: with a right border of 1920, a tooltip 200 wide centred at 1850
        // would reach 1950 and changes sides. The fallback isn't tested again, since the confining
        // below applies to either side.
        if (centre.X + size.X / 2 > room.Right || centre.X - size.X / 2 < room.Left)
            centre = CentreAt(fallback);
        return camera.ScreenToWorldPoint(new Vector3(CameraUtil.PositionWithinScreenRect(room, size, centre) - toCentre, depth));

        Vector2 OnScreen(Vector3 point) => camera.WorldToScreenPoint(parent.PointToWorld(point)).XY;

        Vector2 CentreAt(Anchor anchor) =>
            camera.WorldToScreenPoint(PositionRelative(sourceRect, tooltipBounds, parent, anchor, PaddingInches, camera, depth)).XY + toCentre;
    }
}
