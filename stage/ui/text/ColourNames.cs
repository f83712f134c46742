/*
 * Reads a colour from a name or from hex digits behind a #, in upper or lower case, by bringing
 * all digit forms to eight, rrggbbaa, before parsing.
 */
using System.Globalization;

namespace Stage.UI;

/// <summary>Colours as texts write them: #rgb, #rrggbb, either with an alpha behind it, or one of a few names.</summary>
public static class ColourNames
{
    /// <summary>None for anything else.</summary>
    public static Colour? Find(string text) => text.ToLowerInvariant() switch
    {
        ['#', .. var digits] => FromDigits(digits),
        "black" => Colour.Black,
        "white" => Colour.White,
        "gray" or "grey" => Colour.Grey,
        "red" => Colour.Red,
        "green" => Colour.Green,
        "blue" => Colour.Blue,
        "yellow" => Colour.Yellow,
        "cyan" => Colour.Cyan,
        "magenta" => Colour.Magenta,
        "orange" => FromDigits("ffa500"),
        "brown" => FromDigits("a52a2a"),
        "purple" => FromDigits("800080"),
        _ => null,
    };

    private static Colour? FromDigits(string digits)
    {
        // Each digit is doubled: "f80" becomes "ff8800", and then "ff8800ff", opaque, below.
        if (digits.Length is 3 or 4)
            digits = string.Concat(digits.Select(static digit => new string(digit, 2)));
        if (digits.Length == 6)
            digits += "ff";
        // Eight hex digits always fit a uint, and this style admits no sign, blank or 0x, so such
        // texts give null.
        if (digits.Length != 8 || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bytes))
            return null;
        return new ByteColour((byte)(bytes >> 24), (byte)(bytes >> 16), (byte)(bytes >> 8), (byte)bytes);
    }
}
