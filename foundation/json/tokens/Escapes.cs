using System.Buffers.Text;
using System.Text;

namespace Vesk.json;

/// <summary>
/// Undoes escapes such as "\n" and "\u00e9". The class library can do it too, but needs a second buffer, and refuses a text with half a
/// character in it. A chat message may hold a million of them, and the game stands still meanwhile.
/// </summary>
internal static class Escapes
{
    private const int UnitLength = 6;

    /// <summary>The text stays where it stands, and only gets shorter.</summary>
    /// <param name="text">What stands between the quotation marks of a well-formed text.</param>
    /// <returns>Its new length.</returns>
    public static int Undo(Span<byte> text)
    {
        var length = 0;
        ReadOnlySpan<byte> rest = text;
        while (rest.IndexOf((byte)'\\') is >= 0 and var plain)
        {
            rest[..plain].CopyTo(text[length..]);
            length += plain;
            rest = rest[plain..];
            if (rest[1] == 'u')
            {
                length += TakeCharacter(ref rest).EncodeToUtf8(text[length..]);
            }
            else
            {
                text[length++] = Named(rest[1]);
                rest = rest[2..];
            }
        }
        rest.CopyTo(text[length..]);
        return length + rest.Length;
    }

    private static byte Named(byte name) => name switch
    {
        (byte)'b' => (byte)'\b',
        (byte)'f' => (byte)'\f',
        (byte)'n' => (byte)'\n',
        (byte)'r' => (byte)'\r',
        (byte)'t' => (byte)'\t',
        _ => name,
    };

    /// <summary>
    /// A peer that shortens a line in the middle of an emoji sends half a character. That must cost the character, and not the
    /// whole text in which the line stands.
    /// </summary>
    private static Rune TakeCharacter(ref ReadOnlySpan<byte> rest)
    {
        var first = UnitAt(rest);
        rest = rest[UnitLength..];
        if (Rune.TryCreate(first, out var character))
            return character;
        if (!rest.StartsWith(@"\u"u8) || !Rune.TryCreate(first, UnitAt(rest), out character))
            return Rune.ReplacementChar;
        rest = rest[UnitLength..];
        return character;
    }

    private static char UnitAt(ReadOnlySpan<byte> escape)
    {
        Utf8Parser.TryParse(escape[2..UnitLength], out ushort unit, out _, 'x');
        return (char)unit;
    }
}
