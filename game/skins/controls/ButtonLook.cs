/*
 * Holds the looks of the four kinds of button as shared, immutable records: a panel for each
 * state, the style of the words and the lower edge. Inside the record, Brass and Danger mean its
 * own properties, so the colours of those names need the Palette prefix.
 */
using Stage;
using Tricks.Look;
using static Tricks.Look.Palette;
using static Tricks.Skins.Paints;

namespace Tricks.Skins;

/// <summary>One kind of button in all its states.</summary>
internal sealed record ButtonLook(PanelLook Rest, PanelLook Hovered, PanelLook Pressed, TextStyle Words)
{
    public static ButtonLook Brass { get; } = new(Pill(BrassFill, 2.6f), Pill(LitBrass, 2.6f), Pill(PressedBrass, 2.6f), Letters.Display(23))
    {
        LowerEdge = Pill(Hex(0x7c4f12), 2.6f),
        Depth = 5,
        Shines = true,
    };

    public static ButtonLook Plain { get; } = new(Pill(Porcelain), Pill(Colour.White), Pill(Hex(0xefe0c0)), Letters.Name)
    {
        LowerEdge = Pill(Hex(0xcbb68c)),
        Depth = 4,
    };

    /// <summary>
    /// Takes everything but the words from Plain, lower edge and depth included. It must stay below
    /// Plain: static initialisers run in textual order, and above it Plain would still be null.
    /// </summary>
    public static ButtonLook Danger { get; } = Plain with { Words = Letters.Name.In(Palette.Danger) };

    public static ButtonLook OnTable { get; } = new(
        Lined(Lacquer, Round, Line(Palette.Brass, 2)),
        Lined(Hex(0x16404b), Round, Line(BrassLight, 2.4f)),
        Lined(Hex(0x071c23), Round, Line(Palette.Brass, 2)),
        Letters.Display(18).In(Porcelain))
    {
        LowerEdge = Lined(Hex(0x03100f).At(0.5f), Round, new Edge(1, Hex(0x03100f).At(0.5f), Inset: -1)),
        Depth = 2,
        IconColour = BrassLight,
    };

    /// <summary>
    /// Being required, it must be set by each look that is not copied from another.
    /// </summary>
    public required PanelLook LowerEdge { get; init; }

    /// <summary>The height of the lower edge, by which it sinks.</summary>
    public required float Depth { get; init; }

    public bool Shines { get; init; }

    /// <summary>Without one, that of the words.</summary>
    public Colour? IconColour { get; init; }

    private static PanelLook Pill(Fill fill, float line = 2.4f) => Inked(fill, Round, line);
}
