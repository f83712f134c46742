/*
 * Works only when it is read, with no timer of its own: ActiveTooltip and Version both run
 * updateTooltip first. That goes on only if the sum of the processors' versions has moved, then
 * takes the first live source in the order of the constructor's arguments and makes at most one
 * step, closing or opening. The source last pointed at is kept apart from the open one, together
 * with its delays and content version.
 */
using Stage;
using Vesk.utils;

namespace zyv.core.ui.zelu.tooltips;

/// <summary>
/// Decides which tooltip is open: that of the source under the first pointer that rests on one, once it has done so for long
/// enough. One always closes before the next opens. The version also follows the content.
/// </summary>
public class TooltipActivator(float cursorDelay, float touchDelay, params IEnumerable<ITooltipPressProcessor> processors) : VersionedModel
{
    private readonly ITooltipPressProcessor[] processors = [.. processors];
    private ulong cached;
    private ITooltipSource? activeTooltip;

    // The source last pointed at, open or not yet.
    private ITooltipSource? cachedTooltip;
    private ulong cachedTooltipVersion;
    private TooltipDelayOverride? delayOverride;

    public float CursorDelay { get; set; } = cursorDelay;

    public float TouchDelay { get; set; } = touchDelay;

    public ITooltipSource? ActiveTooltip
    {
        get
        {
            updateTooltip();
            return activeTooltip;
        }
    }

    public override ulong Version
    {
        get
        {
            updateTooltip();
            if (cachedTooltip?.Version is { } content && content != cachedTooltipVersion)
            {
                cachedTooltipVersion = content;
                markDirty();
            }
            return base.Version;
        }
    }

    private void updateTooltip()
    {
        if (!HaveProcessorsChanged())
            return;

        var pointer = Array.Find(processors, static processor => processor.CurrentTooltip.OrNone()?.gameObject.IsLive() == true);
        var candidate = pointer?.CurrentTooltip;
        if (candidate == activeTooltip)
            return;
        if (candidate != cachedTooltip)
            Remember(candidate);

        // Going from A to B takes two passes: this one closes A, and B can open only after the
        // processors' versions have moved again. With nothing open, the candidate can't be null
        // here, so there is a pointer.
        if (activeTooltip is not null)
            Show(null);
        else if (DelayFor(pointer!) <= pointer!.TooltipAge)
            Show(candidate);
    }

    private bool HaveProcessorsChanged()
    {
        var before = cached;
        cached = 0;
        foreach (var processor in processors)
            cached += processor.Version;
        return cached != before;
    }

    private void Remember(ITooltipSource? candidate)
    {
        cachedTooltip = candidate;
        // Taken now, so that only later changes of the content make Version mark the model dirty.
        cachedTooltipVersion = candidate?.Version ?? 0;
        delayOverride = candidate?.gameObject.Get<TooltipDelayOverride>();
    }

    private float DelayFor(ITooltipPressProcessor pointer)
    {
        var own = delayOverride.OrNone();
        var (special, usual) = pointer.TooltipIsTouch ? (own?.TouchDelay, TouchDelay) : (own?.CursorDelay, CursorDelay);
        // Without an override this compares null with 0, which is false, so the usual delay holds,
        // as it does for -1. An override of 0 counts.
        return special >= 0 ? special.Value : usual;
    }

    private void Show(ITooltipSource? tooltip)
    {
        activeTooltip = tooltip;
        markDirty();
    }
}
