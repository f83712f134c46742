namespace Stage.UI;

/// <summary>What happens at the ends of a <see cref="ScrollView"/>.</summary>
public enum ScrollMovement
{
    /// <summary>A drag can pull the content past its end, and it springs back.</summary>
    Elastic,

    Clamped,

    /// <summary>There are no ends.</summary>
    Unrestricted,
}

/// <summary>
/// Moves content that is larger than its viewport: by wheel, drag, scroll bars and code. The viewport is the content's parent and
/// usually has a <see cref="Mask"/>. Pointers need a graphic to hit, also between the rows: a <see cref="HitArea"/> will do.
/// </summary>
public sealed partial class ScrollView : Element, IOnActivated, IOnDeactivated, IAfterEveryFrame
{
    // Less than this is rounding, and nothing to scroll.
    private const float Slight = 0.01f;

    private static readonly Vector2 TopLeft = new(0, 1);

    // Also what the position is said to be while there is nothing to scroll.
    private Vector2 toldPosition = TopLeft;

    // The content moves by whole pixels, and this is what it still owes: else letters and panels round apart, and the rows tremble.
    private Vector2 partOfAPixel;

    /// <summary>While it is smaller than the viewport, its pivot says where it rests: at the top for <see cref="Place.AlongTop"/>.</summary>
    [Authored]
    public RectangleTransform? Content { get; set; }

    [Authored]
    public bool ScrollsHorizontally { get; set; }

    [Authored]
    public bool ScrollsVertically { get; set; } = true;

    [Authored]
    public ScrollMovement Movement { get; set; }

    [Authored]
    public ScrollBar? HorizontalBar { get; set; }

    [Authored]
    public ScrollBar? VerticalBar { get; set; }

    /// <summary>Units for one notch of the wheel.</summary>
    [Authored]
    public float WheelStep { get; set; } = 90;

    /// <summary>Brings a control into view when keys or a gamepad select it.</summary>
    [Authored]
    public bool FollowsSelection { get; set; } = true;

    /// <summary>Raised with the new <see cref="Position"/>, whatever changed it.</summary>
    [Authored]
    public WiredEvent<Vector2> onChanged { get; } = new();

    public RectangleTransform Viewport => Content.OrNone()?.Parent as RectangleTransform ?? Rectangle;

    /// <summary>0 at the left and at the bottom, 1 at the right and at the top. Rows that were added in this frame count already.</summary>
    public Vector2 Position
    {
        get
        {
            LayOut();
            return FindPosition();
        }
        set
        {
            LayOut();
            JumpTo(value);
        }
    }

    public float HorizontalPosition
    {
        get => Position.X;
        set => ScrollAlong(Axis.Horizontal, value);
    }

    /// <summary>1 at the top.</summary>
    public float VerticalPosition
    {
        get => Position.Y;
        set => ScrollAlong(Axis.Vertical, value);
    }

    private Vector2 ContentSize => Content.IsLive() ? Content.Size * Content.LocalScale.XY : Vector2.Zero;

    /// <summary>By how much the content is larger than the viewport.</summary>
    private Vector2 Overflow => Vector2.Max(ContentSize - Viewport.Size, Vector2.Zero);

    /// <summary>How far the view is from the content's bottom left: between nothing and <see cref="Overflow"/> unless overdrawn.</summary>
    private Vector2 Offset
    {
        get
        {
            if (!Content.IsLive())
                return Vector2.Zero;
            var size = ContentSize;
            var spare = Vector2.Max(Viewport.Size - size, Vector2.Zero);
            return Viewport.Area.Corner + (spare + size) * Content.Pivot - Content.LocalPosition.XY + partOfAPixel;
        }
        set
        {
            var way = OnOwnAxes(value - Offset);
            if (!Content.IsLive() || way.Length < Slight)
                return;

            var scale = GetAbove<Canvas>()?.Scale is > 0 and var pixelsPerUnit ? pixelsPerUnit : 1;
            var wanted = way + partOfAPixel;
            var inWholePixels = new Vector2(MathF.Round(wanted.X * scale), MathF.Round(wanted.Y * scale)) / scale;
            partOfAPixel = wanted - inWholePixels;
            Content.AnchoredPosition -= inWholePixels;
        }
    }

    internal void ScrollAlong(Axis axis, float position) => Position = Position.With(axis, position);

    void IOnActivated.OnActivated()
    {
        HorizontalBar?.View = this;
        VerticalBar?.View = this;
    }

    void IOnDeactivated.OnDeactivated()
    {
        Stop();
        dragStart = null;
    }

    void IAfterEveryFrame.AfterEveryFrame()
    {
        LayOut();
        Move(Clock.UnscaledFrameTime);
        Tell(FindPosition());
    }

    private void LayOut()
    {
        if (IsActiveAndEnabled)
            Owner!.World?.Layout.Run();
        else
            Content.OrNone()?.LayOutNow();
    }

    private Vector2 OnOwnAxes(Vector2 way) => new(ScrollsHorizontally ? way.X : 0, ScrollsVertically ? way.Y : 0);

    private Vector2 Within(Vector2 offset) =>
        Movement == ScrollMovement.Unrestricted ? offset : Vector2.Min(Vector2.Max(offset, Vector2.Zero), Overflow);

    private void JumpTo(Vector2 position)
    {
        Stop();
        if (Movement != ScrollMovement.Unrestricted)
            position = new Vector2(Scalar.Clamp01(position.X), Scalar.Clamp01(position.Y));
        Offset = position * Overflow;
        Tell(position);
    }

    private Vector2 FindPosition()
    {
        var (offset, overflow) = (Offset, Overflow);
        return new Vector2(Along(Axis.Horizontal), Along(Axis.Vertical));

        float Along(Axis axis)
        {
            var (way, whole, told) = (offset.Along(axis), overflow.Along(axis), toldPosition.Along(axis));
            if (whole < Slight || MathF.Abs(way - told * whole) < 2 * Slight)
                return told;
            return MathF.Abs(way) < 2 * Slight ? 0 : MathF.Abs(way - whole) < 2 * Slight ? 1 : way / whole;
        }
    }

    private void Tell(Vector2 position)
    {
        var isNew = !position.Equals(toldPosition);
        toldPosition = position;
        ShowOn(HorizontalBar, Axis.Horizontal);
        ShowOn(VerticalBar, Axis.Vertical);
        if (isNew)
            onChanged.Raise(position);
    }

    private void ShowOn(ScrollBar? bar, Axis axis)
    {
        if (!bar.IsLive())
            return;
        bar.View = this;
        bar.Show(toldPosition.Along(axis), Overflow.Along(axis) < Slight ? 1 : Viewport.Size.Along(axis) / ContentSize.Along(axis));
    }
}
