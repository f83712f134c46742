using marro;
using zyv.core;

namespace obel.drisk;

/// <summary>Plays the static path's movement as seen from where the unit began: turned and scaled with it. It sets the position alone.</summary>
public class OffsetWithPathRootModule() : ObelRootModule(CoreExecutionLayers.Blend)
{
    public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config) =>
        root.Transform.Position = root.InitialConfig.Transform.TransformPoint(root.StaticPathFor(this).transform.LocalPosition);
}
