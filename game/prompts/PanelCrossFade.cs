using System.Collections;
using Stage;
using zyv.core.animation;
using zyv.core.input.context;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Prompts;

/// <summary>
/// For a panel that another may follow, as a question follows the settings, or the curtain: it closes while the next one opens, so
/// that the night doesn't lift between them.
/// </summary>
internal sealed class PanelCrossFade : Component, IOutlastsPrompt
{
    public bool TakeOver()
    {
        if (Clock.SkipsAnimations)
            return false;
        Get<CreateInputContext>()!.enabled = false;
        StartRoutine(Close());
        return true;
    }

    private IEnumerator Close()
    {
        // The flow needs these frames to show the next one.
        yield return null;
        yield return null;
        yield return Get<BoolBlockingAnimation>()!.SetAndBlock(false);
        gameObject.Destroy();
    }
}
