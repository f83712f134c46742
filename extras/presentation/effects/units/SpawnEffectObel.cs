using Stage;

namespace marro;

/// <summary>Spawns an effect on the flying card when its waypoint is reached. A later waypoint can be wired to end it.</summary>
public class SpawnEffectObel : EntityObel
{
    [Authored]
    public FXUnit fxPrefab = null!;

    /// <summary>The last that it spawned, until that is despawned.</summary>
    public FXUnit? instance { get; private set; }

    public override void OnWaypointReached()
    {
        if (!view.IsLive() || !view.poolable.IsSpawned())
            return;

        var unit = instance = FXUnit.Spawn(fxPrefab, view.poolable, view.t);
        unit.AtEndOfThisLife += () => instance = instance == unit ? null : instance;
    }

    /// <summary>The card flies on, and the effect fades where it is.</summary>
    public void DetachAndTransitionOut()
    {
        instance.OrNone()?.Detach();
        TransitionOut();
    }

    public void TransitionOut() => instance.OrNone()?.TransitionOut();
}
