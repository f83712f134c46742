/*
 * Plans for enumerations, nullable values and identifiers, together with the wrapper for types
 * that have a tokenizer or analyzer. NullablePlan hands all but null to the plan of the inner
 * type. CustomPlan asks the custom side first and falls back to the common plan, which for
 * identifiers can write but not read.
 */
using System.Text.Json;
using Vesk.json.exceptions;
using Vesk.utils.ids;

namespace Vesk.json;

/// <summary>An enumeration travels by the names of its members; a value without a name by its number.</summary>
internal sealed class EnumPlan<T> : TypePlan<T> where T : struct, Enum
{
    /// <summary>
    /// The two arrays run in parallel, as GetValues and GetNames sort alike. Of two names for one
    /// value the first is written, and both are read.
    /// </summary>
    private readonly T[] values = Enum.GetValues<T>();
    private readonly JsonEncodedText[] names = [.. Enum.GetNames<T>().Select(name => JsonEncodedText.Encode(name))];

    public override void Write(ZyvModelWalker walker, T value)
    {
        var index = Array.IndexOf(values, value);
        // With A = 1 and B = 2 only, the combination 3 has no name and is written as the number 3.
        if (index >= 0)
            walker.Tokens.WriteStringValue(names[index]);
        else
            walker.Tokens.WriteNumberValue(Convert.ToInt64(value));
    }

    public override T Read(MorePeekableStream tokens)
    {
        var token = tokens.Pop();
        if (token.Kind == JsonTokenType.Null)
            return default;
        // The number isn't checked against the named members, so unnamed values come back too.
        if (token.Kind == JsonTokenType.Number)
            return (T)Enum.ToObject(typeof(T), token.Value!);
        // Names are compared byte by byte, so casing counts. Tokens other than texts skip the loop
        // and reach the exception.
        for (var index = 0; token.Kind == JsonTokenType.String && index < names.Length; index++)
        {
            if (token.Utf8.SequenceEqual(names[index].EncodedUtf8Bytes))
                return values[index];
        }
        throw new ZyvModelAnalysisException(typeof(T), token);
    }
}

internal sealed class NullablePlan<T> : TypePlan<T?> where T : struct
{
    private readonly TypePlan<T> plan = TypePlans.Of<T>();

    /// <summary>
    /// A null value would throw here; MemberPlan leaves null members out beforehand.
    /// </summary>
    public override void Write(ZyvModelWalker walker, T? value) => plan.Write(walker, value!.Value);

    public override T? Read(MorePeekableStream tokens)
    {
        // Null must be caught before the inner plan, which would turn it into the default: an int?
        // would become 0.
        if (tokens.NextKind != JsonTokenType.Null)
            return plan.Read(tokens);
        tokens.Pop();
        return null;
    }
}

/// <summary>Identifiers are texts. <see cref="TypedIDAnalyzer"/> reads them.</summary>
internal sealed class TypedIDPlan<T> : TypePlan<T> where T : TypedID
{
    public override void Write(ZyvModelWalker walker, T value) => walker.Tokens.WriteStringValue((Guid)value);

    public override T Read(MorePeekableStream tokens) =>
        throw new ZyvModelAnalysisException(typeof(T), tokens.Peek());
}

/// <summary>For types with a reader or writer of their own. What it declines goes the common way.</summary>
internal sealed class CustomPlan<T>(ZyvTypeTokenizer? tokenizer, ZyvTypeAnalyzer? analyzer, Lazy<TypePlan> common) : TypePlan<T>
{
    public override void Write(ZyvModelWalker walker, T value)
    {
        // A tokenizer that returns false must have written nothing, or the common plan would add a
        // second value.
        if (tokenizer is null || !tokenizer.Tokenize(walker, value!))
            ((TypePlan<T>)common.Value).Write(walker, value);
    }

    public override T? Read(MorePeekableStream tokens)
    {
        if (analyzer is not null && analyzer.Analyze(ZyvModelAnalyzer.Shared, tokens, typeof(T), out var result))
            return (T?)result;
        return ((TypePlan<T>)common.Value).Read(tokens);
    }
}
