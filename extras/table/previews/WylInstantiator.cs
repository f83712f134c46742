using System.Collections;
using marro;
using Stage;
using Stage.Events;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.match;

namespace ravirorade.wyl;

/// <summary>
/// Shows a card large beside itself for as long as it is held, by a finger or by a mouse that rests. What the preview holds, the
/// card says by its <see cref="WylParameters"/>; how large it is, its <see cref="WylColliderView"/>.
/// </summary>
/// <remarks>For tables that <see cref="VornClickAndDrag"/> plays. Where the event system reaches the cards, take <see cref="CardWyl"/>.</remarks>
public partial class WylInstantiator : DirtyBehaviour, IOnActivated, IOnStartedRoutine, IEveryFrame, IOnDeactivated
{
    /// <summary>What the preview sits in. It needs no look of its own.</summary>
    [Authored]
    public UnitView wylViewPrefab = null!;

    /// <summary>In seconds from when the driver calls it a hold.</summary>
    [Authored]
    public float wylDelay;

    private PoolManager? pm;
    private UpdateManager um = null!;
    private VornClickAndDrag clickAndDrag = null!;
    private bool isReady;
    private UnitView unitInstance = null!;
    private UnitPosition unitPosition = null!;
    private Routine? showing;

    // What was held last, with or without a preview: nobody looks for one in every frame.
    private EntityComponent? attemptedWylEntity;

    // What is held while a preview is shown or about to be. Its view may be a child of the held one.
    private EntityComponent? wylTargetRootParent;
    private EntityView? currentWylTarget;

    /// <summary>What is shown, from one frame after it was asked for.</summary>
    public WylText? activeWyl { get; private set; }

    public IEnumerator OnStarted()
    {
        um = Finder.FindOrThrow<UpdateManager>();
        clickAndDrag = Finder.FindOrThrow<VornClickAndDrag>();
        pm = Finder.FindOrThrow<PoolManager>();
        camMain = Camera.Main ?? throw new InvalidOperationException($"{this} needs a camera tagged \"{Camera.MainTag}\", which shows the table.");
        camContainer = container.GetAbove<Camera>() ?? camMain;
        MakeHolder();
        yield return start();
        isReady = true;
    }

    public void OnActivated()
    {
        if (pm is not null)
            MakeHolder();
    }

    public void OnDeactivated()
    {
        Hide();
        if (!pm.IsLive())
            return;
        unitInstance.OrNone()?.poolable.Despawn();
        pm.positions.Release(unitPosition);
    }

    public void EveryFrame()
    {
        if (!isReady)
            return;
        if (FindTarget() is not { } target)
        {
            Hide();
            return;
        }

        if (currentWylTarget is null)
        {
            (currentWylTarget, wylTargetRootParent) = (target, attemptedWylEntity);
            showing = StartRoutine(ShowAfterDelay());
        }
        um.MarkDirty(this);
    }

    /// <summary>Before the first preview.</summary>
    protected virtual IEnumerator start()
    {
        yield return null;
    }

    protected virtual EntityComponent? getWylEntity() => clickAndDrag.tapAndHolding;

    protected virtual EntityView? getWylEntityView() => clickAndDrag.tapAndHoldView.OrNone();

    protected virtual bool isWylable(PoolableItem item) => item.Get<WylParameters>() is not null;

    /// <summary>Another way to ask for a preview of <see cref="getWylEntity"/>, such as a button of a gamepad.</summary>
    protected virtual bool alternativeInputWyl() => false;

    protected virtual void instantiateWyl()
    {
        if (currentWylTarget.OrNone() is not { } target || target.Get<WylParameters>() is not { } parameters)
            return;
        activeWyl = pm!.Spawn(parameters.WylPrefab, unitInstance.poolable, unitInstance.t);
        activeWyl.EntityView.SetLayer(ViewLayers.Wyl);
        activeWyl.EntityView.Init(target.data, unitInstance);
    }

    /// <summary>A gamepad has a selection, and holds nothing.</summary>
    private bool mouseOrTouchWyl() =>
        clickAndDrag is { gesture: VornClickAndDrag.Gesture.TapAndHold, tapAndHolding: not null }
        && (EventSystem.Current?.CurrentModule as CompositeInputModule).GetModuleType() is "" or InputTypes.MouseOrTouch;

    private EntityView? FindTarget()
    {
        var held = mouseOrTouchWyl() || alternativeInputWyl() ? getWylEntity() : null;
        if (held == attemptedWylEntity)
            return held == wylTargetRootParent ? currentWylTarget.OrNone() : null;
        attemptedWylEntity = held;
        return held is null ? null : FindWylable(getWylEntityView()?.poolable);
    }

    private EntityView? FindWylable(PoolableItem? item)
    {
        if (item is null || isWylable(item))
            return item?.Get<EntityView>();
        return item.Get<WylOnChildren>() is null ? null : item.Children.Select(FindWylable).FirstOrDefault(static view => view is not null);
    }

    private IEnumerator ShowAfterDelay()
    {
        var showTime = Clock.ExactUnscaledTime + wylDelay;
        while (!Clock.HasReached(showTime, Clock.ExactUnscaledTime))
            yield return null;

        ShowHolder(true);
        yield return null;
        instantiateWyl();

        // It is placed after it has taken in its text, and before it is painted.
        um.RemoveDirty(this);
        um.MarkDirty(this);
    }

    private void Hide()
    {
        if (currentWylTarget is null)
            return;
        showing?.Stop();
        ShowHolder(false);

        // At the end of a scene, the pool may have gone first.
        if (pm.IsLive())
            activeWyl.OrNone()?.EntityView.poolable.Despawn();
        (activeWyl, attemptedWylEntity, wylTargetRootParent, currentWylTarget, currentSourceCollider) = (null, null, null, null, null);
    }

    private void ShowHolder(bool isShown)
    {
        unitPosition.Show = isShown;
        unitInstance.OrNone()?.UpdatePosition(unitPosition);
    }

    private void MakeHolder()
    {
        var place = new LocalTransform(Vector3.Zero, Vector3.One * scale, Quaternion.Identity);
        unitPosition = pm!.positions.Get().Init(this, place, container, MoveLayers.Wyl, show: false);
        unitInstance = pm.Spawn(wylViewPrefab, parent: container);
        unitInstance.Init(null, null);
        unitInstance.AddPosition(unitPosition);
    }
}
