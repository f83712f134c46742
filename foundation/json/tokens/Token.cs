using System.Buffers.Text;
using System.Text;
using System.Text.Json;

namespace Vesk.json;

/// <summary>A step of a JSON text: the begin or end of an object or array, a member's name, or a single value.</summary>
/// <remarks>It only points into the text that is being read. Keep what it says, not the token.</remarks>
public readonly struct Token
{
    private readonly TokenizedText source;
    private readonly int index;

    internal Token(TokenizedText source, int index)
    {
        this.source = source;
        this.index = index;
    }

    public JsonTokenType Kind => source.TypeAt(index);

    /// <summary>Whether it is a single value: a text, a number, a boolean or null.</summary>
    public bool IsPrimitive => Kind is >= JsonTokenType.String and <= JsonTokenType.Null;

    /// <summary>The name of a member, a text, or the digits of a number.</summary>
    public string Text => Encoding.UTF8.GetString(source.TextAt(index));

    /// <summary>A single value for someone who expects no certain type. A number is a 32-bit integer if it fits.</summary>
    public object? Value => Kind switch
    {
        JsonTokenType.String => Text,
        JsonTokenType.Number => Number(source.TextAt(index)),
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        _ => null,
    };

    public override string ToString() => IsPrimitive || Kind == JsonTokenType.PropertyName ? $"{Kind} {Text}" : $"{Kind}";

    /// <summary>The number, which must be a whole one of 32 bits.</summary>
    internal int Int32 => Kind == JsonTokenType.Number && Utf8Parser.TryParse(Utf8, out int number, out var used) && used == Utf8.Length
        ? number
        : throw new InvalidCastException($"Expected a whole number ({this})");

    /// <summary>Whether it is a member of this name.</summary>
    internal bool Is(ReadOnlySpan<byte> name) => Kind == JsonTokenType.PropertyName && Utf8.SequenceEqual(name);

    internal ReadOnlySpan<byte> Utf8 => source.TextAt(index);

    private static object Number(ReadOnlySpan<byte> digits)
    {
        if (Utf8Parser.TryParse(digits, out long whole, out var used) && used == digits.Length)
            return whole is >= int.MinValue and <= int.MaxValue ? (object)(int)whole : whole;
        return Utf8Parser.TryParse(digits, out double number, out _) ? number : throw new OverflowException();
    }
}
