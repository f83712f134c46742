using Stage;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>
/// Looks of one shape, each fading in over those before it. What is wholly covered is left out: outlines painted over each
/// other would lose their soft pixels and look jagged.
/// </summary>
internal sealed class Coats : Graphic
{
    [Authored] private readonly List<(PanelLook Look, float Amount)> coats = [];

    public Coats() => BlocksRays = false;

    public int Count => coats.Count;

    protected override Rect PaintedArea => Rectangle.Area.Grown(coats[FirstSeen].Look.Reach + 1);

    private int FirstSeen => Math.Max(0, coats.FindLastIndex(static coat => coat.Amount >= 1));

    public void Add(PanelLook look) => coats.Add((look, 1));

    public void Show(int index, float amount)
    {
        var coat = coats[index];
        Repaint(ref coat.Amount, amount);
        coats[index] = coat;
    }

    protected override void Paint(Painter painter)
    {
        for (var index = FirstSeen; index < coats.Count; index++)
            painter.Panel(Rectangle.Area, coats[index].Look, Colour with { A = Colour.A * coats[index].Amount });
    }
}
