/*
 * Builds a TextVariables from up to three maps: numbers, strings and values of mixed class.
 * Analyze collects them in any order and skips other members, while ReadValues handles the mixed
 * map itself. There each value is inspected before it is consumed, so that one shaped like a text
 * with a key is read as LocalizableTextVariables.
 */
using System.Text.Json;
using Vesk.utils.localization;

namespace Vesk.json;

/// <summary>Reads the variables of a text. Among values of any class a text with a key would arrive as a mere map.</summary>
[ZyvTypeAnalyzer]
public sealed class TextVariablesAnalyzer() : ZyvTypeAnalyzer(typeof(TextVariables))
{
    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        if (tokens.Peek().Kind != JsonTokenType.StartObject)
            return false;

        // A map whose member is absent stays null and reaches the constructor that way.
        Dictionary<string, int>? numbers = null;
        Dictionary<string, string?>? texts = null;
        Dictionary<string, object?>? values = null;
        tokens.Pop();
        while (tokens.Pop() is { Kind: JsonTokenType.PropertyName } member)
        {
            if (member.Is("numberMap"u8))
                numbers = analyzer.ConsumeValue<Dictionary<string, int>>(tokens);
            else if (member.Is("stringMap"u8))
                texts = analyzer.ConsumeValue<Dictionary<string, string?>>(tokens);
            else if (member.Is("varMap"u8))
                values = ReadValues(analyzer, tokens);
            else
                tokens.Skip();
        }
        result = new TextVariables(numbers, texts, values);
        return true;
    }

    private static Dictionary<string, object?>? ReadValues(ZyvModelAnalyzer analyzer, MorePeekableStream tokens)
    {
        if (tokens.Peek().Kind != JsonTokenType.StartObject)
            return analyzer.ConsumeValue<Dictionary<string, object?>>(tokens);

        Dictionary<string, object?> values = [];
        tokens.Pop();
        // IsText only looks ahead and runs before ConsumeValue moves the stream. A repeated
        // placeholder keeps its last value.
        while (tokens.Pop() is { Kind: JsonTokenType.PropertyName } placeholder)
            values[placeholder.Text] = analyzer.ConsumeValue(tokens, IsText(tokens) ? typeof(LocalizableTextVariables) : null);
        return values;
    }

    /// <summary>
    /// PeekUntilName gives the offset of the name, and its value stands one token further. For
    /// {"n":1,"id":"x"} the name is at 3 and the string at 4. Without such a member the offset is
    /// -1 and the pattern fails.
    /// </summary>
    private static bool IsText(MorePeekableStream tokens) =>
        tokens.PeekUntilName("id") is > 0 and var id && tokens.PeekAhead(id + 1).Kind == JsonTokenType.String;
}
