/*
 * Builds a dictionary from an array of pairs, reading keys and values through the plans of their
 * types. Analyze looks ahead before it takes a token, so maps in another form reach the common
 * plan whole.
 */
using System.Collections;
using System.Text.Json;
using Vesk.json.exceptions;

namespace Vesk.json;

/// <summary>Reads maps that come as arrays of pairs, [[key, value], …], which is how some peers send keys that aren't texts.</summary>
[ZyvTypeAnalyzer]
public sealed class DictionaryAnalyzer() : ZyvTypeAnalyzer(typeof(IDictionary), typeof(IDictionary<,>), typeof(Dictionary<,>))
{
    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        // An empty array counts as an empty map, while [1, 2] is declined.
        if (tokens.Peek().Kind != JsonTokenType.StartArray
            || tokens.PeekAhead(1).Kind is not (JsonTokenType.StartArray or JsonTokenType.EndArray)
            || MapPlan.GetDictionaryTypes(targetType) is not var (keyType, valueType))
            return false;

        var map = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(keyType, valueType))!;
        tokens.Pop();
        // For [[1,"a"],[2,"b"]] this takes the opening bracket of each pair, and the third time
        // the end of the outer array.
        while (tokens.Pop().Kind is var kind && kind != JsonTokenType.EndArray)
        {
            if (kind != JsonTokenType.StartArray)
                throw new ZyvModelAnalysisException(targetType);
            var key = analyzer.ConsumeValue(tokens, keyType);
            // Add throws on a repeated key, so duplicates fail the read.
            map.Add(key!, analyzer.ConsumeValue(tokens, valueType));
            if (tokens.Pop().Kind != JsonTokenType.EndArray)
                throw new ZyvModelAnalysisException(targetType);
        }
        result = map;
        return true;
    }
}
