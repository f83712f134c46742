/*
 * Builds a LocalizableTextVariables from an object with "id" and "textVars", or from a single
 * value that gives only the key. Analyze chooses by peeking, and FromObject then walks the members
 * in whatever order they come. ReadVariables goes back through the analyzer for the nested
 * variables and tidies their string map before anyone sees them.
 */
using System.Text.Json;
using Vesk.json.exceptions;
using Vesk.utils.localization;

namespace Vesk.json;

/// <summary>Reads a text with variables from an object, or from a bare text when it has none.</summary>
[ZyvTypeAnalyzer]
public sealed class LocalizableTextVariablesAnalyzer() : ZyvTypeAnalyzer(typeof(LocalizableTextVariables))
{
    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        switch (tokens.Peek().Kind)
        {
            case JsonTokenType.StartObject:
                result = FromObject(analyzer, tokens);
                return true;
            // Nothing has been popped yet, so the stream still stands before the value when this
            // declines it.
            case JsonTokenType.Null or JsonTokenType.StartArray:
                return false;
            default:
                result = new LocalizableTextVariables(LocalizableTextAnalyzer.Key(tokens.Pop()));
                return true;
        }
    }

    internal static TextVariables? ReadVariables(ZyvModelAnalyzer analyzer, MorePeekableStream tokens)
    {
        var variables = analyzer.ConsumeValue<TextVariables>(tokens);
        variables?.SanitizeStringMap();
        return variables;
    }

    private static LocalizableTextVariables FromObject(ZyvModelAnalyzer analyzer, MorePeekableStream tokens)
    {
        string? key = null;
        TextVariables? variables = null;
        tokens.Pop();
        // The pop that ends the loop also takes the closing brace, which leaves the stream just
        // behind the object.
        while (tokens.Pop() is { Kind: JsonTokenType.PropertyName } property)
        {
            switch (property.Text)
            {
                case "id":
                    key = LocalizableTextAnalyzer.Key(tokens.Pop());
                    break;
                case "textVars":
                    variables = ReadVariables(analyzer, tokens);
                    break;
                case var unknown:
                    throw new InvalidOperationException($"Hit unknown property {unknown} while deserializing LocalizableTextVariables");
            }
        }
        // Only the key is required: {"id":"a"} gives a text with null variables, while
        // {"textVars":{}} throws.
        return key is null
            ? throw new ZyvModelAnalysisException(typeof(LocalizableTextVariables), "Failed to parse LocalizableTextVariables")
            : new LocalizableTextVariables(key, variables);
    }
}
