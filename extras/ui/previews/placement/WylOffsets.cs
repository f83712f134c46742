using Stage;
using Stage.UI;
using zyv.core.input;

namespace zyv.core.ui.wyl.implementations;

/// <summary>What the offsets share: the canvas that gives them their units.</summary>
public abstract class WylOffset : Component, IWylContentPositionOffsetSource, IOnStarted
{
    /// <summary>Without one, the topmost above it.</summary>
    [Authored]
    public Canvas? wylCanvas;

    /// <summary>Then no finger hides anything.</summary>
    private protected static bool IsMouseInUse => InputManager.Find().Cursor is not null;

    public abstract void OffsetContentScreenPosition(IWylContent content, IWylSource source, ref Vector2 contentScreenPosition);

    public virtual void OnStarted() => wylCanvas = wylCanvas.OrNone() ?? GetAbove<Canvas>()?.Root;

    /// <param name="isFactored">The offset counts in widths and heights of the source, not in units of the canvas.</param>
    private protected Vector2 InPixels(Vector2 offset, bool isFactored, IWylSource source) =>
        isFactored ? offset * source.GetCurrentScreenRect().Size : ZELUUtil.CanvasVectorToScreenVector(offset, wylCanvas!);
}

/// <summary>The same shift everywhere, for mouse and finger alike.</summary>
public sealed class WylOffsetSimple : WylOffset
{
    [Authored]
    public Vector2 wylPositionOffset;

    /// <summary>It counts in widths and heights of the source, not in units of the canvas.</summary>
    [Authored]
    public bool offsetIsFactored;

    public override void OffsetContentScreenPosition(IWylContent content, IWylSource source, ref Vector2 contentScreenPosition) =>
        contentScreenPosition += InPixels(wylPositionOffset, offsetIsFactored, source);
}

/// <summary>A shift for each part of the screen. The part that holds most of the source decides; of equals, the first.</summary>
public sealed class WylOffsetPositionByScreenSegment : WylOffset
{
    [Authored]
    public bool forTouchModeOnly = true;

    [Authored]
    public OffsetByScreenSegment[] offsetsByScreenSegments = [];

    public override void OffsetContentScreenPosition(IWylContent content, IWylSource source, ref Vector2 contentScreenPosition)
    {
        if (forTouchModeOnly && IsMouseInUse)
            return;

        var sourceArea = source.GetCurrentScreenRect();
        (OffsetByScreenSegment? Segment, float Overlap) best = (null, 0);
        foreach (var segment in offsetsByScreenSegments)
        {
            if (!segment.screenSegmentRect.IsLive())
                continue;
            var shared = ScreenRect.Intersection((ScreenRect)segment.screenSegmentRect.ScreenArea, sourceArea);
            if (shared.Width * shared.Height > best.Overlap)
                best = (segment, shared.Width * shared.Height);
        }
        if (best.Segment is { } chosen)
            contentScreenPosition += InPixels(chosen.offset, chosen.offsetIsFactored, source);
    }

    public sealed class OffsetByScreenSegment
    {
        [Authored] public RectangleTransform? screenSegmentRect;
        [Authored] public Vector2 offset;

        /// <inheritdoc cref="WylOffsetSimple.offsetIsFactored"/>
        [Authored] public bool offsetIsFactored = true;
    }
}

/// <summary>Moves the content sideways off its source, towards the half of the screen that the source is not in.</summary>
public sealed class WylOffsetToAvoidSourceOverlap : WylOffset
{
    [Authored]
    public bool forTouchModeOnly = true;

    /// <summary>One shift clears the source, unless that is wider than the content.</summary>
    [Authored]
    public int maxAttempts = 1;

    public override void OnStarted()
    {
        base.OnStarted();
        if (wylCanvas is null)
            Log.Error($"No wylCanvas serialized or found in parent on {Name}");
    }

    public override void OffsetContentScreenPosition(IWylContent content, IWylSource source, ref Vector2 contentScreenPosition)
    {
        if (!wylCanvas.IsLive() || (forTouchModeOnly && IsMouseInUse))
            return;

        var sourceArea = source.GetCurrentScreenRect();
        var goesRight = sourceArea.Center.X < wylCanvas.PixelRect.Size.X / 2;
        for (var attempt = 0; attempt < maxAttempts; attempt++)
        {
            var area = content.GetScreenAreaOccupiedAtRootPosition(contentScreenPosition);
            if (ScreenRect.Intersection(area, sourceArea) is not { Width: > 0 } shared)
                return;
            contentScreenPosition += new Vector2(goesRight ? shared.Right - area.Left : shared.Left - area.Right, 0);
        }
    }
}
