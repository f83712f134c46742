/*
 * Turns a key in the token stream back into its definition by way of AttributeDefinitions, whose
 * table must be installed first.
 */
using Vesk.json;

namespace Vesk.attributes;

/// <summary>Reads a definition from its key. An unregistered key gives none.</summary>
[ZyvTypeAnalyzer]
public sealed class AttributeDefinitionAnalyzer() : ZyvTypeAnalyzer(typeof(IAttributeDefinition))
{
    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        // Only peeked at so far, so a declined token stays in the stream.
        if (!tokens.Peek().IsPrimitive)
            return false;

        var token = tokens.Pop();
        result = token.Value is int key
            ? AttributeDefinitions.Find(key)
            : throw new InvalidCastException($"The key of an attribute is a whole number, not {token}.");
        // True even when the result is null, since the token is used up.
        return true;
    }
}
