namespace Stage.UI;

// Between its own space and the pixels of the screen, by way of its canvas and that canvas's camera.
public sealed partial class RectangleTransform
{
    /// <summary>The upright rectangle round it on the screen.</summary>
    public Rect ScreenArea => Projection.BoundsOf(area, Canvas.ToScreenFrom(this));

    public Vector2 LocalToScreen(Vector2 localPoint) => Projection.ToScreen(localPoint, Canvas.ToScreenFrom(this));

    /// <summary>The point of its plane that lies under a point of the screen, inside its rectangle or not.</summary>
    /// <returns>False when it is seen edge-on, or has a scale of 0.</returns>
    public bool TryScreenToLocal(Vector2 screenPoint, out Vector2 localPoint) =>
        Projection.TryFromScreen(screenPoint, Canvas.ToScreenFrom(this), out localPoint);

    public bool ContainsScreenPoint(Vector2 screenPoint) => TryScreenToLocal(screenPoint, out var point) && area.Contains(point);
}
