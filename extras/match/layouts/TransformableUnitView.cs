using marro;
using Stage;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace ravirorade.match.behaviours;

/// <summary>
/// Lets a card look different in each place. Within the card's view it shows a second one, whose template the loader beside it chooses
/// by the flavours of the entity, and of the pile or the path that has the card.
/// </summary>
public sealed class TransformableUnitView : Observer, IOnParentChanged, IOnDestroyed
{
    /// <summary>What the second view sits below.</summary>
    [Authored]
    public Transform container = null!;

    private UnitView? subView;
    private UnitView? currentPrefab;

    /// <summary>Those of the pile, while it watches them.</summary>
    private IPileFlavors? requesterFlavors;

    private UpdateManager updateManager => field ??= Finder.FindOrThrow<UpdateManager>();

    private PrefabByFlavorLoader templateLoader => field ??= this.GetComponentOrThrow<PrefabByFlavorLoader>();

    private UnitPosition? ShownRequest => (parent as UnitView)?.currentPosition;

    public override void OnStarted()
    {
        base.OnStarted();
        GetPoolable()?.OnDespawn.Add(_ => ForgetCard());
        (parent as UnitView)?.OnPositionRemoved.Add(OnRequestsChanged);
    }

    public override void DirtyUpdate()
    {
        if (parent?.data is not { } entity)
        {
            DespawnSubView();
            return;
        }

        // The card drops these listeners whenever it goes back to its pool.
        (parent as UnitView)?.OnPositionRequested.Remove(OnRequestsChanged);
        (parent as UnitView)?.OnPositionRequested.Add(OnRequestsChanged);

        var context = new PrefabFlavorContext().WithPileContext(this).WithEntityContext(entity).WithPileContext(FollowRequester() as Component);
        var template = templateLoader.GetPrefab(context, this).OrNone()?.Get<UnitView>();
        if (subView?.data != entity || template != currentPrefab)
            DespawnSubView();

        currentPrefab = template;
        if (subView is null && template is not null)
            SpawnSubView(template, parent);
    }

    void IOnParentChanged.OnParentChanged() => updateManager.MarkDirty(this);

    void IOnDestroyed.OnDestroyed() => ForgetCard();

    /// <summary>The flavours of whoever has the card. Those of a pile may change, and are watched.</summary>
    private IPileFlavors? FollowRequester()
    {
        StopWatchingPile();
        switch (ShownRequest?.Requester)
        {
            case Component holder:
                requesterFlavors = holder.Get<IPileFlavors>() ?? parent!.parent.OrNone()?.Get<IPileFlavors>();
                if (requesterFlavors is not null)
                    updateManager.UpdateMeWhenThisIsDirty(this, requesterFlavors);
                return requesterFlavors;
            case ObelMoveCommand move:
                return move.context.Path.OrNone()?.Get<IPileFlavors>();
            default:
                return null;
        }
    }

    private void StopWatchingPile()
    {
        if (requesterFlavors is not null)
            updateManager.DontUpdateMeWhenThisIsDirty(this, requesterFlavors);
        requesterFlavors = null;
    }

    private void SpawnSubView(UnitView template, EntityView card)
    {
        subView = card.poolable.Manager.Spawn(template, card.poolable, container);
        subView.SetLayer(card.Layer);
        subView.Init(card.data, card);
        CopyMoveLayer();
    }

    /// <summary>A card that lands gets no new parent: it has flown below its new pile all the way.</summary>
    private void OnRequestsChanged(UnitView card, UnitPosition request)
    {
        CopyMoveLayer();
        updateManager.MarkDirty(this);
    }

    private void CopyMoveLayer()
    {
        if (subView?.currentPosition is not { } own || ShownRequest is not { } shown)
            return;
        own.MoveLayer = shown.MoveLayer;
        subView.UpdatePosition(own);
    }

    private void DespawnSubView()
    {
        subView?.poolable.Despawn();
        subView = null;
    }

    /// <summary>The second view goes with the card by itself.</summary>
    private void ForgetCard()
    {
        subView = null;
        StopWatchingPile();
    }
}
