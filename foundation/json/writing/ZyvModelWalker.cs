using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Vesk.json;

/// <summary>
/// Walks through a value and writes what it finds. It remembers the way it came: an object that holds itself, directly
/// or further down, is written as null the second time.
/// </summary>
/// <remarks>A finished game's save leads back to itself, so this rule is what lets such a game be saved.</remarks>
public sealed class ZyvModelWalker
{
    private static readonly Dictionary<Type, ZyvTypeTokenizer> Tokenizers = [];

    private readonly ArrayBufferWriter<byte> text = new();
    private readonly object[] path = new object[JSON.MaxDepth + 1];
    private int depth;

    internal ZyvModelWalker(bool prettyPrint) =>
        Tokens = new Utf8JsonWriter(text, new JsonWriterOptions
        {
            // The texts go to our own readers and to files, never into a web page.
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            Indented = prettyPrint,
            IndentCharacter = '\t',
            IndentSize = 1,
            MaxDepth = JSON.MaxDepth, // What lies deeper couldn't be read again, so it is an error.
        });

    public Utf8JsonWriter Tokens { get; }

    /// <summary>How many bytes it holds for its next text.</summary>
    internal int Room => text.Capacity;

    public static void RegisterTypeTokenizer(Type type)
    {
        var tokenizer = (ZyvTypeTokenizer)Activator.CreateInstance(type)!;
        foreach (var tokenized in tokenizer.TokenizedTypes)
            Tokenizers.Add(tokenized, tokenizer);
        TypePlans.Forget();
    }

    public static void Reset()
    {
        Tokenizers.Clear();
        TypePlans.Forget();
    }

    /// <summary>Writes a value by the rules of its own class.</summary>
    public void GetTokens(object? value)
    {
        if (value is null)
            Tokens.WriteNullValue();
        else
            TypePlans.Of(value.GetType()).WriteUntyped(this, value);
    }

    internal static ZyvTypeTokenizer? TokenizerOf(Type type) =>
        Tokenizers.GetValueOrDefault(type)
        ?? (type.IsConstructedGenericType ? Tokenizers.GetValueOrDefault(type.GetGenericTypeDefinition()) : null);

    /// <summary>Writes a value whose plan is at hand, unless its class is derived from the expected one.</summary>
    internal void GetTokens<T>(T? value, TypePlan<T> plan)
    {
        if (value is null)
            Tokens.WriteNullValue();
        else if (typeof(T).IsValueType || value.GetType() == typeof(T))
            plan.Write(this, value);
        else
            TypePlans.Of(value.GetType()).WriteUntyped(this, value);
    }

    /// <summary>False when the value is being written already; null then stands in its place.</summary>
    internal bool Enter(object value)
    {
        for (var above = depth - 1; above >= 0; above--)
        {
            if (!ReferenceEquals(path[above], value))
                continue;
            Tokens.WriteNullValue();
            return false;
        }
        path[depth++] = value;
        return true;
    }

    internal void Leave() => depth--;

    internal string Write(object? value)
    {
        try
        {
            GetTokens(value);
            Tokens.Flush();
            return Encoding.UTF8.GetString(text.WrittenSpan);
        }
        finally
        {
            Array.Clear(path);
            depth = 0;
            text.ResetWrittenCount();
            Tokens.Reset();
        }
    }
}
