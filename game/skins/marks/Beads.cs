/*
 * Paints a centred row of dots, the chosen one larger, and repaints through the setters of Count
 * and Chosen.
 */
using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>A bead for each choice or page, in the middle of its rectangle. They are left out where they have no room.</summary>
internal sealed class Beads : Graphic
{
    private const float Apart = 13;
    private const float Closest = 8;

    private static readonly PanelLook Lit = PanelLook.Plain(Palette.BrassDark, Paints.Round);
    private static readonly PanelLook Pale = PanelLook.Plain(Palette.Hex(0xcdbb93), Paints.Round);

    public Beads() => BlocksRays = false;

    [Authored]
    public int Count { get; set => Repaint(ref field, value); }

    [Authored]
    public int Chosen { get; set => Repaint(ref field, value); }

    protected override void Paint(Painter painter)
    {
        var area = Rectangle.Area;
        // At a width of 174, 20 beads get a step of 8 (8.7 rounded down); 22 would get 7, below
        // Closest, so none is painted. A Count of 0 doesn't throw in float division, and the loop
        // is skipped.
        var step = MathF.Floor(Math.Min(Apart, area.Width / Count));
        // With the odd sizes 7 and 5, the half puts left and right edges on whole units: three
        // beads round 87 start at 74.5.
        var first = MathF.Floor(area.Centre.X - step * (Count - 1) / 2) + 0.5f;
        for (var index = 0; index < Count && step >= Closest; index++)
        {
            var (look, size) = index == Chosen ? (Lit, 7) : (Pale, 5);
            painter.Panel(Rect.Around(new Vector2(first + index * step, area.Centre.Y + 0.5f), Vector2.One * size), look, Colour);
        }
    }
}
