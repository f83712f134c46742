using System.Text.Json;
using Vesk.json;
using Vesk.json.exceptions;

namespace Vesk.attributes;

/// <summary>
/// Reads one attribute. Its key comes first, since the key tells how to read the rest. An attribute that this game
/// doesn't know becomes a placeholder, whatever it holds.
/// </summary>
[ZyvTypeAnalyzer]
public sealed class AttributeAnalyzer() : ZyvTypeAnalyzer(typeof(IAttribute), typeof(IAttribute<>))
{
    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        if (tokens.Peek().Kind != JsonTokenType.StartObject)
            return false;
        result = Read(tokens);
        return true;
    }

    internal static IAttribute Read(MorePeekableStream tokens)
    {
        tokens.Pop();
        var first = tokens.Pop();
        if (first.Kind == JsonTokenType.EndObject)
            return MissingAttributes.GetAttribute(0);
        if (!first.Is("name"u8))
            throw new ZyvModelAnalysisException(typeof(IAttribute), $"Unexpected token: {first}");

        var key = tokens.Pop().Int32;
        if (AttributeDefinitions.Find(key) is { } definition)
            return AttributeForm.Of(definition.ValueType).ReadValues(tokens, definition);

        while (tokens.Pop().Kind == JsonTokenType.PropertyName)
            tokens.Skip();
        return MissingAttributes.GetAttribute(key);
    }
}
