/*
 * Writes and reads single attributes as JSON objects, with one form for each value type. Callers
 * know that type only at run time, so Of turns it into the matching AttributeForm<V>, and from
 * there values move as V through one TypePlan<V>. Write puts down the whole object, while
 * ReadValues takes over after AttributeAnalyzer.Read has consumed the opening brace and the key.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using Vesk.json;
using Vesk.json.exceptions;

namespace Vesk.attributes;

/// <summary>
/// The JSON form of the attributes that hold one kind of value. A saved game is mostly attributes, so nothing is boxed.
/// </summary>
internal abstract class AttributeForm
{
    private static readonly ConcurrentDictionary<Type, AttributeForm> forms = new();

    /// <summary>
    /// Reflection builds the form on the first request for a type. Threads that race may build two,
    /// but both receive the one that was stored.
    /// </summary>
    public static AttributeForm Of(Type valueType) => forms.GetOrAdd(valueType, static type =>
        (AttributeForm)Activator.CreateInstance(typeof(AttributeForm<>).MakeGenericType(type))!);

    public abstract bool HasValue(IAttribute attribute);

    public abstract void Write(ZyvModelWalker walker, IAttribute attribute);

    /// <summary>Reads what stands behind the key, the object's end included.</summary>
    public abstract IMutableAttribute ReadValues(MorePeekableStream tokens, IAttributeDefinition definition);
}

/// <inheritdoc/>
internal sealed class AttributeForm<V> : AttributeForm
{
    private static readonly JsonEncodedText nameMember = JsonEncodedText.Encode("name");
    private static readonly JsonEncodedText valueMember = JsonEncodedText.Encode("value");
    private static readonly JsonEncodedText modValueMember = JsonEncodedText.Encode("modValue");
    private static readonly JsonEncodedText originalValueMember = JsonEncodedText.Encode("originalValue");

    private static TypePlan<V> Plan => field ??= TypePlans.Of<V>();

    public override bool HasValue(IAttribute attribute) => ((IAttribute<V>)attribute).Value is not null;

    /// <summary>
    /// Doesn't ask HasValue itself: AttributeBagTokenizer does so beforehand, IAttributeTokenizer
    /// writes the attribute either way.
    /// </summary>
    public override void Write(ZyvModelWalker walker, IAttribute attribute)
    {
        var typed = (IAttribute<V>)attribute;
        walker.Tokens.WriteStartObject();
        // The key must stay the first member, as AttributeAnalyzer.Read refuses an object that
        // begins with another.
        walker.Tokens.WriteNumber(nameMember, attribute.Name);
        walker.Tokens.WritePropertyName(valueMember);
        walker.GetTokens(typed.Value, Plan);
        if (typed.ModValue is not null)
        {
            walker.Tokens.WritePropertyName(modValueMember);
            walker.GetTokens(typed.ModValue, Plan);
        }
        if (typed.OriginalValue is not null)
        {
            walker.Tokens.WritePropertyName(originalValueMember);
            walker.GetTokens(typed.OriginalValue, Plan);
        }
        walker.Tokens.WriteEndObject();
    }

    public override IMutableAttribute ReadValues(MorePeekableStream tokens, IAttributeDefinition definition)
    {
        // An absent member keeps its default: null for a string, 0 for an int.
        V? value = default, originalValue = default, modValue = default;
        // The Pop that ends the loop also takes the closing brace. After the key of
        // {"name":7,"value":3} it pops value, reads 3, then pops the brace and stops. Order is
        // free, and a repeated member overwrites the earlier one.
        while (tokens.Pop() is { Kind: JsonTokenType.PropertyName } member)
        {
            if (member.Is("value"u8))
                value = Plan.Read(tokens);
            else if (member.Is("originalValue"u8))
                originalValue = Plan.Read(tokens);
            else if (member.Is("modValue"u8))
                modValue = Plan.Read(tokens);
            else
                throw new ZyvModelAnalysisException(typeof(IAttribute), $"Unexpected token: {member}");
        }
        // The cast relies on the form having been chosen by definition.ValueType. All three
        // arguments are of type V, so the compiler wouldn't notice a swap.
        return ((AttributeDefinition<V>)definition).Factory(value, originalValue, modValue);
    }
}
