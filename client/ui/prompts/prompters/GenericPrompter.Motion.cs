using System.Collections;
using Stage;
using Stage.UI;
using zyv.core.commands;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.zelu.commands;

namespace zyv.core.ui.prompt.prompters;

// How prompts come and go, and how keys are kept away meanwhile.
public sealed partial class GenericPrompter
{
    private readonly List<WithBlockingInputContext> blockingContexts = [];

    private IEnumerator Opening(SceneObject instance) =>
        instance.Get<PromptAnims>()?.AnimateOpen()
        ?? instance.Get<VisibilityPromptAnimator>()?.AnimateOpen()
        ?? new core.commands.Wait(fallbackFadeTimeSecs);

    private static IEnumerator Closing(SceneObject instance) =>
        instance.Get<PromptAnims>()?.AnimateClose() ?? instance.Get<VisibilityPromptAnimator>()?.AnimateClose() ?? new Noop();

    /// <summary>What is left to play once a prompt has closed and given up its place. What has faded by then doesn't flash up again.</summary>
    private IEnumerator? Leaving(CanvasGroup group) => currentPrompts.Count + pendingPrompts.Count > 0
        ? new FadeCanvasGroup(group, FadeCanvasGroup.FadeTypes.OpaqueToTransparent, fallbackFadeTimeSecs) { OpaqueAlpha = group.Alpha }
        : blockingCloseAnim.OrNone()?.TriggerAndBlock();

    private IEnumerator withInstanceScopedInputBlock(IEnumerator inner)
    {
        // What ends at once gets no block. Even one that came and went within a frame would move the focus and end an edit.
        using var steps = inner.GetEnumerator();
        if (!steps.MoveNext())
            yield break;

        using var block = new WithBlockingInputContext(RestOf(inner).AsCommand());
        blockingContexts.Add(block);
        try
        {
            while (block.MoveNext())
                yield return null;
        }
        finally
        {
            blockingContexts.Remove(block);
        }

        static IEnumerator RestOf(IEnumerator begun)
        {
            do
                yield return null;
            while (begun.MoveNext());
        }
    }

    // The contexts lie on a stack that outlives the scene.
    private void EndInputBlocks()
    {
        foreach (var block in blockingContexts.ToArray())
            block.Dispose();
    }
}
