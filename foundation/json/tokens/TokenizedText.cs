using System.Text.Json;

namespace Vesk.json;

/// <summary>
/// The tokens of one JSON text, found in a single pass before anything is built from them. Malformed or too deeply
/// nested texts fail here, so whoever reads the tokens may rely on every object and array being closed.
/// </summary>
internal sealed class TokenizedText
{
    private byte[] text = [];
    private Entry[] entries = new Entry[64];

    public int Count { get; private set; }

    /// <summary>Behind the last token stands one of type <see cref="JsonTokenType.None"/>.</summary>
    public JsonTokenType TypeAt(int index) => entries[index].Type;

    /// <summary>The unescaped UTF-8 text of a name, a text or a number.</summary>
    public ReadOnlySpan<byte> TextAt(int index)
    {
        ref readonly var entry = ref entries[index];
        return text.AsSpan(entry.Start, entry.Extent);
    }

    public int StartOf(int index) => entries[index].Start;

    /// <summary>The index behind the value that begins here, whatever it holds.</summary>
    public int Behind(int index) =>
        entries[index].Type is JsonTokenType.StartObject or JsonTokenType.StartArray ? entries[index].Extent : index + 1;

    public void TurnIntoText(int index) => entries[index].Type = JsonTokenType.String;

    public void Fill(SourceText json)
    {
        Count = 0;

        // The blank ends a number that stands last.
        var length = json.Length + 1;
        if (text.Length < length)
            text = new byte[length];
        json.CopyTo(text);
        text[length - 1] = (byte)' ';

        // Told that more may follow, the reader just stops where a text is cut off.
        var reader = new Utf8JsonReader(text.AsSpan(0, length), isFinalBlock: false, new(new() { MaxDepth = JSON.MaxDepth }));
        Span<int> open = stackalloc int[JSON.MaxDepth];
        try
        {
            while (reader.Read())
                Add(ref reader, open);
        }
        finally
        {
            Reserve();
            entries[Count] = new Entry { Start = Math.Min((int)reader.BytesConsumed, length - 1) };
        }
        RequireWhole();
    }

    private void RequireWhole()
    {
        if (Count > 0 && Behind(0) == Count)
            return;

        var innermost = Count - 1;
        while (innermost >= 0 && Behind(innermost) != 0)
            innermost--;
        throw new JsonException(innermost < 0 ? "The text holds no whole value"
            : TypeAt(innermost) == JsonTokenType.StartArray ? ZyvModelAnalyzer.ErrorUnterminatedArray
            : ZyvModelAnalyzer.ErrorUnterminatedObject);
    }

    /// <summary>Gives back what one huge text has taken, so that the thread doesn't carry it on forever.</summary>
    public void Shrink()
    {
        const int usual = 1 << 20;
        if (text.Length > usual)
            text = [];
        if (entries.Length > usual / 4)
            entries = new Entry[64];
    }

    private void Add(ref Utf8JsonReader reader, scoped Span<int> open)
    {
        Reserve();
        ref var entry = ref entries[Count];
        entry.Type = reader.TokenType;
        entry.Start = (int)reader.TokenStartIndex;
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject or JsonTokenType.StartArray:
                open[reader.CurrentDepth] = Count;
                entry.Extent = 0;
                break;

            case JsonTokenType.EndObject or JsonTokenType.EndArray:
                entries[open[reader.CurrentDepth]].Extent = Count + 1;
                break;

            case JsonTokenType.PropertyName or JsonTokenType.String:
                entry.Start++; // the quotation mark
                entry.Extent = reader.ValueSpan.Length;
                if (reader.ValueIsEscaped)
                    entry.Extent = Escapes.Undo(text.AsSpan(entry.Start, entry.Extent));
                break;

            default:
                entry.Extent = reader.ValueSpan.Length;
                break;
        }
        Count++;
    }

    private void Reserve()
    {
        if (Count == entries.Length)
            Array.Resize(ref entries, 2 * Count);
    }

    private struct Entry
    {
        public int Start;

        /// <summary>The length of a text; of an object or array the index behind its end, 0 while it is open.</summary>
        public int Extent;
        public JsonTokenType Type;
    }
}
