using Vesk.json;

namespace Vesk.attributes;

/// <summary>Writes one attribute: its key, its value, and what else it holds.</summary>
public sealed class IAttributeTokenizer() : ZyvTypeTokenizer(
    typeof(IAttribute), typeof(IMutableAttribute), typeof(MutableAttribute<>), typeof(ReadOnlyAttribute), typeof(ReadOnlyAttribute<>), typeof(MissingAttribute))
{
    public override bool Tokenize(ZyvModelWalker walker, object value)
    {
        if (value is not IAttribute attribute)
            return false;
        AttributeForm.Of(attribute.ValueType).Write(walker, attribute);
        return true;
    }
}
