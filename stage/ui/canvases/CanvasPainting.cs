/*
 * Paints one canvas from the top of its tree down, each object's graphics before its children, so
 * that later ones cover earlier ones. The matrix to the screen and the visible rectangle are
 * handed down, and the rectangle shrinks at each mask. What an object pushes on the painter stays
 * open for its children, and PopTo then brings the painter back to the depth it had before.
 */
namespace Stage.UI;

/// <summary>Walks a canvas's tree for the painter, and leaves out what lies off the screen or outside its masks.</summary>
internal static class CanvasPainting
{
    /// <summary>
    /// The walk starts with the product of all alphas above, but each child below adds only its
    /// own, since its parent's group is still open: 0.5 within 0.5 shows at a quarter.
    /// </summary>
    public static void Paint(Canvas canvas, Painter painter, in Matrix toScreen, Rect visible) =>
        Paint(canvas.transform, painter, toScreen, visible, CanvasGroup.AlphaAt(canvas.transform));

    /// <summary>Whether an object below a canvas belongs to that canvas's picture.</summary>
    public static bool Includes(Transform child) =>
        child.gameObject.IsActive && child.Get<Canvas>() is null or { enabled: true, OverridesSorting: false };

    private static void Paint(Transform place, Painter painter, in Matrix toScreen, Rect visible, float alpha)
    {
        if (alpha <= 0)
            return;

        place.MarkShown();
        var depth = painter.Depth;
        if (alpha < 1)
            painter.PushGroup(alpha);
        PaintGraphics(place, painter, toScreen, visible);

        if (place.Get<Mask>() is { enabled: true } mask)
        {
            // Narrowed only after the object's own graphics are painted, and by value, so siblings
            // keep the wider rectangle. With no width left, the children are skipped.
            visible = visible.Intersection(Projection.BoundsOf(mask.Window, toScreen));
            painter.Transform = toScreen;
            mask.Push(painter);
        }
        for (var i = 0; i < place.ChildList.Count && visible.Width > 0; i++)
        {
            var child = place.ChildList[i];
            if (Includes(child))
                Paint(child, painter, toScreen * child.LocalToParent, visible, CanvasGroup.On(child)?.Alpha ?? 1);
        }
        PopTo(depth, painter);
    }

    private static void PaintGraphics(Transform place, Painter painter, in Matrix toScreen, Rect visible)
    {
        var components = place.gameObject.ComponentList;
        for (var i = 1; i < components.Count; i++)
        {
            if (components[i] is not Graphic { enabled: true, Colour.A: > 0 } graphic)
                continue;

            // Noted for each graphic, so that whatever one has pushed before it threw is popped
            // before the next is painted.
            var depth = painter.Depth;
            try
            {
                if (!Projection.BoundsOf(graphic.PaintedArea, toScreen).Overlaps(visible))
                    continue;
                painter.Transform = toScreen;
                graphic.Paint(painter);
            }
            catch (Exception exception)
            {
                // A graphic that fails loses its own picture only.
                Log.Exception(exception, graphic);
            }
            PopTo(depth, painter);
        }
    }

    private static void PopTo(int depth, Painter painter)
    {
        while (painter.Depth > depth)
            painter.Pop();
    }
}
