using System.Collections;
using Stage;
using zyv.core.animation;
using zyv.core.commands;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>On a template's root: opens and closes it by two animations of their own. One that is missing takes no time.</summary>
public class PromptAnims : PromptBehaviour
{
    [Authored] private TriggeredBlockingAnimation? openAnimation;
    [Authored] private TriggeredBlockingAnimation? closeAnimation;

    public TriggeredBlockingAnimation? OpenAnimation { get => openAnimation; set => openAnimation = value; }

    public TriggeredBlockingAnimation? CloseAnimation { get => closeAnimation; set => closeAnimation = value; }

    public virtual IEnumerator AnimateOpen() => Play(openAnimation);

    public IEnumerator AnimateClose() => Play(closeAnimation);

    private static IEnumerator Play(TriggeredBlockingAnimation? animation) => animation.OrNone()?.TriggerAndBlock() ?? new Noop();
}
