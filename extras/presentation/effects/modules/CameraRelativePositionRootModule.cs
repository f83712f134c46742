using marro;
using Stage;
using zyv.core;

namespace obel.drisk;

/// <summary>Holds the root in front of the main camera, wherever that looks. Without one it does nothing.</summary>
public class CameraRelativePositionRootModule() : ObelRootModule(CoreExecutionLayers.RawTransform)
{
    /// <summary>An object of the rig whose local pose is taken as seen from the camera.</summary>
    [Authored]
    public Transform relativePosition = null!;

    protected Transform? cameraTransform;

    public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config)
    {
        if (!cameraTransform.IsLive())
            setCamera();
        if (!cameraTransform.IsLive())
            return;

        root.Transform.Position = cameraTransform.PointToWorld(relativePosition.LocalPosition);
        root.Transform.Rotation = cameraTransform.Rotation * relativePosition.LocalRotation;
        root.Transform.LocalScale = relativePosition.LocalScale;
    }

    protected virtual void setCamera() => cameraTransform = Camera.Main?.transform;
}
