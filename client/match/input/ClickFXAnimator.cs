using Stage;
using Stage.Animation;
using Stage.Events;

namespace ravirorade.match.input;

/// <summary>Answers a click on or below its object with one of two triggers: it chose something, or it didn't.</summary>
public class ClickFXAnimator : Component
{
    [Authored] public Animator? animator;
    [Authored] public string tickleClickParam = "";
    [Authored] public string selectClickParam = "";

    /// <param name="eventData">The click, or the submit of a key.</param>
    public virtual void HandleClickEvent(EventData eventData, bool wasSelection) =>
        animator.OrNone()?.SetTrigger(wasSelection ? selectClickParam : tickleClickParam);
}
