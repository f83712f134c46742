using System.Globalization;
using Stage;

namespace zyv.core;

/// <summary>Colours from and to the forms in which designers and files give them.</summary>
public static class ColorUtil
{
    /// <summary>255 is full; more is not cut off.</summary>
    public static Colour RGB(this int r, int g, int b, float alpha = 1) => new(r / 255f, g / 255f, b / 255f, alpha);

    public static Colour RGB(this int r, int g, int b, int alpha) => RGB(r, g, b, alpha / 255f);

    /// <summary>A channel that is no hexadecimal number counts as 0.</summary>
    public static Colour Hex(this string? r, string? g, string? b, float alpha = 1) => RGB(FromHex(r), FromHex(g), FromHex(b), alpha);

    /// <summary>"#FF8000" or "FF8000"; a text of any other length gives black.</summary>
    public static Colour Hex(this string? rgb, float alpha = 1) =>
        (rgb is ['#', ..] ? rgb[1..] : rgb) is { Length: 6 } digits ? Hex(digits[..2], digits[2..4], digits[4..], alpha) : RGB(0, 0, 0, alpha);

    /// <summary>Truncates and wraps round: 0.999 gives 254. For the nearest colour, cast to <see cref="ByteColour"/>.</summary>
    public static ByteColour ToColor32(this Colour color)
    {
        return new ByteColour(LowByte(color.R), LowByte(color.G), LowByte(color.B), LowByte(color.A));

        static byte LowByte(float channel) => (byte)(int)(channel * 255);
    }

    public static Colour WithRed(this Colour color, float red) => color with { R = red };
    public static Colour WithGreen(this Colour color, float green) => color with { G = green };
    public static Colour WithBlue(this Colour color, float blue) => color with { B = blue };
    public static Colour WithAlpha(this Colour color, float alpha) => color with { A = alpha };

    /// <summary>Up to rounding.</summary>
    public static bool Equals(Colour color, Colour other) =>
        Scalar.Approximately(color.A, other.A) && Scalar.Approximately(color.R, other.R)
        && Scalar.Approximately(color.G, other.G) && Scalar.Approximately(color.B, other.B);

    public static bool Equals(ByteColour color, ByteColour other) => color == other;
    public static bool Equals(ByteColour? color, ByteColour? other) => color == other;

    /// <summary>0xAARRGGBB.</summary>
    public static uint ToUint(this Colour color) => ((ByteColour)color).ToUint();

    /// <inheritdoc cref="ToUint(Colour)"/>
    public static uint ToUint(this ByteColour color) => (uint)color.ToInt();

    /// <inheritdoc cref="ToUint(Colour)"/>
    public static int ToInt(this ByteColour color) => color.A << 24 | color.R << 16 | color.G << 8 | color.B;

    private static int FromHex(string? text) => int.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
