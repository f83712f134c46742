namespace Vesk.json.exceptions;

/// <summary>A text that can't be read, and the place where reading stopped. Lines and columns count from 1.</summary>
public sealed class DeserializationException : Exception
{
    private DeserializationException(int index, int line, int column, Exception cause)
        : base($"{cause.Message} (line {line}, column {column})", cause)
    {
        Index = index;
        Line = line;
        Column = column;
    }

    public int Index { get; }
    public int Line { get; }
    public int Column { get; }

    internal static DeserializationException At(int utf8Index, SourceText json, Exception cause)
    {
        var before = json.Before(utf8Index);
        var line = before.AsSpan().Count('\n') + 1;
        return new DeserializationException(before.Length, line, before.Length - before.LastIndexOf('\n'), cause);
    }
}
