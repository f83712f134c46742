using Stage;
using Stage.Animation;
using zyv.core;

namespace core.animation;

/// <summary>Beside an animator: keeps one of its numbers random, so that it can choose among several clips.</summary>
public class DiceRoll : Component, IOnCreated, IEveryFrame
{
    [Authored]
    public string ParameterName = "Random";

    /// <summary>In seconds; at 0 it rolls in every frame.</summary>
    [Authored]
    public float interval;

    /// <summary>The highest roll.</summary>
    [Authored]
    public float multiplier = 1;

    private Animator animator = null!;
    private int RandomKey;
    private float nextRoll;

    void IOnCreated.OnCreated()
    {
        animator = this.GetComponentOrThrow<Animator>();
        RandomKey = Animator.Hash(ParameterName);
        if (animator.HasProperty(RandomKey))
            return;
        Log.Warning($"DiceRoll is attached to an animator that has no '{ParameterName}' parameter.");
        enabled = false;
    }

    void IEveryFrame.EveryFrame()
    {
        if (Clock.Time < nextRoll)
            return;
        animator.SetFloat(RandomKey, Random.Shared.NextSingle() * multiplier);
        nextRoll = Clock.Time + interval;
    }
}
