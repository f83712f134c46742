namespace Vesk.attributes;

/// <summary>Anything that answers for attributes by key or by definition.</summary>
public interface IHasAttributes : IEnumerable<IAttribute>
{
    IAttribute GetAttribute(int key);
    IAttribute<V> GetAttribute<V>(AttributeDefinition<V> definition);
}
