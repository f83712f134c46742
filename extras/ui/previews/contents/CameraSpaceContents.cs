/*
 * Places previews in the world by turning a screen point and a depth into a world point. The
 * simple content moves its transform, the renderer content only notes the point for its next draw
 * request, and the aggregate moves its root and leaves the parts to place themselves. Areas are
 * worked out with the box put at that point in a copied pose, so asking moves nothing.
 */
using Stage;

namespace zyv.core.ui.wyl.cameraspace;

/// <summary>A content that floats in the world, at a fixed depth before a camera.</summary>
public interface IWylCamSpaceContent : IWylContent
{
    Camera ContentCamera { get; }
}

/// <inheritdoc cref="WylContentSimpleBase"/>
public class WylCamSpaceContentSimple : WylContentSimpleBase, IWylCamSpaceContent
{
    [Authored]
    public Camera contentCamera = null!;

    [Authored]
    public float cameraDepth;

    public virtual Camera ContentCamera => contentCamera;

    public override void SetRootScreenPosition(Vector2 screenPoint)
    {
        var point = contentCamera.PointAt(screenPoint, cameraDepth);
        // An unchanged point also skips dirtyUpdate, which Activate has already run for new data.
        if (transform.Position == point)
            return;
        transform.Position = point;
        dirtyUpdate();
    }

    public override ScreenRect GetScreenAreaOccupiedAtRootPosition(Vector2 screenPoint)
    {
        if (targetData is null)
            throw new InvalidOperationException("No meaningful answer is possible!");

        // Measured from the template, so no copy is needed: its local transform is taken as if it
        // hung from targetInstanceParent. Its position doesn't matter, since AreaOf replaces it by
        // the world point.
        var pose = new LocalTransform(targetPrefab!.transform).ToGlobal(targetInstanceParent);
        pose.scale *= targetScale;
        return contentCamera.AreaOf(getTargetPrefabBounds(), pose, screenPoint, cameraDepth);
    }
}

/// <inheritdoc cref="WylContentRendererBase"/>
public abstract class WylCamSpaceContentRendererBase : WylContentRendererBase, IWylCamSpaceContent
{
    [Authored]
    public Camera contentCamera = null!;

    [Authored]
    public float cameraDepth;

    public virtual Camera ContentCamera => contentCamera;

    protected override void setRootScreenPosition(Vector2 screenPoint) => targetWorldPosition = contentCamera.PointAt(screenPoint, cameraDepth);

    protected override ScreenRect getScreenAreaOccupiedAtRootPosition(Vector2 screenPoint)
    {
        var box = MeasureTarget();
        // The measured box is unscaled and the reference transform doesn't include targetScale, so
        // the size takes it here: 2 wide at a targetScale of 1.5 gives 3.
        return contentCamera.AreaOf(box with { Size = box.Size * targetScale }, new GlobalTransform(getRenderConfigReferenceTransform()), screenPoint, cameraDepth);
    }
}

/// <inheritdoc cref="BaseWylContentAggregated"/>
public class WylCamSpaceContentAggregated : BaseWylContentAggregated, IWylCamSpaceContent
{
    [Authored]
    public float cameraDepth;

    [Authored]
    public Camera? contentCamera;

    public virtual Camera ContentCamera
    {
        get
        {
            if (contentCamera.IsLive())
                return contentCamera;
            // Stored, so later reads return it without a warning for as long as it is live.
            contentCamera = Camera.Main!;
            Log.Warning($"{this} has no {nameof(contentCamera)}, and takes the main camera: {contentCamera}.");
            return contentCamera;
        }
    }

    protected override void setRootScreenPosition(Vector2 screenPoint) => transform.Position = ContentCamera.PointAt(screenPoint, cameraDepth);
}

file static class CameraSpace
{
    /// <summary>
    /// The depth goes in as z: (400, 300) at depth 5 is handed over as (400, 300, 5).
    /// </summary>
    public static Vector3 PointAt(this Camera camera, Vector2 screenPoint, float depth) => camera.ScreenToWorldPoint(new Vector3(screenPoint, depth));

    /// <summary>Of a box that is turned and scaled by the pose, and has its origin at that point.</summary>
    public static ScreenRect AreaOf(this Camera camera, Bounds box, GlobalTransform pose, Vector2 screenPoint, float depth) =>
        ScreenRect.FromTransformedBoundsInCamera(box, pose with { position = camera.PointAt(screenPoint, depth) }, camera);
}
