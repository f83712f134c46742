using System.Collections;
using Stage;
using zyv.core.animation;
using zyv.core.commands;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>On a template's root: opens and closes it by one flag of an animator. Without an animation, both take no time.</summary>
public class VisibilityPromptAnimator : PromptBehaviour
{
    /// <summary>When it has fully opened.</summary>
    [Authored]
    public readonly WiredEvent onOpen = new();

    /// <summary>When it has fully closed.</summary>
    [Authored]
    public readonly WiredEvent onClose = new();

    [Authored]
    private BoolBlockingAnimation? blockingAnimation;

    public BoolBlockingAnimation? OpenAnimation { get => blockingAnimation; set => blockingAnimation = value; }

    public virtual IEnumerator AnimateOpen() => AnimateAndTell(open: true, onOpen);

    public IEnumerator AnimateClose() => AnimateAndTell(open: false, onClose);

    public IEnumerator Animate(bool open) => blockingAnimation.OrNone()?.SetAndBlock(open) ?? new Noop();

    private IEnumerator AnimateAndTell(bool open, WiredEvent done)
    {
        foreach (var wait in Animate(open))
            yield return wait;
        done.Raise();
    }
}
