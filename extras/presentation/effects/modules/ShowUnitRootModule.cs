using marro;
using Stage;
using zyv.core;

namespace obel.drisk;

/// <summary>Lets the clip decide when the unit is seen.</summary>
public class ShowUnitRootModule() : ObelRootModule(CoreExecutionLayers.ConfigureRenderer)
{
    [Authored]
    public bool visible;

    public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config) => config.Show = visible;
}
