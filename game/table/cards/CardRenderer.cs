using Stage;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>
/// Paints a card with its shadow and its signs as one sheet, so that no neighbour can slip in between.
/// <see cref="Renderer.Picture"/> is the face; without one, while it is covered, and from behind, it shows the back.
/// </summary>
internal sealed class CardRenderer : Renderer
{
    private const float CornerRadius = 10;
    private const float Reach = 22;

    private static readonly Rect Area = Rect.Around(Vector2.Zero, CardLook.Size);

    // Above the index strip: in a hand, the next card covers the rest.
    private static readonly Rect TickArea = Rect.Around(new Vector2(Area.Left + 22, Area.Top + 5), new Vector2(28, 28));
    private static readonly PanelLook TickDisc = Paints.Inked(Palette.Opponent, Paints.Round);
    private static readonly PanelLook FocusRing = Paints.FocusRing(CornerRadius);
    private static readonly Colour UnderVeil = new(0.52f, 0.565f, 0.57f);

    /// <summary>In the units of a card's drawing, which is 250 wide: the two become pixels together.</summary>
    public static PanelLook Shadow { get; } = new() { Radius = 17, Shadows = [new Shadow(Palette.Hex(0x020a0e).At(0.5f), Blur: 13, new Vector2(0, -13))] };

    [Authored]
    public bool CastsShadow { get; set => Change(ref field, value); } = true;

    [Authored]
    public bool IsCovered { get; set => Change(ref field, value); }

    public PanelLook? Halo { get; set => Change(ref field, value); }

    public bool IsVeiled { get; set => Change(ref field, value); }

    public bool IsTicked { get; set => Change(ref field, value); }

    public bool HasFocus { get; set => Change(ref field, value); }

    /// <summary>Another face that is swept over its own as by a clock's hand, so far.</summary>
    public (Sprite Face, float Share)? Guise { get; set => Change(ref field, value); }

    public override Rect LocalArea => Area.Grown(Reach);

    public static PanelLook HaloOf(Colour colour, float width = 1) => Paints.Lined(null, CornerRadius, Paints.Halo(colour, width));

    public override void Paint(Painter painter)
    {
        var side = Picture.IsLive() && !IsCovered && !painter.IsMirrored ? Picture : CardPictures.Back;
        var look = new ImageLook(IsVeiled ? Colour * UnderVeil : Colour) { Backing = CastsShadow ? Shadow : null };
        painter.Image(side, Area, look);
        if (side == Picture && Guise is var (guise, share))
            PaintGuise(painter, guise, share, look);

        var fade = Colour.White.At(Colour.A);
        if (Halo is not null)
            painter.Panel(Area, Halo, fade);
        if (HasFocus)
            painter.Panel(Area, FocusRing, fade);
        if (IsTicked)
        {
            painter.Panel(TickArea, TickDisc, fade);
            painter.Image(Art.Icon("tick"), TickArea.Grown(-5), new ImageLook(Palette.Ink * fade));
        }
    }

    private void PaintGuise(Painter painter, Sprite guise, float share, in ImageLook look)
    {
        painter.PushClip(Area.Grown(-2), CornerRadius);
        if (share < 1)
            painter.PushSector(Area, 360 * share);
        painter.Image(guise, Area, look);
        if (share < 1)
            painter.Pop();
        painter.Pop();
    }
}
