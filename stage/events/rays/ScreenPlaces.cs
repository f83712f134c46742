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

    private static Camera? CameraFor(SceneObject target) =>
        Camera.Main is { } main && main.SeesLayer(target.Layer)
            ? main
            : Scenes.FindAll<Camera>().Find(camera => camera.enabled && camera.SeesLayer(target.Layer));
}
