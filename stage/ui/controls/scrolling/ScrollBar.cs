using System.Collections;
using Stage.Events;

namespace Stage.UI;

/// <summary>
/// Shows which part of something long is in view, and moves it: by the handle, or page by page while the track is held.
/// Upright with 1 at the top unless told otherwise. Keys pass it by, since a selected row scrolls into view by itself; give it a
/// <see cref="Selectable.Navigation"/> beside a text that has no rows.
/// </summary>
public class ScrollBar : TrackControl
{
    private const float PagesForAnArrow = 0.25f;

    [Authored] private float value;
    [Authored] private float size = 0.2f;
    private Routine? paging;
    private float? grabbedAt;

    public ScrollBar() : base(TrackDirection.BottomToTop) => Navigation = new Navigation(NavigationMode.None);

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (float.IsNaN(value))
                return;
            if (View.IsLive() && View.IsActiveAndEnabled)
                View.ScrollAlong(Axis, Scalar.Clamp01(value));
            else
                Show(value, Size);
        }
    }

    /// <summary>How much of the whole is in view: at 1 there is nothing to scroll.</summary>
    public float Size
    {
        get => size;
        set => Show(Value, value);
    }

    /// <summary>However long the list, the handle stays long enough to be grabbed.</summary>
    [Authored]
    public float ShortestHandle { get; set; } = 24;

    /// <summary>Of which it is a bar. That has the last word on the value.</summary>
    internal ScrollView? View { get; set; }

    private float HandleLength => Scalar.Clamp01(MathF.Max(Size, ShortestHandle / MathF.Max(1, Track.Size.Along(Axis))));

    private float HandleStart => Value * (1 - HandleLength);

    private float Page => Size < 1 ? MathF.Max(Size, 0.001f) / (1 - Size) : 0;

    public override void OnPointerDown(PointerEventData pointer)
    {
        base.OnPointerDown(pointer);
        if (!Accepts(pointer) || FractionAt(pointer.Position) is not { } fraction)
            return;
        var side = SideOf(fraction);
        grabbedAt = side == 0 ? fraction - HandleStart : null;
        paging?.Stop();
        if (side != 0)
            paging = StartRoutine(PageTowards(pointer, side));
    }

    internal void Show(float newValue, float newSize)
    {
        var before = value;
        (value, size) = (Scalar.Clamp01(newValue), Scalar.Clamp01(newSize));
        PlaceParts();
        if (value != before)
            onChanged.Raise(value);
    }

    private protected override void PlaceParts()
    {
        if (Owner is not null)
            Span(Handle, HandleStart, HandleStart + HandleLength);
    }

    private protected override void DragTo(float fraction)
    {
        if (grabbedAt is { } grabbed && HandleLength < 1)
            Value = (fraction - grabbed) / (1 - HandleLength);
    }

    private protected override void Nudge(float sign) => Value += sign * Page * PagesForAnArrow;

    private int SideOf(float fraction) => fraction < HandleStart ? -1 : fraction > HandleStart + HandleLength ? 1 : 0;

    /// <summary>Rests once the handle is under the pointer, and never turns back.</summary>
    private IEnumerator PageTowards(PointerEventData pointer, int side)
    {
        var repeater = new Repeater();
        repeater.Begin();
        for (var isDue = true; State.IsPressed; isDue = repeater.IsDue())
        {
            if (isDue && FractionAt(pointer.Position) is { } fraction && SideOf(fraction) == side)
                Value += side * Page;
            yield return null;
        }
    }
}
