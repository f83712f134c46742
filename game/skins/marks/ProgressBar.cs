using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>How far somebody has come, and what was won just now. Both are fractions of the whole way.</summary>
internal sealed class ProgressBar : Graphic
{
    private static readonly PanelLook Groove = Bar(Palette.Hex(0xddcba2));
    private static readonly PanelLook DarkGroove = Paints.Lined(Palette.Hex(0x14202f), Paints.Round, Paints.Line(Palette.BrassDark, 1.4f));
    private static readonly (PanelLook Done, PanelLook Won) Yours = (Bar(Palette.Brass), Bar(Palette.Hex(0xffd25e)));
    private static readonly (PanelLook Done, PanelLook Won) Theirs = (Bar(Palette.Opponent), Bar(Palette.Hex(0x9fe6d2)));

    [Authored]
    public float Done { get; set => Repaint(ref field, value); }

    /// <summary>Follows behind what is <see cref="Done"/>, in a brighter colour.</summary>
    [Authored]
    public float NewlyWon { get; set => Repaint(ref field, value); }

    /// <summary>In the opponent's colour and from the right, to meet the player's bar.</summary>
    [Authored]
    public bool IsOpponents { get; set => Repaint(ref field, value); }

    /// <summary>There a light groove would look like a full bar.</summary>
    [Authored]
    public bool IsOnLacquer { get; set => Repaint(ref field, value); }

    protected override Rect PaintedArea => Rectangle.Area.Grown(Groove.Reach);

    protected override void Paint(Painter painter)
    {
        var looks = IsOpponents ? Theirs : Yours;
        painter.Panel(Rectangle.Area, IsOnLacquer ? DarkGroove : Groove, Colour);
        if (NewlyWon > 0)
            PaintUpTo(Done + NewlyWon, looks.Won, painter);
        if (Done > 0)
            PaintUpTo(Done, looks.Done, painter);
    }

    private static PanelLook Bar(Colour colour) => Paints.Inked(colour, Paints.Round, 2.2f);

    // The least bit is a whole bead, so that the round end never pokes out of the groove.
    private void PaintUpTo(float fraction, PanelLook look, Painter painter)
    {
        var area = Rectangle.Area;
        var width = Scalar.Lerp(area.Height, area.Width, fraction);
        painter.Panel(area with { X = IsOpponents ? area.Right - width : area.X, Width = width }, look, Colour);
    }
}
