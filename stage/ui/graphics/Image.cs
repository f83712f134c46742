namespace Stage.UI;

/// <summary>
/// Shows a sprite in its rectangle; one with a border in nine pieces, whose corners keep their size. Without a sprite it
/// shows nothing.
/// </summary>
public sealed class Image() : Graphic, ISizeSource
{
    public Image(Sprite? sprite) : this() => Sprite = sprite;

    [Authored]
    public Sprite? Sprite
    {
        get;
        set
        {
            if (Repaint(ref field, value))
                Relayout();
        }
    }

    /// <summary>The sprite keeps its proportions and lies in the middle of the rectangle.</summary>
    [Authored]
    public bool KeepsAspect { get; set => Repaint(ref field, value); }

    /// <summary>The sprite keeps its proportions and fills the whole rectangle; what stands out is cut off.</summary>
    [Authored]
    public bool Covers { get; set => Repaint(ref field, value); }

    /// <summary>How much of it is seen, from 0 to 1: a bar, or the face of a timer.</summary>
    [Authored]
    public float FillAmount { get; set => Repaint(ref field, Scalar.Clamp01(value)); } = 1;

    [Authored]
    public FillDirection FillDirection { get; set => Repaint(ref field, value); }

    /// <summary>From 0, all there, to 1, all gone: it crumbles instead of fading.</summary>
    [Authored]
    public float Dissolve { get; set => Repaint(ref field, value); }

    /// <summary>The size that the artist gave the sprite.</summary>
    public Vector2 NativeSize => Sprite.IsLive() ? Sprite.Area.Size : Vector2.Zero;

    public void SetNativeSize() => Rectangle.Size = NativeSize;

    /// <summary>A sprite in nine pieces is the ground of something else, which shall decide the size.</summary>
    public SizeWish Measure(Axis axis) =>
        new(Preferred: (Sprite.IsLive() && Sprite.Border != default ? Sprite.Border.Total : NativeSize).Along(axis));

    protected internal override void Paint(Painter painter)
    {
        if (!Sprite.IsLive() || FillAmount <= 0)
            return;

        var area = Rectangle.Area;
        var (across, down) = (area.Width / NativeSize.X, area.Height / NativeSize.Y);
        if (KeepsAspect)
            area = Rect.Around(area.Centre, NativeSize * Math.Min(across, down));
        if (FillAmount < 1)
            PushFilledPart(painter, area);
        else if (Covers)
            painter.PushClip(area);
        painter.Image(Sprite, Covers ? Rect.Around(area.Centre, NativeSize * Math.Max(across, down)) : area, new ImageLook(Colour) { Dissolve = Dissolve });
        if (FillAmount < 1 || Covers)
            painter.Pop();
    }

    private void PushFilledPart(Painter painter, Rect area)
    {
        var (width, height) = area.Size * FillAmount;
        if (FillDirection is FillDirection.Clockwise or FillDirection.CounterClockwise)
        {
            painter.PushSector(area, 360 * (FillDirection == FillDirection.Clockwise ? FillAmount : -FillAmount));
            return;
        }
        painter.PushClip(FillDirection switch
        {
            FillDirection.LeftToRight => area with { Width = width },
            FillDirection.RightToLeft => area with { X = area.Right - width, Width = width },
            FillDirection.BottomToTop => area with { Height = height },
            _ => area with { Y = area.Top - height, Height = height },
        });
    }
}

/// <summary>The way an image fills. The round ones begin at twelve o'clock.</summary>
public enum FillDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
    Clockwise,
    CounterClockwise,
}
