using Stage;
using zyv.core.platformdependent;

namespace marro;

// How far the player can move it: between two distances from the table, with the view inside a box.
public sealed partial class EnvironmentCameraManager
{
    /// <summary>What the view stays within, along x and z. The scale of its object doesn't count. Without one, nothing holds it.</summary>
    [Authored]
    public BoxCollider? cameraBox;

    /// <summary>The first that names this platform scales the box.</summary>
    [Authored]
    public List<PlatformCameraBoxAdjustment> cameraBoxAdjustments = [];

    /// <summary>The share of the box's width and depth that is left at the nearest distance.</summary>
    [Authored]
    public float cameraBoxZoomMaxRatio = 0.8f;

    [Authored]
    private float zoomMax = 1;

    [Authored]
    private float zoomMin = 2;

    /// <summary>The distance from the table, as last measured.</summary>
    private float currentZoom;

    /// <summary>The nearest distance from the table. It pushes <see cref="ZoomMin"/> along.</summary>
    public float ZoomMax
    {
        get => zoomMax;
        set => (zoomMax, zoomMin) = (value, MathF.Max(zoomMin, value));
    }

    /// <summary>The farthest distance from the table. It pushes <see cref="ZoomMax"/> along.</summary>
    public float ZoomMin
    {
        get => zoomMin;
        set => (zoomMin, zoomMax) = (value, MathF.Min(zoomMax, value));
    }

    /// <summary>0 at the nearest distance and 1 at the farthest; beyond them at a station outside the range.</summary>
    public float GetScrollPercentage() => currentPosition is null ? 0 : ShareOfZoomRange(GetDistanceFromEnvironmentPlane());

    private float ShareOfZoomRange(float distance) => zoomMax == zoomMin ? 1 : (distance - zoomMax) / (zoomMin - zoomMax);

    private void FitBoxToPlatform()
    {
        if (cameraBoxAdjustments.Find(static adjustment => adjustment.Platform == PlatformUtil.CurrentPlatform) is { } factors)
            cameraBox?.Size *= new Vector3(factors.X, factors.Y, factors.Z);
    }

    /// <summary>As much of a step forward as the range allows.</summary>
    private float WithinZoomRange(float step)
    {
        currentZoom = GetDistanceFromEnvironmentPlane();
        return currentZoom - Math.Clamp(currentZoom - step, zoomMax, zoomMin);
    }

    private void MoveWithinBox(Vector3 way)
    {
        CamT.Position += way;
        if (!cameraBox.IsLive())
            return;

        var centre = cameraBox.transform.PointToWorld(cameraBox.Centre);
        var reach = cameraBox.Size / 2 * Scalar.LerpFree(cameraBoxZoomMaxRatio, 1, ShareOfZoomRange(currentZoom));
        var lowerLeft = PlanePointInView(0, 0);
        CamT.Position += new Vector3(
            WayInto(centre.X, reach.X, lowerLeft.X, PlanePointInView(1, 0).X),
            0,
            WayInto(centre.Z, reach.Z, lowerLeft.Z, PlanePointInView(0.5f, 1).Z));
    }

    /// <summary>Along one axis. A view that is larger than the box is centred on it.</summary>
    private static float WayInto(float boxCentre, float boxReach, float viewStart, float viewEnd) => viewEnd - viewStart > 2 * boxReach
        ? boxCentre - (viewStart + viewEnd) / 2
        : MathF.Max(boxCentre - boxReach - viewStart, 0) + MathF.Min(boxCentre + boxReach - viewEnd, 0);

    private Vector3 PlanePointInView(float x, float y) => PlanePointOn(cam.ViewportToRay(new Vector2(x, y)));

    private Vector3 PlanePointOn(Ray ray) => envPlane.PointHitBy(ray) ?? Vector3.Zero;

    /// <summary>Factors for the size of the camera's box.</summary>
    /// <param name="Platform">As <see cref="PlatformUtil.CurrentPlatform"/> numbers them.</param>
    public sealed record PlatformCameraBoxAdjustment(uint Platform, float X, float Y, float Z);
}
