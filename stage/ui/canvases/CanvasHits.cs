/*
 * Collects the graphics of one canvas that a screen point hits, taking the tree in reverse of
 * CanvasPainting: children before their parent, the last child and component first. The public
 * Find settles once which groups and masks above the canvas matter. The private one then goes
 * down, carries the matrix to the screen along and looks only at each child's own group and mask.
 */
namespace Stage.UI;

/// <summary>Walks a canvas's tree against the order of painting, so that what is seen on top is hit first.</summary>
internal static class CanvasHits
{
    public static void Find(Canvas canvas, Vector2 screenPoint, List<Graphic> results)
    {
        if (!CanvasGroup.LetsRaysThrough(canvas.transform) && IsWithinMasksAbove(canvas, screenPoint))
            Find(canvas.transform, Canvas.ToScreenFrom(canvas.transform), screenPoint, results);
    }

    private static bool IsWithinMasksAbove(Canvas canvas, Vector2 screenPoint)
    {
        var layer = canvas.Layer.transform;
        // A canvas that is its own layer skips the loop, so masks above it don't count.
        for (var place = canvas.transform; place != layer;)
        {
            place = place.Parent!;
            if (IsMaskedOut(place, Canvas.ToScreenFrom(place), screenPoint))
                return false;
        }
        return true;
    }

    private static void Find(Transform place, in Matrix toScreen, Vector2 screenPoint, List<Graphic> results)
    {
        // A mask cuts off only what is below its object; graphics beside it are still tested, as
        // painting draws them before it pushes the mask.
        if (place.ChildList.Count > 0 && !IsMaskedOut(place, toScreen, screenPoint))
        {
            for (var i = place.ChildList.Count - 1; i >= 0; i--)
            {
                var child = place.ChildList[i];
                if (CanvasPainting.Includes(child) && CanvasGroup.On(child) is not { BlocksRays: false })
                    Find(child, toScreen * child.LocalToParent, screenPoint, results);
            }
        }

        var components = place.gameObject.ComponentList;
        for (var i = components.Count - 1; i > 0; i--)
        {
            if (components[i] is Graphic { enabled: true, BlocksRays: true } graphic
                && Projection.TryFromScreen(screenPoint, toScreen, out var point) && graphic.IsHitAt(point))
                results.Add(graphic);
        }
    }

    private static bool IsMaskedOut(Transform place, in Matrix toScreen, Vector2 screenPoint) =>
        place.Get<Mask>() is { enabled: true } mask
        && !(Projection.TryFromScreen(screenPoint, toScreen, out var point) && mask.Window.Contains(point));
}
