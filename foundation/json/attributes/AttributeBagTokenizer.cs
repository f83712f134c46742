using Vesk.json;

namespace Vesk.attributes;

/// <summary>Writes a bag as the array of its attributes. Those without a value are left out: whoever reads it misses nothing.</summary>
public sealed class AttributeBagTokenizer() : ZyvTypeTokenizer(typeof(MutableAttributes), typeof(ReadOnlyAttributes), typeof(SerializableAttributes))
{
    public override bool Tokenize(ZyvModelWalker walker, object value)
    {
        walker.Tokens.WriteStartArray();
        foreach (var attribute in (IEnumerable<IAttribute>)value)
        {
            var form = AttributeForm.Of(attribute.ValueType);
            if (form.HasValue(attribute))
                form.Write(walker, attribute);
        }
        walker.Tokens.WriteEndArray();
        return true;
    }
}
