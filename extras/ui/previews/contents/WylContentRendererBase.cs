using Stage;
using zyv.core.data;

namespace zyv.core.ui.wyl;

/// <summary>
/// Owns no objects: it asks the <see cref="RendererManager"/> to draw its data. That draws each composition once, so it asks for a
/// shallow copy, and the source stays where it is.
/// </summary>
public abstract class WylContentRendererBase : RenderRequester, IWylContent
{
    [Authored]
    public float targetScale = 1;

    protected DataComposition? targetData;

    /// <summary>Until it is placed, it is drawn at its reference transform.</summary>
    protected Vector3? targetWorldPosition;

    private DataComposition? currentlyShownData;
    private DataComposition? currentlyShownSourceData;

    public virtual DataComposition? TargetData => targetData;

    public virtual bool Active => targetData is not null;

    /// <summary>Only for measuring.</summary>
    protected VisibilityConfiguration mockRenderConfigData => field ??= generateMockRenderConfigData();

    public virtual void Activate(DataComposition? targetData)
    {
        this.targetData = targetData;
        activate();
    }

    public virtual void Deactivate()
    {
        targetData = null;
        gameObject.IsActive = false;
    }

    public virtual ScreenRect GetScreenAreaOccupiedAtRootPosition(Vector2 screenPoint) => getScreenAreaOccupiedAtRootPosition(screenPoint);

    public virtual void SetRootScreenPosition(Vector2 screenPoint) => setRootScreenPosition(screenPoint);

    protected virtual void activate() => gameObject.IsActive = true;

    protected abstract void setRootScreenPosition(Vector2 screenPoint);

    protected abstract ScreenRect getScreenAreaOccupiedAtRootPosition(Vector2 screenPoint);

    protected virtual void updateRenderConfigData(VisibilityConfiguration config)
    {
        var pose = new GlobalTransform(getRenderConfigReferenceTransform());
        (pose.scale, pose.position) = (pose.scale * targetScale, targetWorldPosition ?? pose.position);
        (config.Transform, config.Show) = (pose, targetData is not null);
    }

    protected virtual DataComposition generateShownDataForTargetData(DataComposition data) => data.ShallowClone();

    protected virtual VisibilityConfiguration generateMockRenderConfigData() => new DataComposition().Add(new VisibilityConfiguration());

    protected abstract Transform getRenderConfigReferenceTransform();

    protected override void updateCards(Dictionary<DataComposition, VisibilityConfiguration> map)
    {
        if (targetData != currentlyShownSourceData)
            (currentlyShownData, currentlyShownSourceData) = (targetData is null ? null : generateShownDataForTargetData(targetData), targetData);
        if (currentlyShownData is not null)
            updateRenderConfigData(getConfig(map, currentlyShownData));
    }

    /// <summary>The room that its data takes, unscaled.</summary>
    private protected Bounds MeasureTarget()
    {
        if (targetData is null)
            throw new InvalidOperationException("Our screen area cannot be queried while we're inactive!");

        // It is placed within the call that first activates it, and so before it has started.
        if (Finder.TryFind<RendererManager>() is not null)
            register();
        return (manager.OrNone() ?? throw new InvalidOperationException("No manager available for some reason!"))
            .PrefabProvider.GetBoundsForData(targetData, mockRenderConfigData);
    }
}
