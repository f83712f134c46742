using Stage.UI;

namespace Stage.Events;

/// <summary>Beside a canvas: lets pointers touch its graphics, and those of canvases below it that have no ray caster of their own.</summary>
public sealed class CanvasRayCaster : RayCaster
{
    private static readonly List<Canvas> Canvases = [];
    private static readonly List<Graphic> Graphics = [];

    public override void Cast(Vector2 screenPoint, List<PointerHit> hits)
    {
        Scenes.FindAll(Canvases);
        foreach (var canvas in Canvases)
        {
            if (canvas.gameObject == gameObject || (canvas.OverridesSorting && Serves(canvas)))
                Cast(canvas, screenPoint, hits);
        }
        Canvases.Clear();
    }

    private bool Serves(Component part) => part.GetAbove<CanvasRayCaster>() == this;

    private void Cast(Canvas canvas, Vector2 screenPoint, List<PointerHit> hits)
    {
        canvas.FindGraphicsAt(screenPoint, Graphics);
        if (Graphics.Count == 0)
            return;

        var (layer, camera, distance) = (canvas.Layer, canvas.Viewer, canvas.DistanceAt(screenPoint));
        var point = camera?.ScreenToRay(screenPoint).PointAt(distance) ?? new Vector3(screenPoint);
        foreach (var graphic in Graphics)
        {
            // An object with several graphics is listed once.
            if (Serves(graphic) && (hits.Count == 0 || hits[^1].Target != graphic.gameObject))
                hits.Add(new PointerHit(graphic.gameObject, camera, point, distance, layer.SortingOrder) { Sheet = layer });
        }
        Graphics.Clear();
    }
}
