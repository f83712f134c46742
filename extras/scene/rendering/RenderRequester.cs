using Stage;
using zyv.core.data;

namespace zyv.core;

/// <summary>A component that asks the scene's <see cref="RendererManager"/> to draw compositions, while it is active and enabled.</summary>
public abstract class RenderRequester : Component, IRenderRequester, IOnCreated, IOnStarted, IOnDestroyed
{
    private bool registered;
    private IConfigurationFactory configFactory = null!;

    public abstract int Layer { get; }

    /// <summary>None until it has registered.</summary>
    protected RendererManager manager { get; private set; } = null!;

    public virtual void UpdateCards(Dictionary<DataComposition, VisibilityConfiguration> map)
    {
        if (IsActiveAndEnabled)
            updateCards(map);
    }

    void IOnCreated.OnCreated() => awake();

    void IOnStarted.OnStarted()
    {
        register();
        start();
    }

    void IOnDestroyed.OnDestroyed()
    {
        manager.OrNone()?.Unregister(this);
        onDestroy();
    }

    protected abstract void updateCards(Dictionary<DataComposition, VisibilityConfiguration> map);

    protected virtual void awake() { }

    protected virtual void start() { }

    protected virtual void onDestroy() { }

    /// <summary>Happens at the start, unless it was called earlier. The manager must have been created by then.</summary>
    protected void register()
    {
        if (registered)
            return;
        registered = true;
        manager = Finder.FindOrThrow<RendererManager>();
        manager.Register(this);
        configFactory = manager.ConfigFactory;
    }

    /// <summary>The one that all requesters of this pass share.</summary>
    protected VisibilityConfiguration getConfig(Dictionary<DataComposition, VisibilityConfiguration> map, DataComposition card)
    {
        if (!map.TryGetValue(card, out var config))
            map.Add(card, config = configFactory.GetConfiguration());
        return config;
    }

    protected void setVisibility(Dictionary<DataComposition, VisibilityConfiguration> map, DataComposition card, GlobalTransform transform, bool visible)
    {
        var config = getConfig(map, card);
        (config.Show, config.Transform) = (visible, transform);
    }
}
