namespace Stage.UI;

/// <summary>Fills its rectangle with a colour, a gradient or a whole <see cref="PanelLook"/> with edges and shadows.</summary>
public sealed class Panel() : Graphic
{
    private static readonly PanelLook Blank = PanelLook.Plain(Colour.White);

    public Panel(PanelLook look) : this() => Look = look;

    public Panel(Fill fill, float radius = 0) : this(PanelLook.Plain(fill, radius))
    {
    }

    /// <summary>Without one of its own it is a plain rectangle in its <see cref="Graphic.Colour"/>.</summary>
    [Authored]
    public PanelLook Look { get; set => Repaint(ref field, value); } = Blank;

    protected internal override Rect PaintedArea => Rectangle.Area.Grown(Look.Reach);

    protected internal override void Paint(Painter painter) => painter.Panel(Rectangle.Area, Look, Colour);
}
