using Stage.Events;

namespace Stage.UI;

/// <summary>From the end with the lowest value to the end with the highest.</summary>
public enum TrackDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}

/// <summary>What slider and scroll bar share: a handle that pointers and arrows move along a track.</summary>
public abstract class TrackControl : ValueControl<float>, IOnDragPossible, IOnDrag
{
    [Authored] private TrackDirection direction;

    private protected TrackControl(TrackDirection direction) => this.direction = direction;

    public TrackDirection Direction
    {
        get => direction;
        set
        {
            var before = Axis;
            direction = value;
            if (!Life.HasFlag(LifeFlags.Created))
                return;
            if (Axis != before)
                TurnParts();
            PlaceParts();
        }
    }

    /// <summary>Is moved by its anchors, within its parent: that is the track.</summary>
    [Authored]
    public RectangleTransform? Handle { get; set; }

    protected override bool StaysPressedOutside => true;

    private protected virtual RectangleTransform Track => Handle.OrNone()?.Parent as RectangleTransform ?? (RectangleTransform)transform;

    private protected Axis Axis => direction is TrackDirection.LeftToRight or TrackDirection.RightToLeft ? Axis.Horizontal : Axis.Vertical;

    private bool IsReversed => direction is TrackDirection.RightToLeft or TrackDirection.TopToBottom;

    public override void OnActivated()
    {
        base.OnActivated();
        PlaceParts();
    }

    public void OnDragPossible(PointerEventData pointer) => pointer.UsesDragThreshold = false;

    public void OnDrag(PointerEventData pointer)
    {
        if (Accepts(pointer) && FractionAt(pointer.Position) is { } fraction)
            DragTo(fraction);
    }

    /// <summary>Arrows along the track change the value; those across it lead on.</summary>
    public override void OnMove(MoveEventData move)
    {
        var push = move.Direction.ToVector().Along(Axis);
        if (push == 0 || !IsUsable)
        {
            base.OnMove(move);
            return;
        }
        move.Use();
        Nudge(IsReversed ? -push : push);
    }

    internal override void Prepare(SceneObject owner) => Element.GiveRectangle(owner);

    private protected abstract void PlaceParts();

    private protected virtual void TurnParts() => Turn(Handle);

    private protected abstract void DragTo(float fraction);

    private protected abstract void Nudge(float sign);

    /// <summary>0 at the start of the track and 1 at its end; it goes on beyond both.</summary>
    private protected float? FractionAt(Vector2 screenPoint)
    {
        var track = Track;
        if (track.Size.Along(Axis) <= 0 || !track.TryScreenToLocal(screenPoint, out var point))
            return null;
        var fraction = (point - track.Area.Corner).Along(Axis) / track.Size.Along(Axis);
        return IsReversed ? 1 - fraction : fraction;
    }

    /// <summary>What its anchors said across the old direction, they now say across the new one.</summary>
    private protected static void Turn(RectangleTransform? part)
    {
        if (part.IsLive())
            part.Hang(new(part.AnchorMin.Y, part.AnchorMin.X), new(part.AnchorMax.Y, part.AnchorMax.X), part.AnchoredPosition, part.SizeDelta);
    }

    /// <summary>Hangs a part between two fractions of the track.</summary>
    private protected void Span(RectangleTransform? part, float from, float to)
    {
        if (!part.IsLive())
            return;
        var (low, high) = IsReversed ? (1 - to, 1 - from) : (from, to);
        part.Hang(part.AnchorMin.With(Axis, low), part.AnchorMax.With(Axis, high), part.AnchoredPosition, part.SizeDelta);
    }
}
