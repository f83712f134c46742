using marro;
using Stage;
using zyv.core;

namespace obel.drisk.drisk;

/// <summary>Turns the root's z along its way. On a table that faces the screen, that shows a card edge on.</summary>
public class FaceForwardRootModule() : ObelRootModule(CoreExecutionLayers.Blend)
{
    [Authored]
    public bool backward;

    private Vector3 lastPosition;

    public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config)
    {
        var way = root.Transform.Position - lastPosition;
        lastPosition = root.Transform.Position;
        if (way != Vector3.Zero)
            root.Transform.Rotation = Quaternion.LookAlong(backward ? -way : way);
    }
}
