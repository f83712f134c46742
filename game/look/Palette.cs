using Stage;
using tricks.vesk.enums;

namespace Tricks.Look;

/// <summary>What is read or pressed is porcelain, what is played on is lacquer, what moves or matters is brass.</summary>
internal static class Palette
{
    /// <summary>Every outline, and text on porcelain.</summary>
    public static Colour Ink => Hex(0x1b1830);

    public static Colour QuietInk => Hex(0x4a4560);

    public static Colour Porcelain => Hex(0xfbf3e1);
    public static Colour PorcelainEdge => Hex(0xf3e5c8);

    public static Colour BrassLight => Hex(0xffe3a1);
    public static Colour Brass => Hex(0xe8b44c);
    public static Colour BrassDark => Hex(0xa9741f);

    public static Colour TableCentre => Hex(0x1d5560);
    public static Colour Table => Hex(0x123b44);
    public static Colour TableEdge => Hex(0x071820);

    public static Colour Lacquer => Hex(0x0c2932);
    public static Colour QuietOnLacquer => Hex(0xa9c2c3);

    /// <summary>Veils what doesn't matter now.</summary>
    public static Colour Night => Hex(0x04141a);

    /// <summary>The player's own row of a list, or the chosen one.</summary>
    public static Colour Chosen => Hex(0xffdf9a);

    public static Colour Opponent => Hex(0x74c7b2);

    public static Colour Danger => Hex(0xa8311f);
    public static Colour AlertGround => Hex(0xffe6dc);

    /// <summary>A suit as light on the table: the dark suits' own colours would not shine on lacquer.</summary>
    public static Colour LightOf(TricksSuits suit) => suit switch
    {
        TricksSuits.Bells => Hex(0xf28a11),
        TricksSuits.Keys => Hex(0x9db6e0),
        TricksSuits.Moons => Hex(0xc9a4e0),
        _ => Hex(0xa5c678),
    };

    /// <summary>A colour as drawings write it: <c>Hex(0xe8b44c)</c>.</summary>
    public static Colour Hex(int rgb) => new ByteColour((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    public static Colour At(this Colour colour, float alpha) => colour with { A = alpha };
}
