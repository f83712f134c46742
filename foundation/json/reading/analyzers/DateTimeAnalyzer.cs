/*
 * Turns a number of milliseconds into a DateTime through UnixTimeUtil; any other token is only
 * peeked at and left for the common plan.
 */
using System.Text.Json;

namespace Vesk.json;

/// <summary>Reads what <see cref="tokenizers.DateTimeTokenizer"/> writes.</summary>
[ZyvTypeAnalyzer]
public sealed class DateTimeAnalyzer() : ZyvTypeAnalyzer(typeof(DateTime))
{
    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        if (tokens.Peek().Kind != JsonTokenType.Number)
            return false;
        result = UnixTimeUtil.DateTimeFromMilliseconds(analyzer.ConsumeValue<long>(tokens));
        return true;
    }
}
