/*
 * Makes a LocalizableText from a text token, or from an object through FromObject, which also
 * collects variables. Null and arrays are declined and go to the common plan, and Key refuses any
 * token that isn't a text.
 */
using System.Text.Json;
using Vesk.json.exceptions;
using Vesk.utils.localization;

namespace Vesk.json;

/// <summary>Reads a text key from a bare text, or from an object that holds it under whatever name.</summary>
[ZyvTypeAnalyzer]
public sealed class LocalizableTextAnalyzer() : ZyvTypeAnalyzer(typeof(LocalizableText))
{
    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        switch (tokens.Peek().Kind)
        {
            case JsonTokenType.StartObject:
                result = FromObject(analyzer, tokens);
                return true;
            case JsonTokenType.Null or JsonTokenType.StartArray:
                return false;
            default:
                result = new LocalizableText(Key(tokens.Pop()));
                return true;
        }
    }

    internal static string Key(Token token) => token.Kind == JsonTokenType.String
        ? token.Text
        : throw new ZyvModelAnalysisException(typeof(LocalizableText), token);

    private static LocalizableText? FromObject(ZyvModelAnalyzer analyzer, MorePeekableStream tokens)
    {
        string? key = null;
        TextVariables? variables = null;
        tokens.Pop();
        // The Pop that ends the loop also takes the end of the object.
        while (tokens.Pop() is { Kind: JsonTokenType.PropertyName } property)
        {
            // A card's description may come with variables. Dropped, they would leave their placeholders in the text.
            if (property.Is("textVars"u8) && tokens.Peek().Kind == JsonTokenType.StartObject)
            {
                variables = LocalizableTextVariablesAnalyzer.ReadVariables(analyzer, tokens);
                continue;
            }
            // The value is only peeked at, and Skip below takes it. The last one wins:
            // {"a":"x","b":"y"} gives y.
            if (tokens.Peek() is { IsPrimitive: true, Kind: not JsonTokenType.Null } value)
                key = Key(value);
            tokens.Skip();
        }
        // An object without a usable key gives null, yet counts as read, since its tokens are
        // gone.
        if (key is null)
            return null;
        return variables is null ? new LocalizableText(key) : new LocalizableTextVariables(key, variables);
    }
}
