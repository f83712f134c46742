namespace Stage;

// Between the world and the screen. Screen points are pixels from the lower left corner, viewport points go from 0 to 1
// across the camera's own part of it; the third number is the distance before the camera, along its forward axis.
public sealed partial class Camera
{
    /// <summary>Nearer than this a point has no place in the view any more.</summary>
    private const float SmallestDistance = 0.000001f;

    /// <summary>Its part of the screen in pixels.</summary>
    public Rect PixelRect
    {
        get
        {
            var screen = Host.Current.ScreenSize;
            return new Rect(Viewport.Corner * screen, Viewport.Size * screen);
        }
    }

    /// <summary>The width of the view divided by its height.</summary>
    public float Aspect
    {
        get
        {
            var size = PixelRect.Size;
            return size.Y > 0 ? size.X / size.Y : 1;
        }
    }

    /// <summary>
    /// Takes points of the world to screen pixels, for painting: divide the result's x and y by its fourth number, which
    /// is positive for all that lies before the camera. The third number goes from 0 (near) to 1 (far).
    /// </summary>
    public Matrix WorldToScreen
    {
        get
        {
            var pixels = PixelRect;
            var half = pixels.Size * 0.5f;
            var toPixels = Matrix.Translation(new Vector3(pixels.Centre)) * Matrix.Scaling(new Vector3(half, 1));
            return toPixels * Projection * WorldToView;
        }
    }

    private Matrix Projection => IsOrthographic
        ? Matrix.Orthographic(2 * OrthographicSize * Aspect, 2 * OrthographicSize, Near, Far)
        : Matrix.Perspective(FieldOfView, Aspect, Near, Far);

    /// <summary>The scale of its object doesn't count: a camera under a shrunken parent sees the same.</summary>
    private Matrix WorldToView => Matrix.Rotation(transform.Rotation.Inverse) * Matrix.Translation(-transform.Position);

    public Vector3 WorldToScreenPoint(Vector3 worldPoint)
    {
        var point = WorldToViewportPoint(worldPoint);
        var pixels = PixelRect;
        return new Vector3(pixels.Corner + point.XY * pixels.Size, point.Z);
    }

    public Vector3 WorldToViewportPoint(Vector3 worldPoint)
    {
        var point = transform.DirectionToLocal(worldPoint - transform.Position);
        return new Vector3(point.XY / HalfViewAt(point.Z) * 0.5f + new Vector2(0.5f, 0.5f), point.Z);
    }

    public Vector3 ScreenToWorldPoint(Vector3 screenPoint) =>
        ViewportToWorldPoint(new Vector3(ScreenToViewport(screenPoint.XY), screenPoint.Z));

    public Vector3 ViewportToWorldPoint(Vector3 viewportPoint)
    {
        var acrossView = (viewportPoint.XY - new Vector2(0.5f, 0.5f)) * 2;
        var point = new Vector3(acrossView * HalfViewAt(viewportPoint.Z), viewportPoint.Z);
        return transform.Position + transform.DirectionToWorld(point);
    }

    /// <summary>The ray into the world under a point of the screen; it starts where the view does, at <see cref="Near"/>.</summary>
    public Ray ScreenToRay(Vector2 screenPoint) => ViewportToRay(ScreenToViewport(screenPoint));

    /// <inheritdoc cref="ScreenToRay"/>
    public Ray ViewportToRay(Vector2 viewportPoint)
    {
        var start = ViewportToWorldPoint(new Vector3(viewportPoint, Near));
        return new Ray(start, IsOrthographic ? transform.Forward : start - transform.Position);
    }

    private Vector2 ScreenToViewport(Vector2 screenPoint)
    {
        var pixels = PixelRect;
        return (screenPoint - pixels.Corner) / pixels.Size;
    }

    /// <summary>From the middle of the view to its right and upper edge, in world units. Negative behind the camera.</summary>
    private Vector2 HalfViewAt(float distance)
    {
        if (IsOrthographic)
            return new Vector2(Aspect, 1) * OrthographicSize;

        var solid = MathF.Abs(distance) < SmallestDistance ? SmallestDistance : distance;
        return new Vector2(Aspect, 1) * (solid * MathF.Tan(Angle.ToRadians(FieldOfView / 2)));
    }
}
