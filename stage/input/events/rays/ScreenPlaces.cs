using Stage.UI;

namespace Stage.Events;

/// <summary>Where an object is on the screen, be it a part of the interface or of the world.</summary>
internal static class ScreenPlaces
{
    /// <summary>Round its rectangle; of anything else the mere point at which its collider or it itself is seen.</summary>
    public static Rect AreaOf(SceneObject target)
    {
        if (target.transform is RectangleTransform rectangle)
            return rectangle.ScreenArea;

        var point = target.GetBelow<BoxCollider>()?.Bounds.Centre ?? target.transform.Position;
        var camera = target.GetAbove<Canvas>() is { } canvas ? canvas.Viewer : CameraFor(target);
        return new Rect((camera?.WorldToScreenPoint(point) ?? point).XY, Vector2.Zero);
    }

    /// <summary>Its middle, or else the point nearest to that at which nothing covers its collider, if there is one.</summary>
    public static Vector2 TouchablePointOf(SceneObject target)
    {
        var middle = AreaOf(target).Centre;
        if (target.transform is RectangleTransform || target.GetBelow<BoxCollider>() is not { } box)
            return middle;

        var camera = CameraFor(target) ?? throw new InvalidOperationException($"Nobody can point at {target}: no camera sees its layer.");
        float[] shares = [0, -0.15f, 0.15f, -0.3f, 0.3f, -0.45f, 0.45f];
        var points =
            from x in shares
            from y in shares
            let inBox = box.Centre + new Vector3(x * box.Size.X, y * box.Size.Y, 0)
            orderby x * x + y * y
            select camera.WorldToScreenPoint(box.transform.PointToWorld(inBox)).XY;
        return points.FirstOrDefault(point => RayCasters.Topmost(point).Target?.transform.IsAtOrBelow(target.transform) == true, middle);
    }

    private static Camera? CameraFor(SceneObject target) =>
        Camera.Main is { } main && main.SeesLayer(target.Layer)
            ? main
            : Scenes.FindAll<Camera>().Find(camera => camera.enabled && camera.SeesLayer(target.Layer));
}
