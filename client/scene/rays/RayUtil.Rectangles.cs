using Stage;
using Stage.UI;

namespace zyv.core;

// Where on the screen a box is shown.
public static partial class RayUtil
{
    private static readonly Dictionary<Camera, ScreenRect> tempScreenRects = [];
    private static readonly List<Camera> cameraBuffer = [];
    private static readonly Vector3[] cachedVectorArray = new Vector3[8];
    private static readonly Vector3[] cornersScratch = new Vector3[8];

    /// <summary>
    /// What is seen of the box, through the camera that shows most of it. All zeros and no camera if none has it wholly
    /// between its near and far end. On an overlay canvas it needs no camera, and gets none.
    /// </summary>
    public static ScreenRect GetLargestVisibleScreenRect(Transform transform, Bounds box, out Camera? camera)
    {
        camera = null;
        if (transform.GetAbove<Canvas>() is { Viewer: null, Root.Mode: not CanvasMode.World } overlay)
            return ScreenRect.Intersection(ScreenRect.RectContainingPoints(getGlobalCorners(transform, box)), (ScreenRect)overlay.PixelRect);

        try
        {
            return getLargestVisibleScreenRect(GetScreenRects(transform, box, tempScreenRects), out camera);
        }
        finally
        {
            tempScreenRects.Clear();
        }
    }

    public static ScreenRect GetLargestVisibleScreenRect(Transform transform, Bounds box) => GetLargestVisibleScreenRect(transform, box, out _);

    public static ScreenRect GetLargestVisibleScreenRect(MonoBounds element) => GetLargestVisibleScreenRect(element, out _);

    public static ScreenRect GetLargestVisibleScreenRect(MonoBounds element, out Camera? camera) =>
        GetLargestVisibleScreenRect(element.transform, element.Bounds, out camera);

    public static ScreenRect GetLargestVisibleScreenRect(IZYVElement element) => GetLargestVisibleScreenRect(element, out _);

    public static ScreenRect GetLargestVisibleScreenRect(IZYVElement element, out Camera? camera) =>
        GetLargestVisibleScreenRect(element.transform, AroundOrigin(element.Size), out camera);

    public static Dictionary<Camera, ScreenRect> GetScreenRects(MonoBounds element) => GetScreenRects(element.transform, element.Bounds);

    public static Dictionary<Camera, ScreenRect> GetScreenRects(IZYVElement element) => GetScreenRects(element.transform, AroundOrigin(element.Size));

    /// <summary>Adds the uncut rectangle for each camera that sees the object's layer and has the whole box between its near and far end.</summary>
    public static Dictionary<Camera, ScreenRect> GetScreenRects(Transform transform, Bounds box, Dictionary<Camera, ScreenRect>? screenRects = null)
    {
        screenRects ??= [];
        var corners = getGlobalCorners(transform, box);
        for (var place = transform; place.IsLive(); place = VisualParentOf(place))
        {
            if (place.Get<IMousethroughCamera>() is { } inner && !globalTransformThroughViewport(inner, corners))
                return screenRects;
        }

        try
        {
            Camera.GetAll(cameraBuffer);
            foreach (var camera in cameraBuffer)
            {
                corners.CopyTo(cornersScratch);
                if (camera.Get<IMousethroughCamera>() is null && camera.SeesLayer(transform.gameObject.Layer) && worldToScreenPoints(camera, cornersScratch))
                    screenRects.Add(camera, ScreenRect.RectContainingPoints(cornersScratch));
            }
            return screenRects;
        }
        finally
        {
            cameraBuffer.Clear();
        }
    }

    /// <summary>In one camera, whether that shows it or not. All zeros for a missing element.</summary>
    public static ScreenRect ElementScreenRect(Camera camera, IZYVElement? element) =>
        element.IsLive() ? ScreenRectAroundOrigin(camera, element.transform, element.Size) : default;

    /// <summary>As if the box lay around the object's origin: its centre doesn't count. All zeros for a missing one.</summary>
    public static ScreenRect ElementScreenRect(Camera camera, MonoBounds? element) =>
        element.IsLive() ? ScreenRectAroundOrigin(camera, element.transform, element.Size) : default;

    /// <summary>In one camera, whether that shows it or not.</summary>
    public static ScreenRect GetScreenRect(Camera camera, GlobalTransform transform, Bounds box) =>
        ScreenRect.FromTransformedBoundsInCamera(box, transform, camera);

    /// <summary>Of equals the later one wins.</summary>
    private static ScreenRect getLargestVisibleScreenRect(Dictionary<Camera, ScreenRect> rects, out Camera? camera)
    {
        camera = null;
        ScreenRect largest = default;
        foreach (var (candidate, rect) in rects)
        {
            var visible = ScreenRect.Intersection(rect, (ScreenRect)candidate.PixelRect);
            if (visible.Width * visible.Height >= largest.Width * largest.Height)
                (largest, camera) = (visible, candidate);
        }
        return largest;
    }

    private static ScreenRect ScreenRectAroundOrigin(Camera camera, Transform transform, Vector3 size)
    {
        var corners = getGlobalCorners(transform, AroundOrigin(size));
        worldToScreenPoints(camera, corners);
        return ScreenRect.RectContainingPoints(corners);
    }

    private static Bounds AroundOrigin(Vector3 size) => new(Vector3.Zero, size);

    /// <summary>Valid until the next call.</summary>
    private static Vector3[] getGlobalCorners(Transform transform, Bounds box)
    {
        foreach (ref var corner in box.GetCorners3D(cachedVectorArray).AsSpan())
            corner = transform.PointToWorld(corner);
        return cachedVectorArray;
    }

    /// <summary>Projects all of them in place, and tells whether all lie between the camera's near and far end.</summary>
    private static bool worldToScreenPoints(Camera camera, Span<Vector3> points)
    {
        var areShown = true;
        foreach (ref var point in points)
        {
            point = camera.WorldToScreenPoint(point);
            areShown &= point.Z >= camera.Near && point.Z <= camera.Far;
        }
        return areShown;
    }
}
