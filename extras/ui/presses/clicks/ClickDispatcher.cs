/*
 * Supplies the limits for clicks and long presses, and the factories that build a mouse processor
 * and a single-touch processor for a target. Each processor is handed this dispatcher along with
 * its target, and the dispatcher offers the limits as IClickConfig.
 */
using Stage;
using zyv.core.input.transforms;
using zyv.core.util;

namespace zyv.core.input.click;

/// <summary>Tells objects with colliders, and those above them, of clicks and long presses: <c>transform.AddListener&lt;ClickedEvent&gt;(OnClicked)</c>.</summary>
public sealed class ClickDispatcher : PressDispatcher, IClickConfig
{
    [Authored] internal float clickSlopInches = 0.3f;
    [Authored] internal float clickTimeout = 0.25f;
    [Authored] internal float clickConsecutiveSlopInches = 0.3f;
    [Authored] internal float clickConsecutiveTimeout = 0.25f;
    [Authored] internal float longPressSlopInches = 0.3f;
    [Authored] internal float longPressTimeout = 0.25f;

    /// <summary>
    /// Inches become pixels at each read, so a changed setting or DPI counts from the next read on:
    /// 0.3 inches at 200 DPI give 60 pixels.
    /// </summary>
    public float ClickSlop => clickSlopInches * ScreenResolution.DPI;

    public float ClickTimeout => clickTimeout;

    public float ClickConsecutiveSlop => clickConsecutiveSlopInches * ScreenResolution.DPI;

    public float ClickConsecutiveTimeout => clickConsecutiveTimeout;

    public float LongPressTimeout => longPressTimeout;

    public float LongPressSlop => longPressSlopInches * ScreenResolution.DPI;

    public static ClickDispatcher Find() => Finder.FindOrThrow<ClickDispatcher>();

    protected override PressProcessors[] MakeProcessors() =>
    [
        new(target => new MouseClickProcessor(target, this)),
        new(target => new SingleTouchClickProcessor(target, this)),
    ];
}
