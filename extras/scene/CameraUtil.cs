using Stage;

namespace zyv.core.camera;

/// <summary>What fits into a camera's view, and where.</summary>
public static class CameraUtil
{
    /// <summary>The nearest centre at which the item lies inside. Where it is too large, it is centred.</summary>
    public static Vector2 PositionWithinScreenRect(ScreenRect screenRect, Vector2 itemScreenSize, Vector2 screenPoint) => new(
        positionWithinBounds(screenPoint.X, itemScreenSize.X, screenRect.XMin, screenRect.XMax),
        positionWithinBounds(screenPoint.Y, itemScreenSize.Y, screenRect.YMin, screenRect.YMax));

    /// <summary>Depth doesn't count: a point behind the camera can be inside.</summary>
    public static bool IsInViewport(this Camera cam, Vector3 pos, Rect? viewport = null) =>
        (viewport ?? new Rect(0, 0, 1, 1)).Contains(cam.WorldToViewportPoint(pos).XY);

    /// <summary>Width and height of the view at that distance, in world units.</summary>
    public static Vector2 CameraSizeAtDepth(this Camera camera, float z)
    {
        var height = 2 * (camera.IsOrthographic ? camera.OrthographicSize : MathF.Tan(Angle.ToRadians(camera.FieldOfView / 2)) * z);
        return new Vector2(height * camera.Aspect, height);
    }

    /// <summary>What speaks against laying out the screen below this transform. Any transform will do, so always none.</summary>
    public static string? ValidateScreenTransform(Transform transform, Camera camera) => null;

    internal static float positionWithinBounds(float position, float size, float min, float max) => max > min && max - min > size
        ? MathF.Min(max - size * 0.5f, MathF.Max(min + size * 0.5f, position))
        : (min + max) * 0.5f;
}
