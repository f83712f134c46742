using Stage;
using Stage.UI;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.context;

namespace zyv.core.input;

/// <summary>What the scrollers share: a view's bar, and the step by which an axis moves it.</summary>
internal sealed class AxisScrolling(ScrollView scrollRect, ScrollBar scrollBar, Axis scrollAxis, InputDetector inputDetector)
{
    /// <summary>For the first active view on or below the scroller; none without one, or without a bar along that axis.</summary>
    public static AxisScrolling? Find(Component scroller, Axis axis)
    {
        var detector = CurrentEvents.Require<InputDetector>();
        return scroller.GetBelow<ScrollView>() is { } view && (axis == Axis.Vertical ? view.VerticalBar : view.HorizontalBar) is { } bar
            ? new AxisScrolling(view, bar, axis, detector)
            : null;
    }

    /// <param name="inputId">Of the axis, which is read anew.</param>
    /// <param name="maxStep">How far the content moves at full deflection.</param>
    public void Step(string inputId, float maxStep)
    {
        if (!scrollRect.IsLive() || !scrollBar.IsLive() || scrollRect.Content.OrNone() is not { } content)
            return;

        var (push, length) = (inputDetector.GetAxisValue(inputId), scrollAxis == Axis.Vertical ? content.Height : content.Width);
        var sign = scrollBar.Direction is TrackDirection.RightToLeft or TrackDirection.TopToBottom ? -1 : 1;
        if (!Scalar.Approximately(push, 0) && length > 0)
            scrollBar.Value += push * maxStep * sign / length;
    }
}
