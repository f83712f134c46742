using System.Text;
using System.Text.Json;
using Vesk.json.exceptions;

namespace Vesk.json;

/// <summary>
/// Walks through the tokens of a text and looks ahead as far as need be: the class of an object can stand in its last
/// member. Looking ahead costs nothing, and nested values are passed over in one step.
/// </summary>
public sealed class MorePeekableStream : IDisposable
{
    [ThreadStatic] private static MorePeekableStream? spare;

    private readonly TokenizedText tokens = new();
    private int position;

    private MorePeekableStream() { }

    public bool IsCompleted => position == tokens.Count;

    internal JsonTokenType NextKind => tokens.TypeAt(position);

    /// <summary>Where in the UTF-8 form of the text the next token begins.</summary>
    internal int Index => tokens.StartOf(position);

    /// <summary>Each thread reuses one stream. A class that reads another text while it is being read gets its own.</summary>
    internal static MorePeekableStream Create()
    {
        var stream = spare ?? new MorePeekableStream();
        spare = null;
        return stream;
    }

    internal void Open(SourceText json)
    {
        try
        {
            tokens.Fill(json);
            position = 0;
        }
        catch
        {
            position = tokens.Count;
            throw;
        }
    }

    public void Dispose()
    {
        tokens.Shrink();
        spare = this;
    }

    public Token Peek() => new(tokens, position);

    public Token PeekAhead(int offset) => new(tokens, Math.Min(position + offset, tokens.Count));

    public Token Pop()
    {
        var token = Peek();
        if (!IsCompleted)
            position++;
        return token;
    }

    /// <summary>
    /// How many tokens ahead the object that comes next has a member of this name, or -1. Members of nested objects
    /// don't count.
    /// </summary>
    public int PeekUntilName(string name)
    {
        if (NextKind != JsonTokenType.StartObject)
            return -1;

        Span<byte> wanted = stackalloc byte[Encoding.UTF8.GetMaxByteCount(name.Length)];
        wanted = wanted[..Encoding.UTF8.GetBytes(name, wanted)];
        var member = position + 1;
        while (tokens.TypeAt(member) == JsonTokenType.PropertyName)
        {
            if (tokens.TextAt(member).SequenceEqual(wanted))
                return member - position;
            member = tokens.Behind(member + 1);
        }
        return -1;
    }

    /// <summary>How many values the array that comes next holds, so that room is made once.</summary>
    internal int CountItems()
    {
        var count = 0;
        for (var item = position + 1; tokens.TypeAt(item) != JsonTokenType.EndArray; item = tokens.Behind(item))
            count++;
        return count;
    }

    /// <summary>Passes over the next value, whatever it holds.</summary>
    public void Skip()
    {
        if (!IsCompleted)
            position = tokens.Behind(position);
    }

    /// <summary>Reads the next value. One that can't be read is passed over, and the rest of the text is none the worse.</summary>
    public T? ReadOrSkip<T>() where T : class
    {
        var behind = tokens.Behind(position);
        try
        {
            return TypePlans.Of<T>().Read(this);
        }
        catch (Exception cause) when (cause is not MissingSetupException)
        {
            position = behind;
            return null;
        }
    }

    /// <summary>Lets the name of a member be read as a text: the keys of a map stand there.</summary>
    internal void TakeNameForText() => tokens.TurnIntoText(position);
}
