/*
 * Reads a JSON array of exactly two values into a Tuple or ValueTuple, with reflection done
 * through a cache kept per closed pair type. Both items go back through the analyzer with their
 * own declared types.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using Vesk.json.exceptions;

namespace Vesk.json;

/// <summary>Reads pairs from arrays of two.</summary>
[ZyvTypeAnalyzer]
public sealed class Tuple2Analyzer() : ZyvTypeAnalyzer(typeof(Tuple<,>), typeof(ValueTuple<,>))
{
    private sealed record TupleInfo(ConstructorInfo ConstructorInfo, Type FirstType, Type SecondType);

    private static readonly ConcurrentDictionary<Type, TupleInfo> tupleLookup = new(concurrencyLevel: 2, capacity: 17);

    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        if (tokens.Peek().Kind != JsonTokenType.StartArray)
            return false;

        // The type arguments double as the constructor's parameter types: Tuple<int, string> is
        // built by its (int, string) constructor.
        var info = tupleLookup.GetOrAdd(targetType, static type =>
            new TupleInfo(type.GetConstructor(type.GetGenericArguments())!, type.GetGenericArguments()[0], type.GetGenericArguments()[1]));
        tokens.Pop();
        var first = analyzer.ConsumeValue(tokens, info.FirstType);
        var second = analyzer.ConsumeValue(tokens, info.SecondType);
        // A third item is refused here: in [1,2,3] this pop yields the 3 instead of the end.
        if (tokens.Pop().Kind != JsonTokenType.EndArray)
            throw new ZyvModelAnalysisException(targetType);
        result = info.ConstructorInfo.Invoke([first, second]);
        return true;
    }
}
