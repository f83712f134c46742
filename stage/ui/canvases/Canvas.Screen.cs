namespace Stage.UI;

// Where a root canvas lies, on the screen and in the world.
public sealed partial class Canvas
{
    private float fittedScale;

    /// <summary>The smallest size of letters in its own units, as it was last fitted to the screen.</summary>
    internal float SmallestLetters { get; private set; }

    /// <summary>From the space of anything on a canvas to the pixels of the screen. Without a canvas, the world counts as the screen.</summary>
    internal static Matrix ToScreenFrom(Transform place) =>
        place.GetAbove<Canvas>()?.Root is { } root ? root.RootToScreen() * ToRootFrom(place, root) : place.LocalToWorld;

    internal void FitToScreen()
    {
        if (Mode == CanvasMode.World || !IsRoot)
            return;

        var (camera, pixels) = (Viewer, PixelRect);
        if (pixels.Width <= 0 || pixels.Height <= 0)
            return;
        var scale = ScaleFor(pixels.Size);
        Rectangle.Pivot = new Vector2(0.5f, 0.5f);
        Rectangle.Size = pixels.Size / scale;
        transform.Position = camera?.ViewportToWorldPoint(new Vector3(0.5f, 0.5f, PlaneDistance)) ?? new Vector3(pixels.Centre);
        transform.Rotation = camera?.transform.Rotation ?? Quaternion.Identity;
        transform.LocalScale = Vector3.One * (camera is null ? scale : scale * WorldUnitsPerPixel(camera));
        TellOfNewScale();
    }

    private void TellOfNewScale()
    {
        var scale = ApparentScale;
        if (scale == fittedScale && SmallestTextSize / scale == SmallestLetters)
            return;
        (fittedScale, SmallestLetters) = (scale, SmallestTextSize / scale);
        foreach (var listener in gameObject.GetAllBelow<IOnCanvasScaled>())
        {
            if (((Component)listener).Life.HasFlag(LifeFlags.Activated))
                Callback.Run((Component)listener, static component => ((IOnCanvasScaled)component).OnCanvasScaled());
        }
    }

    private static Matrix ToRootFrom(Transform place, Canvas root) =>
        place == root.transform ? Matrix.Identity : ToRootFrom(place.Parent!, root) * place.LocalToParent;

    private Matrix RootToScreen()
    {
        var camera = Viewer;
        if (Mode == CanvasMode.World)
            return camera is null ? transform.LocalToWorld : camera.WorldToScreen * transform.LocalToWorld;

        // Not by way of the world: rounding in a tilted camera's matrices would take lines and letters off the pixels.
        var pixels = PixelRect;
        var (centre, scale) = (pixels.Centre, ScaleFor(pixels.Size));
        var shrinking = camera is { IsOrthographic: false } ? scale * WorldUnitsPerPixel(camera) / PlaneDistance : 0;
        return Matrix.FromColumns(
            new Vector4(scale, 0, 0, 0),
            new Vector4(0, scale, 0, 0),
            new Vector4(centre.X * shrinking, centre.Y * shrinking, 0, shrinking),
            new Vector4(centre.X, centre.Y, 0, 1));
    }

    private float WorldUnitsPerPixel(Camera camera) =>
        2 * (camera.IsOrthographic ? camera.OrthographicSize : PlaneDistance * MathF.Tan(Angle.ToRadians(camera.FieldOfView / 2)))
        / camera.PixelRect.Height;

    private float ScaleFor(Vector2 pixels)
    {
        if (Mode == CanvasMode.World || ReferenceSize.X <= 0 || ReferenceSize.Y <= 0)
            return 1;

        var (byWidth, byHeight) = pixels / ReferenceSize;
        return Scaling switch
        {
            CanvasScaling.Fit => Math.Min(byWidth, byHeight),
            CanvasScaling.Cover => Math.Max(byWidth, byHeight),
            CanvasScaling.Width => byWidth,
            _ => byHeight,
        };
    }
}
