/*
 * Turns a JSON array or object of attributes into one of three bag classes. Analyze checks the
 * first token, ReadAttributes collects the known attributes in a new MutableAttributes, and
 * Finish, which each subclass supplies, hands that over as it is, through AsReadOnly or inside a
 * new SerializableAttributes. The subclasses differ only in their target type and this last step.
 */
using System.Text.Json;
using Vesk.json;

namespace Vesk.attributes;

/// <summary>
/// Reads a bag from an array of attributes, or from an object that holds them under whatever names. Attributes that this
/// game doesn't know are dropped.
/// </summary>
public abstract class AttributeBagAnalyzer(Type bag) : ZyvTypeAnalyzer(bag)
{
    public sealed override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        // Anything else, null included, is declined before a token is popped.
        if (tokens.Peek().Kind is not (JsonTokenType.StartArray or JsonTokenType.StartObject))
            return false;
        result = Finish(ReadAttributes(tokens));
        return true;
    }

    private protected abstract object Finish(MutableAttributes attributes);

    private MutableAttributes ReadAttributes(MorePeekableStream tokens)
    {
        AttributeDefinitions.RequireTable();
        var isArray = tokens.Peek().Kind == JsonTokenType.StartArray;
        // The items are counted while the opening bracket is still the next token, so this must
        // stay ahead of the Pop.
        var attributes = new MutableAttributes(isArray ? tokens.CountItems() : 0);
        tokens.Pop();
        while (true)
        {
            // AttributeAnalyzer.Read takes each attribute with its closing brace, so an end token
            // seen here is the bag's own.
            if (tokens.Peek().Kind is JsonTokenType.EndArray or JsonTokenType.EndObject)
                break;
            if (!isArray)
                tokens.Pop(); // the name of the member
            if (tokens.Peek().Kind != JsonTokenType.StartObject)
                throw new InvalidOperationException($"{AnalyzedTypes[0].Name}, expected either ObjectBegin or ArrayEnd");
            // Read has used up the tokens of an unknown attribute too, so dropping its result
            // leaves the stream at the next item.
            if (AttributeAnalyzer.Read(tokens) is IMutableAttribute known)
                attributes.Adopt(known);
        }
        tokens.Pop();
        return attributes;
    }
}

[ZyvTypeAnalyzer]
public sealed class MutableAttributesAnalyzer() : AttributeBagAnalyzer(typeof(MutableAttributes))
{
    private protected override object Finish(MutableAttributes attributes) => attributes;
}

[ZyvTypeAnalyzer]
public sealed class ReadOnlyAttributesAnalyzer() : AttributeBagAnalyzer(typeof(ReadOnlyAttributes))
{
    private protected override object Finish(MutableAttributes attributes) => attributes.AsReadOnly;
}

[ZyvTypeAnalyzer]
public sealed class SerializableAttributesAnalyzer() : AttributeBagAnalyzer(typeof(SerializableAttributes))
{
    private protected override object Finish(MutableAttributes attributes) => new SerializableAttributes(attributes, 0);
}
