using Stage;
using Tricks.Look;
using static Tricks.Look.Palette;

namespace Tricks.Skins;

/// <summary>The fills, lines and shadows of which all surfaces and controls are made.</summary>
internal static class Paints
{
    /// <summary>A radius that makes a pill or a disc of any size.</summary>
    public const float Round = 1000;

    public static Fill BrassFill { get; } = Fill.Linear(
        Vector2.Up, Vector2.Zero, new ColourStop(0, BrassLight), new ColourStop(0.5f, Brass), new ColourStop(1, Hex(0xc98a2c)));

    public static Fill IvoryFill { get; } = Fill.Vertical(Hex(0xfffaf0), PorcelainEdge);

    public static PanelLook RoundRing { get; } = FocusRing(Round);

    /// <summary>The ground of what holds a value: fields, drop-downs, steppers.</summary>
    public static Colour Paper => Hex(0xfffdf7);

    public static Colour LitBrass => Hex(0xffdf96);

    public static Colour PressedBrass => Hex(0xd79f38);

    /// <summary>What is switched on, or can be followed.</summary>
    public static Colour Teal => Hex(0x1d6570);

    public static Colour Hint => Hex(0x6a6380);

    public static Shadow SoftShadow => new(Hex(0x020a0e).At(0.45f), Blur: 12, new Vector2(0, -11));

    public static Shadow SmallShadow => new(Hex(0x020a0e).At(0.3f), Blur: 6, new Vector2(0, -5));

    /// <summary>Its middle runs along the outline, or that far inside it.</summary>
    public static Edge Line(Colour colour, float width, float inside = 0) => new(width, colour, inside - width / 2);

    public static PanelLook Inked(Fill fill, float radius, float line = 2.4f) => Lined(fill, radius, Line(Ink, line));

    public static PanelLook Lined(Fill? fill, float radius, params Edge[] lines) => new() { Fill = fill, Radius = radius, Edges = lines };

    /// <summary>Three bands that fade outwards, without a gap. Round a hovered card they are 1.56 times as wide.</summary>
    public static Edge[] Halo(Colour colour, float width = 1) =>
    [
        new(11.5f * width, colour.At(0.16f), -11.5f * width),
        new(6.7f * width, colour.At(0.26f), -6.7f * width),
        new(2.7f * width, colour, -2.7f * width),
    ];

    /// <summary>White between two ink lines, to show on any ground. It hugs the outline, or begins that far inside it.</summary>
    public static PanelLook FocusRing(float radius, float inside = 0) =>
        Lined(null, radius, new Edge(8.4f, Ink, inside - 8.4f), new Edge(4, Colour.White, inside - 6.2f));
}
