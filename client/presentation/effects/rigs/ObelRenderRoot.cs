using Stage;
using zyv.core;

namespace marro;

/// <summary>The object of a rig that its unit rides on. Where it goes, and how the unit follows, is up to the modules on and below it.</summary>
public class ObelRenderRoot : Component, IOnCreated, IOnStarted
{
    [Authored]
    public ObelStaticPath? staticPath;

    private VisibilityConfiguration initialConfig = new() { Transform = GlobalTransform.IdentityTransform };
    private List<ObelRootModule> modules = [];
    private bool started;

    /// <summary>If there is one, the root is put where that stands before the modules run.</summary>
    public ObelStaticPath? StaticPath => staticPath;

    public Transform Transform => transform;

    /// <summary>Where and whether the unit was shown when the flight began. Before its first frame, the root moves there.</summary>
    public VisibilityConfiguration InitialConfig
    {
        get => initialConfig;
        set
        {
            initialConfig = value;
            if (!started)
                value.Transform.ApplyToTransform(transform);
        }
    }

    /// <param name="config">Comes with the destination, and leaves with where and whether the unit is to be shown.</param>
    public void UpdateConfig(UnitView unit, VisibilityConfiguration config)
    {
        if (staticPath.IsLive())
            new GlobalTransform(staticPath.transform).ApplyToTransform(transform);
        foreach (var module in modules)
            module.UpdateConfig(this, unit, config);
    }

    internal ObelStaticPath StaticPathFor(ObelRootModule module) =>
        staticPath ?? throw new InvalidOperationException($"{module} has no clip to follow. Set the {nameof(staticPath)} of its root.");

    void IOnCreated.OnCreated() => modules = [.. gameObject.GetAllBelow<ObelRootModule>().Order()];

    // Not at its creation, which happens within the call that copies the rig and so before anybody can bind it.
    void IOnStarted.OnStarted() => started = true;
}
