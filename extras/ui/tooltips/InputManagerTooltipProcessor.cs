/*
 * Keeps a snapshot of the tooltip under the pointer, which the getters refresh through UpToDate at
 * most once per frame. Press events only record or clear the lone finger; the next refresh turns
 * that finger or the cursor into a sample, and PointAt takes over the source found there.
 * OnStarted must have run before anything can be found.
 */
using Stage;
using zyv.core.data;
using zyv.core.events;
using zyv.core.input;

namespace zyv.core.ui.tooltips;

/// <summary>Finds the source under a mouse that holds no button, or the one on which a lone finger came down. It works only when it is asked.</summary>
public sealed class InputManagerTooltipProcessor : Component, ITooltipPressProcessor, IOnStarted, IOnDestroyed
{
    private readonly ChangeCount changes = new();
    private InputManager? input;
    private TouchPress? activeTouch;
    private InputSample? cachedSample;
    private ITooltipSource? currentTooltip;
    /// <summary>
    /// NaN while there is no tooltip, when the age is set to 0 without reading it.
    /// </summary>
    private float tooltipStartRealtime = float.NaN;
    private float tooltipAge;
    private int lastUpdated = -1;

    public ITooltipSource? CurrentTooltip => UpToDate().currentTooltip;

    /// <summary>In seconds.</summary>
    public float TooltipAge => UpToDate().tooltipAge;

    public bool TooltipIsTouch => CurrentTooltip is not null && activeTouch is not null;

    public ulong Version => UpToDate().changes.Version;

    public void OnStarted()
    {
        Log.Warning("InputManagerTooltipProcessor is obsolete. Use EventManagerTooltipProcessor instead.");
        input = InputManager.Find();
        input.AddListener<PressEvent>(FollowLoneFinger);
    }

    public void OnDestroyed() => input.RemoveListener<PressEvent>(FollowLoneFinger);

    /// <summary>
    /// Any other press event, such as a second finger coming down, clears the touch, and a press
    /// that isn't a touch leaves it null.
    /// </summary>
    private void FollowLoneFinger(PressEvent change) =>
        activeTouch = change is PressStartedEvent && input!.Presses.Count == 1 ? change.Press as TouchPress : null;

    private InputManagerTooltipProcessor UpToDate()
    {
        if (input is null || lastUpdated == Clock.FrameNumber)
            return this;

        lastUpdated = Clock.FrameNumber;
        // The cursor counts only while nothing is pressed; otherwise the sample stays where the
        // finger came down, however far it moves afterwards.
        var currentSample = input.Presses.Count == 0 && input.Cursor is { } cursor ? cursor : activeTouch?.Down;
        if (currentSample != cachedSample)
        {
            cachedSample = currentSample;
            PointAt(currentSample is { } sample ? GameObjectInputUtil.GetInterfaceFromSample<ITooltipSource>(sample) : null);
        }

        tooltipAge = currentTooltip is null ? 0 : Clock.UnscaledTime - tooltipStartRealtime;
        // The age grows with each refreshed frame, so the version must rise even if the source
        // stays the same.
        if (currentTooltip is not null)
            changes.Note();
        return this;
    }

    private void PointAt(ITooltipSource? source)
    {
        // Moving about within one source keeps its start time, so the age runs on.
        if (source == currentTooltip)
            return;

        currentTooltip = source;
        tooltipStartRealtime = source is null ? float.NaN : Clock.UnscaledTime;
        changes.Note();
    }
}
