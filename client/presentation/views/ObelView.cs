using System.Collections;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.pooling;

namespace marro;

/// <summary>
/// What all views of a match share: they may come from a pool, catch up in the dirty pass, and pass on the signals of their
/// animator. Overrides of the hooks must call the base.
/// </summary>
public class ObelView : DirtyBehaviour, IOnCreated, IHearsSignals
{
    public const string Unblock = Signals.Unblock;
    public const string Stagger = "Stagger";
    public const string Visible = "Visible";
    public const string Hidden = Signals.Hidden;
    public const string In = "In";
    public const string Out = "Out";

    [Authored]
    public readonly AnimationSignalEvent OnAnimationSignal = new();

    private PoolableItem? attachedPoolable;

    /// <summary>That of its own object, unless another one is set.</summary>
    [Authored]
    public Animator? Animator { get; set; }

    public UpdateManager? um => field = field.OrNone() ?? Finder.TryFind<UpdateManager>();

    public ViewManager? vm => field = field.OrNone() ?? Finder.TryFind<ViewManager>();

    public PoolManager? pm => field = field.OrNone() ?? Finder.TryFind<PoolManager>();

    public Transform t => transform;

    /// <summary>That of its own object, which gets one if it has none.</summary>
    public PoolableItem poolable => attachedPoolable ?? AttachToPoolable();

    private protected Pool<UnitPosition> PositionPool => (pm ?? Finder.FindOrThrow<PoolManager>()).positions;

    /// <summary>Whenever the view is spawned or bound.</summary>
    public virtual void InitProperties() => Prepare();

    public virtual void OnCreated() => Prepare();

    /// <summary>The mirror is new: a view that knows what it is to show binds itself.</summary>
    public virtual void InitFromContext(EntityInitializationContext context) { }

    public void OnSpawn(PoolableItem item) => InitProperties();

    public virtual void OnDespawn(PoolableItem poolable) => um?.RemoveDirty(this);

    public void markDirty() => um?.MarkDirty(this);

    public void PlayTrigger(string? name)
    {
        if (!string.IsNullOrEmpty(name))
            Animator.OrNone()?.SetTrigger(name);
    }

    public void SetBool(string? key, bool value)
    {
        if (!string.IsNullOrEmpty(key))
            Animator.OrNone()?.SetBool(key, value);
    }

    public bool GetBool(string? key) => !string.IsNullOrEmpty(key) && Animator.IsLive() && Animator.GetBool(key);

    public void AnimationSignal(string signal) => OnAnimationSignal.Raise(signal);

    /// <inheritdoc cref="AnimationSignalEvent.WaitFor"/>
    public IEnumerator WaitForSignal(string signal) => OnAnimationSignal.WaitFor(signal, this);

    /// <summary>Passes the next such signal on to another view.</summary>
    public void BubbleUpSignal(string signal, ObelView bubbleView)
    {
        StartRoutine(PassOn());

        IEnumerator PassOn()
        {
            yield return WaitForSignal(signal);
            bubbleView.OrNone()?.AnimationSignal(signal);
        }
    }

    /// <summary>Gives the whole object back to its pool, or destroys it if it has none. Other components only end themselves by this name.</summary>
    public new void DestroyNow()
    {
        if (gameObject.IsDestroyed)
        {
            Log.Error($"[ObelView] Can't despawn {Name}: neither a poolable nor a scene object exists.");
        }
        else if (!poolable.IsLive())
        {
            Log.Error($"[ObelView] Attempting to despawn NULL poolable on {Name}");
            gameObject.Destroy();
        }
        else
        {
            poolable.Despawn();
        }
    }

    void IHearsSignals.HearSignal(string signal) => AnimationSignal(signal);

    /// <summary>A view below something inactive is bound before it is created.</summary>
    private void Prepare()
    {
        Animator ??= Get<Animator>();
        if (attachedPoolable is null)
            AttachToPoolable();
    }

    private PoolableItem AttachToPoolable()
    {
        attachedPoolable = this.GetComponentForced<PoolableItem>();
        attachedPoolable.OnDespawn.Add(OnDespawn);
        attachedPoolable.OnSpawn.Add(OnSpawn);
        return attachedPoolable;
    }
}
