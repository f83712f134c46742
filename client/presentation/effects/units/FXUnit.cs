using System.Collections;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>
/// A pooled effect that needs no rig: a glow, a label, a burst. It goes back by its timer, when its clip calls
/// <see cref="FXDespawn"/>, or with what it was spawned for.
/// </summary>
public class FXUnit : Component, IHearsSignals
{
    /// <summary>Seconds from <see cref="Init"/>; 0 for never.</summary>
    [Authored]
    public float despawnAfter;

    [Authored]
    public FXPosition position;

    [Authored]
    public readonly AnimationSignalEvent OnAnimationSignal = new();

    private PoolableItem? poolable;
    private Animator? anim;

    /// <summary>How often it has been despawned. What waits on behalf of one life must not act on the next.</summary>
    private int life;

    /// <summary>Raised at the next despawn, which drops the listeners.</summary>
    internal event Action? AtEndOfThisLife;

    public enum FXPosition
    {
        /// <summary>It follows its spawn point.</summary>
        Local,

        /// <summary>It stays where it was spawned.</summary>
        Global,

        /// <summary>It stays there too, and is neither turned nor scaled.</summary>
        GlobalIndependent,
    }

    /// <summary>After every spawn.</summary>
    public void Init()
    {
        if (poolable is null)
        {
            poolable = Get<PoolableItem>();
            poolable?.OnDespawn.Add(EndLife);
        }
        anim = Get<Animator>();

        if (position != FXPosition.Local)
            Detach();
        if (position == FXPosition.GlobalIndependent)
            (transform.LocalScale, transform.LocalRotation) = (Vector3.One, Quaternion.Identity);
        if (despawnAfter > 0)
            DespawnAfter(despawnAfter);
    }

    /// <summary>At once, if it is inactive.</summary>
    public void DespawnAfter(float time)
    {
        if (gameObject.IsActiveInHierarchy)
            CommandUtil.Execute(Timer(life));
        else
            FXDespawn();

        IEnumerator Timer(int timedLife)
        {
            yield return Wait.Seconds(time);
            if (this.IsLive() && life == timedLife)
                FXDespawn();
        }
    }

    public void FXDespawn()
    {
        if (poolable.IsLive())
            poolable.Despawn();
        else
            Log.Error($"[FXUnit] Cannot despawn, no poolable on {this}", gameObject);
    }

    /// <summary>It stays where it is, whatever its parent does from now on.</summary>
    public void Detach() => transform.SetParent(null);

    /// <summary>Only starts the exit, whose clip must despawn it.</summary>
    public void TransitionOut() => anim.OrNone()?.SetTrigger(ObelView.Out);

    public void SetBool(string? key, bool val)
    {
        if (!string.IsNullOrEmpty(key))
            anim.OrNone()?.SetBool(key, val);
    }

    public void AnimationSignal(string signal) => OnAnimationSignal.Raise(signal);

    /// <summary>Listens from its first step on, and ends at the first step after the signal, or after the unit has gone without it.</summary>
    public IEnumerator WaitForSignal(string signal)
    {
        var awaitedLife = life;
        foreach (var wait in OnAnimationSignal.WaitFor(signal, this))
        {
            if (life != awaitedLife)
                yield break;
            yield return wait;
        }
    }

    /// <summary>An instance that is set up, at the origin of <paramref name="parent"/>.</summary>
    internal static FXUnit Spawn(FXUnit template, PoolableItem? poolParent, Transform? parent)
    {
        var unit = Finder.FindOrThrow<PoolManager>().Spawn(template, poolParent, parent);
        unit.Init();
        return unit;
    }

    void IHearsSignals.HearSignal(string signal) => AnimationSignal(signal);

    private void EndLife(PoolableItem despawned)
    {
        life++;
        AtEndOfThisLife?.Invoke();
        AtEndOfThisLife = null;
    }
}
