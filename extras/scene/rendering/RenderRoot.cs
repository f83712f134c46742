using Stage;
using zyv.core.data;

namespace zyv.core;

/// <summary>The animated object that one composition follows. How it follows is up to the modules on and below it.</summary>
public class RenderRoot : Component, IOnCreated
{
    [Authored]
    public RenderRootStaticPath? staticPath;

    private List<RenderRootModule> modules = [];
    private bool started;

    /// <summary>If there is one, the root stands where that does.</summary>
    public RenderRootStaticPath? StaticPath => staticPath;

    /// <summary>Where the composition came from: a copy, which later passes don't change. A root not yet created moves there.</summary>
    public VisibilityConfiguration InitialConfig
    {
        get;
        set
        {
            field = value.Composition.Clone().GetOne<VisibilityConfiguration>();
            if (!started)
                field.Transform.ApplyToTransform(transform);
        }
    } = null!;

    public void UpdateCard(DataComposition card, VisibilityConfiguration config)
    {
        if (staticPath.IsLive())
            new GlobalTransform(staticPath.transform).ApplyToTransform(transform);
        foreach (var module in modules)
            module.UpdateCard(this, card, config);
    }

    void IOnCreated.OnCreated()
    {
        modules = [.. gameObject.GetAllBelow<RenderRootModule>(includeInactive: true).Order()];
        started = true;
    }
}
