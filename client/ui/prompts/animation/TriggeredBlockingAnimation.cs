using System.Collections;
using Stage;
using Stage.Animation;

namespace zyv.core.animation;

/// <summary>Starts an animation and blocks until it has played. Its parameter is a flag, not a trigger, and is never cleared here.</summary>
public class TriggeredBlockingAnimation : BlockingAnimation, IOnCreated
{
    [Authored]
    public string triggerName = "";

    [Authored]
    public bool debugLogWhileBlocking;

    /// <summary>Without one, that of its own object.</summary>
    [Authored]
    public Animator? Animator { get; set; }

    public string TriggerName => triggerName;

    private int parameterHash => Animator.Hash(triggerName);

    public void Trigger()
    {
        BlockAnimation();
        (Animator.OrNone() ?? this.GetComponentOrThrow<Animator>()).SetBool(parameterHash, true);
    }

    public IEnumerator TriggerAndBlock() => BeginAndBlock(Trigger, debugLogWhileBlocking);

    void IOnCreated.OnCreated() => Animator = Animator.OrNone() ?? Get<Animator>();
}
