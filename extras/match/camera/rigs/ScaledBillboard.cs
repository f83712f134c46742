using ravirorade.match.render;
using Stage;
using zyv.core;

namespace dbgclient.match.render;

/// <summary>Keeps a marker readable: it faces the <see cref="KeyGrip"/>'s main camera, once there is one, and grows as that rises.</summary>
public sealed class ScaledBillboard : Component, IEveryFrame
{
    private const float GrowsFromHeight = 5;
    private const float GrowsUpToHeight = 20;

    [Authored]
    public bool doScale = true;

    /// <summary>As a multiple of the size that it was built with.</summary>
    [Authored]
    public float maxScale = 3;

    /// <summary>Is active only while the camera is higher than <see cref="strategicViewEnableHeight"/>.</summary>
    [Authored]
    public SceneObject? strategicView;

    [Authored]
    public float strategicViewEnableHeight = 15;

    private Transform? camTransform;
    private float initialScale;

    void IEveryFrame.EveryFrame()
    {
        if (camTransform is null)
            (camTransform, initialScale) = (Finder.TryFind<KeyGrip>()?.MainCamera?.transform, transform.LocalScale.X);
        if (!camTransform.IsLive())
            return;

        var height = camTransform.Position.Y;
        transform.Rotation = Quaternion.LookAlong(camTransform.Forward);
        if (doScale)
            transform.LocalScale = Vector3.One * initialScale * Scalar.Lerp(1, maxScale, Scalar.Progress(GrowsFromHeight, GrowsUpToHeight, height));
        strategicView.OrNone()?.IsActive = height > strategicViewEnableHeight;
    }
}
