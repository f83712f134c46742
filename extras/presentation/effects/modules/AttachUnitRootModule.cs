using marro;
using zyv.core;

namespace obel.drisk;

/// <summary>Puts the unit exactly on the root. Without this it stays at its destination, wherever the root goes.</summary>
public class AttachUnitRootModule() : ObelRootModule(CoreExecutionLayers.ConfigureRenderer)
{
    public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config) =>
        config.Transform = new GlobalTransform(root.Transform);
}
