using System.Text;
using System.Text.Unicode;

namespace Vesk.json;

/// <summary>
/// A JSON text as it came: as characters, or as the bytes of a frame, which are read without making characters of them first.
/// </summary>
internal readonly ref struct SourceText
{
    private readonly ReadOnlySpan<char> characters;
    private readonly ReadOnlySpan<byte> utf8;

    public SourceText(string? text) => characters = text;

    public SourceText(ReadOnlySpan<byte> frame)
    {
        // Decoding puts a sign in the place of what is no character.
        if (Utf8.IsValid(frame))
            utf8 = frame;
        else
            characters = Encoding.UTF8.GetString(frame);
    }

    public bool IsEmpty => characters.IsEmpty && utf8.IsEmpty;

    /// <summary>In UTF-8.</summary>
    public int Length => utf8.Length + Encoding.UTF8.GetByteCount(characters);

    /// <summary>As UTF-8.</summary>
    public void CopyTo(Span<byte> text)
    {
        utf8.CopyTo(text);
        Encoding.UTF8.GetBytes(characters, text);
    }

    /// <param name="index">In UTF-8.</param>
    public string Before(int index)
    {
        var text = new byte[Length];
        CopyTo(text);
        return Encoding.UTF8.GetString(text, 0, index);
    }
}
