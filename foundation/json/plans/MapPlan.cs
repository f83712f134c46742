/*
 * Writes and reads maps as JSON objects, one member for each entry. GetDictionaryTypes finds the
 * key and value types of a map type, and MapPlan works with a plan for each. Keys need special
 * care, since JSON allows only text as a member name: WriteEntry turns a key into text, and
 * ReadKey turns it back.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using Vesk.json.exceptions;

namespace Vesk.json;

internal static class MapPlan
{
    /// <summary>The types of a map's keys and values. A map without such types has texts and anything.</summary>
    public static (Type Key, Type Value)? GetDictionaryTypes(Type type)
    {
        var types = TypePlans.TypeArguments(type, typeof(IDictionary<,>)) ?? TypePlans.TypeArguments(type, typeof(IReadOnlyDictionary<,>));
        if (types is [var key, var value])
            return (key, value);
        // Only the non-generic interface itself gets the fallback; a class that merely implements
        // it gives null.
        return type == typeof(IDictionary) ? (typeof(string), typeof(object)) : null;
    }
}

/// <summary>A map travels as an object whose members are named by the keys' texts.</summary>
internal sealed class MapPlan<TMap, TKey, TValue> : TypePlan<TMap> where TMap : class where TKey : notnull
{
    private TypePlan<TKey> KeyPlan => field ??= TypePlans.Of<TKey>();
    private TypePlan<TValue> ValuePlan => field ??= TypePlans.Of<TValue>();

    public override void Write(ZyvModelWalker walker, TMap value)
    {
        if (!walker.Enter(value))
            return;

        walker.Tokens.WriteStartObject();
        if (value is Dictionary<TKey, TValue?> dictionary)
        {
            foreach (var (key, item) in dictionary)
                WriteEntry(walker, key, item);
        }
        else
        {
            foreach (var (key, item) in (IEnumerable<KeyValuePair<TKey, TValue?>>)value)
                WriteEntry(walker, key, item);
        }
        walker.Tokens.WriteEndObject();
        walker.Leave();
    }

    public override TMap? Read(MorePeekableStream tokens)
    {
        if (tokens.NextKind == JsonTokenType.Null)
        {
            tokens.Pop();
            return null;
        }
        if (tokens.NextKind != JsonTokenType.StartObject)
            throw new ZyvModelAnalysisException(typeof(TMap), tokens.Peek(), ZyvModelAnalyzer.ErrorExpectedObject);

        tokens.Pop();
        // An interface can't be created, so a Dictionary stands in for it. A class needs a public
        // constructor without parameters and must implement IDictionary<TKey, TValue?>.
        var map = typeof(TMap).IsInterface ? new Dictionary<TKey, TValue?>() : (IDictionary<TKey, TValue?>)Activator.CreateInstance<TMap>();
        while (tokens.NextKind == JsonTokenType.PropertyName)
        {
            var key = ReadKey(tokens);
            // Assigning by index instead of calling Add lets a repeated key replace the earlier
            // value: {"a":1,"a":2} leaves 2 in a Dictionary.
            map[key] = ValuePlan.Read(tokens);
        }
        tokens.Pop();
        return (TMap)map;
    }

    private void WriteEntry(ZyvModelWalker walker, TKey key, TValue? item)
    {
        // The invariant culture keeps the text the same on every machine: 1.5 never becomes "1,5".
        // Enum keys are formattable too and give their name, by which ReadKey looks them up.
        walker.Tokens.WritePropertyName(key is IFormattable number ? number.ToString(null, CultureInfo.InvariantCulture) : key.ToString()!);
        walker.GetTokens(item, ValuePlan);
    }

    private TKey ReadKey(MorePeekableStream tokens)
    {
        // Must come first: it lets the member name be read as a text value, which both ways below
        // depend on.
        tokens.TakeNameForText();
        if (!typeof(TKey).IsEnum)
            return KeyPlan.Read(tokens) ?? throw new ZyvModelAnalysisException(typeof(TMap));

        // A newer program may know more names than this one. Its entry stays, under a value that means no name.
        TypeHelper.TryEnumConvert(tokens.Pop().Text, typeof(TKey), out var key);
        return (TKey)key;
    }
}
