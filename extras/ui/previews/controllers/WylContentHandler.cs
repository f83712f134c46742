/*
 * Each change of source or content runs updateContentState, which stops the pending routine,
 * deactivates the current content and, if there is a source too, starts a new wait. Of several
 * changes within the delay, only the last leads to an activation. The base class then moves the
 * active content along with its source.
 */
using System.Collections;
using Stage;

namespace zyv.core.ui.wyl.implementations;

/// <summary>Hides the content whenever it or its source changes, and shows it again after a delay.</summary>
public class WylContentHandler : WylContentPositioner
{
    /// <summary>In game time.</summary>
    [Authored]
    public float activationDelaySeconds = 0.5f;

    private Routine? delayedActivation;

    protected override void start() => CurrentContent?.Deactivate();

    protected override void onCurrentSourceChanged(IWylSource? source) => updateContentState();

    protected override void onCurrentContentChanged(IWylContent? content) => updateContentState();

    protected virtual void updateContentState()
    {
        delayedActivation?.Stop();
        if (CurrentContent is not { } content)
            return;
        content.Deactivate();
        if (CurrentSource is { } source)
            delayedActivation = StartRoutine(ActivateAfterDelay(content, source));
    }

    private IEnumerator ActivateAfterDelay(IWylContent content, IWylSource source)
    {
        if (activationDelaySeconds > 0)
            yield return Wait.Seconds(activationDelaySeconds);
        if (!source.IsLive())
            yield break;
        content.Activate(source.SourceData);
        // Must follow Activate, because the base method skips inactive content.
        updateContentScreenPosition();
    }
}
