using marro;
using ravirorade.match.behaviours;
using Stage;
using zyv.core;
using zyv.core.match;
using zyv.core.prefabs.implementations.byflavor;

namespace ravirorade.match.obel;

/// <summary>
/// Shows only the first card of a pile, and a badge that counts all. The badge is a view like any other, of a temporary entity with a
/// <see cref="StackCountData"/>.
/// </summary>
public sealed class StackedViewsLayout : Component, IViewLayout, IEveryFrame
{
    private const string BadgeFlavor = "StackedView";

    [Authored]
    public float visibleUnitScale = 1;

    /// <summary>What the cards sit below, if not its own object.</summary>
    [Authored]
    public Transform? container;

    /// <summary>
    /// A badge of the scene. Without one, the <see cref="FlavoredUnitViewProvider"/> beside it spawns one for "StackedView" and the
    /// flavours of the pile, as soon as that has any.
    /// </summary>
    [Authored]
    public EntityView? stackCountInstance;

    private readonly List<UnitView> localViews = [];
    private UpdateManager? updateManager;
    private ZOVEntitiesProvider entitiesProvider = null!;
    private FlavoredUnitViewProvider? unitProvider;
    private PileFlavors? pileFlavors;
    private EntityComponent? badgeEntity;
    private bool serializedInstance;

    private bool CanSpawnBadge => pileFlavors is not null && pileFlavors.metadata.Flavors.Count > 0;

    /// <summary>As the badge shows it; -1 without one.</summary>
    public int GetStackCount() => stackCountInstance.OrNone()?.data?.Composition?.TryGetOne<StackCountData>()?.Count ?? -1;

    public void Init()
    {
        if (updateManager is not null)
            return;

        updateManager = Finder.FindOrThrow<UpdateManager>();
        entitiesProvider = Finder.FindOrThrow<ZOVEntitiesProvider>();
        serializedInstance = stackCountInstance.IsLive();
        if (serializedInstance)
            return;

        pileFlavors = Get<PileFlavors>();
        unitProvider = this.GetComponentOrThrow<FlavoredUnitViewProvider>();
        unitProvider.Init(Get<ContainerView>());
    }

    public Transform GetSlotFor(UnitView view, int index) => container.OrNone() ?? transform;

    public void Layout(IReadOnlyList<UnitView> views)
    {
        localViews.Clear();
        localViews.AddRange(views);
        UpdateBadge();
    }

    public void UpdatePosition(UnitView view, UnitPosition position)
    {
        (position.Position, position.Parent, position.Show) = (LocalTransform.IdentityTransform, GetSlotFor(view, 0), localViews.FirstOrDefault() == view);
        if (position.Show)
            position.Position.scale = Vector3.One * visibleUnitScale;
    }

    public void OnViewsRemoved(IReadOnlyList<UnitView> views)
    {
        localViews.RemoveAll(views.Contains);
        UpdateBadge();
        if (localViews is not [{ currentPosition: { Show: false } hidden } top, ..])
            return;
        UpdatePosition(top, hidden);
        top.UpdatePosition(hidden);
    }

    /// <summary>A pile may get its flavours after its cards.</summary>
    void IEveryFrame.EveryFrame()
    {
        if (stackCountInstance is null && localViews.Count > 0 && CanSpawnBadge && localViews[0].data is not null)
            UpdateBadge();
    }

    private void UpdateBadge()
    {
        // As an area of a flavoured layout, it is no pile's own and nobody has called this.
        Init();
        if (localViews.Count > 0)
            ShowBadge();
        else if (serializedInstance)
            stackCountInstance!.gameObject.IsActive = false;
        else
            (stackCountInstance as UnitView)?.UnparentAndDespawn();
    }

    private void ShowBadge()
    {
        if ((stackCountInstance ??= SpawnBadge()) is not { } badge)
            return;

        if (badge.data is null)
        {
            badgeEntity = entitiesProvider.ZOVEntities.CreateTemporaryEntity(nameof(StackedViewsLayout));
            badgeEntity.Add(new StackCountData(localViews.Count));
            badge.Init(badgeEntity, null);
        }

        badge.gameObject.IsActive = true;
        badge.data!.GetOne<StackCountData>().Count = localViews.Count;
        updateManager!.Add(badge.data!);
    }

    private UnitView? SpawnBadge()
    {
        if (!CanSpawnBadge)
            return null;

        var badge = unitProvider!.GetUnitView(null, new PrefabFlavorContext(BadgeFlavor).WithPileContext(pileFlavors), fallbackToDefault: true);
        badge?.t.SetParent(transform, keepWorldPose: false);
        badge?.poolable.OnDespawn.Add(ForgetBadge);
        return badge;
    }

    /// <summary>Also when others despawn it, as they do to lay the table anew.</summary>
    private void ForgetBadge(PoolableItem badge)
    {
        badge.OnDespawn.Remove(ForgetBadge);
        if (badgeEntity is not null && entitiesProvider.Initialized && entitiesProvider.Entities.TryGetValue(badgeEntity.EntityID, out _))
            entitiesProvider.Entities.Remove(badgeEntity.EntityID);
        (stackCountInstance, badgeEntity) = (null, null);
    }
}
