using marro.drisk;
using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// One unit's part in an effect, from its booking to its end. It owns the unit's request and the copy of the rig, and gives both up
/// exactly once: whether the clip completes, or somebody else destroys the rig or takes the unit away.
/// </summary>
internal sealed class Ride
{
    private readonly UnitView view;
    private readonly FlavoredVFXMoveContext context;
    private readonly PoolManager pools;
    private readonly bool isEffectUnit;
    private UnitPosition? request;
    private HideVFXDrisk? outro;
    private Action? onUnblocked;
    private Action? onEnded;

    public Ride(UnitView view, FlavoredVFXMoveContext context, PoolManager pools, bool isEffectUnit)
    {
        (this.view, this.context, this.pools, this.isEffectUnit) = (view, context, pools, isEffectUnit);
        HasEnded = !view.IsLive() || !view.poolable.IsSpawned();
        if (HasEnded)
            return;

        view.poolable.OnDespawn.Add(Abandon);

        // It would wait for its turn in plain sight, at the origin of the world.
        if (isEffectUnit)
            File(this, new Spot(null, LocalTransform.IdentityTransform), show: false);
    }

    /// <summary>None until it starts.</summary>
    public ObelRenderAnimator? Rig { get; private set; }

    public bool HasEnded { get; private set; }

    /// <summary>Nothing would tell of these: the unit is destroyed, or hidden together with the animator that plays its outro.</summary>
    private bool IsStranded => !view.IsLive() || outro is { gameObject.IsActiveInHierarchy: false };

    /// <summary>Each of the two is called exactly once, in this order.</summary>
    public void Start(ObelRenderAnimator template, Action onUnblocked, Action onEnded)
    {
        (this.onUnblocked, this.onEnded) = (onUnblocked, onEnded);
        if (IsStranded)
        {
            End();
            return;
        }

        var rig = Rig = template.Copy();
        rig.Name = $"{template.Name}_Path_FXUnit";
        rig.gameObject.Add(new Lookout(this));

        File(rig, StartingSpot(), show: true);
        rig.InitWithContext(view, request!, LocalTransform.IdentityTransform);
        foreach (var module in rig.gameObject.GetAllBelow<IConfigurableRootModule>())
            module.Configure(context);

        rig.OnUnblock += Unblock;
        rig.OnComplete += End;
        rig.Play();
    }

    /// <summary>That of the unit, or else that of the rig. Without one that plays, it ends at once.</summary>
    public void PlayOutro(RunVFXDrisk command)
    {
        if (HasEnded || outro is not null)
            return;

        if (Rig is not null && (view.OrNone()?.GetBelow<HideVFXDrisk>() ?? Rig.GetBelow<HideVFXDrisk>()) is { } found)
        {
            found.Setup(command, Rig);
            outro = found.PlayHideAnimation() ? found : null;
        }
        if (outro is null)
            End();
    }

    /// <summary>An effect unit goes back to its pool, a card to its other requests. When the scene ends, the pools may have gone first.</summary>
    public void End() => Finish(isUnitGone: !view.IsLive() || !pools.IsLive());

    /// <summary>The pool may hand the unit to somebody else from now on.</summary>
    private void Abandon(PoolableItem despawned) => Finish(isUnitGone: true);

    /// <summary>Told from the anchor, which is the rig's destination. A card that is seen sets out from where it is, and all else from there.</summary>
    private Spot StartingSpot()
    {
        var anchor = context.FXAnchorTransform.OrNone() ?? context.FXAnchorView.OrNone()?.t ?? context.dest.OrNone()?.t;
        return !isEffectUnit && view.gameObject.IsActiveInHierarchy
            ? Spot.Of(view.t).Below(anchor)
            : new Spot(anchor, LocalTransform.IdentityTransform);
    }

    private void File(object requester, Spot spot, bool show)
    {
        request ??= pools.positions.Get();
        view.AddPosition(request.Init(requester, spot.Pose, spot.Parent, MoveLayers.Moving, show));
        view.UpdatePosition(request);
    }

    private void Unblock()
    {
        onUnblocked?.Invoke();
        onUnblocked = null;
    }

    private void Finish(bool isUnitGone)
    {
        if (HasEnded)
            return;

        HasEnded = true;
        view.poolable.OnDespawn.Remove(Abandon);
        if (request is not null)
        {
            if (!isUnitGone)
                GiveUnitBack(request);
            pools.positions.Release(request);
        }

        if (Rig is not null)
        {
            // It lives until the end of the frame, and must not write into a request that somebody else may have by then.
            Rig.enabled = false;
            Rig.gameObject.Destroy();
        }
        Unblock();
        onEnded?.Invoke();
    }

    private void GiveUnitBack(UnitPosition filed)
    {
        view.RemovePosition(filed);
        if (isEffectUnit)
        {
            view.UnparentAndDespawn();
            return;
        }

        view.MoveBelowShownParent();
        if (context.SiblingIndex >= 0)
            view.t.Index = context.SiblingIndex;
    }

    /// <summary>Ends a ride that its clip no longer can, since the match would otherwise wait for ever.</summary>
    private sealed class Lookout(Ride ride) : Component, IEveryFrame, IOnDestroyed
    {
        public void EveryFrame()
        {
            if (ride.IsStranded || !ride.Rig.IsLive())
                ride.End();
        }

        /// <summary>The unit below the rig hears of the destruction later, so there is still time to take it off.</summary>
        public void OnDestroyed() => ride.End();
    }
}
