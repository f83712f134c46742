using System.Collections;
using Stage;
using Stage.Animation;

namespace zyv.core.animation;

/// <summary>Sets or clears one flag of its animator, and blocks until the animation that follows has played.</summary>
public class BoolBlockingAnimation : BlockingAnimation, IOnCreated
{
    [Authored]
    public string boolName = "Visible";

    [Authored]
    public bool debugLogWhileBlocking;

    [Authored]
    private Animator? animator;

    private bool? delayedSet;

    /// <summary>Without one, that of its own object. What was set while there was none is handed to it.</summary>
    public Animator? Animator
    {
        get => animator;
        set
        {
            animator = value;
            if (delayedSet is not { } on)
                return;
            delayedSet = null;
            SetBool(on);
        }
    }

    public string BoolName => boolName;

    private int parameterHash => Animator.Hash(boolName);

    public void SetBool(bool on)
    {
        BlockAnimation();
        if (animator.IsLive())
            animator.SetBool(parameterHash, on);
        else
            delayedSet = on;
    }

    public void SetOn() => SetBool(true);

    public void SetOff() => SetBool(false);

    public IEnumerator SetAndBlock(bool on) => BeginAndBlock(() => SetBool(on), debugLogWhileBlocking);

    void IOnCreated.OnCreated() => Animator = animator.OrNone() ?? Get<Animator>();
}
