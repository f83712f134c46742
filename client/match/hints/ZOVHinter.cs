using marro;
using Stage;
using Stage.Animation;
using Vesk.utils.ids;
using zyv.core;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.match.hints;

/// <summary>
/// Turns the hints of its view's entity into flags of an animator, each under the name of its flavour. Only views on the table
/// take hints, not their copies in a preview.
/// </summary>
public class ZOVHinter : Observer, IHinter, IOnActivated, IOnDestroyed
{
    [Authored]
    public Animator? hintAnimator;

    /// <summary>If set, it is on only while the entity is offered.</summary>
    [Authored]
    public BoxCollider? hintLinkedCollider;

    private readonly HashSet<string> shown = [];
    private ZOVHintManager? manager;
    private EntityID? entityID;
    private AnimParamDependencies? paramDependencies;

    /// <summary>Whether that hint is on, for a look that needs no animator.</summary>
    public bool Shows(string flavor) => shown.Contains(flavor);

    public override void OnStarted()
    {
        GetAbove<PoolableItem>()?.OnDespawn.Add(OnDespawn);
        paramDependencies = hintAnimator.OrNone()?.Get<AnimParamDependencies>();
        paramDependencies?.HandleDependencies();
        base.OnStarted();
    }

    /// <summary>Any change of the entity leads here. Only another entity makes it register anew, which would lose the hints.</summary>
    public override void DirtyUpdate()
    {
        var wanted = parent is { Layer: ViewLayers.Default } ? parent.EntityId() : null;
        if (wanted == entityID)
            return;

        Unregister();
        manager = Finder.TryFind<ZOVHintManager>();
        if (wanted is null || manager is null)
            return;
        entityID = wanted;
        manager.RegisterHinter(entityID, this);
    }

    public virtual void SetHint(string flavor, bool value)
    {
        if (value)
            shown.Add(flavor);
        else
            shown.Remove(flavor);

        if (paramDependencies.IsLive())
            paramDependencies.SetBoolHandleDependencies(flavor, value);
        else
            hintAnimator.OrNone()?.SetBool(flavor, value);

        if (flavor == ZOVHintFlavors.Selectable && hintLinkedCollider.IsLive())
            hintLinkedCollider.enabled = value;
    }

    /// <summary>The animator has forgotten its flags while it was inactive.</summary>
    public virtual void OnActivated()
    {
        if (entityID is not null)
            manager.OrNone()?.InitHinterStates(entityID, this);
    }

    public virtual void OnDestroyed() => Leave();

    private void OnDespawn(PoolableItem poolable) => Unregister();

    /// <summary>The next entity must not inherit the marks of this one.</summary>
    private void Unregister()
    {
        Leave();
        foreach (var flavor in shown.ToArray())
            SetHint(flavor, false);
    }

    private void Leave()
    {
        if (entityID is not null)
            manager.OrNone()?.UnRegisterHinter(entityID, this);
        entityID = null;
    }
}
