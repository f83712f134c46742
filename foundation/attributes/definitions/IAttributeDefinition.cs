namespace Vesk.attributes;

/// <summary>The kind of an attribute: its key, which is what travels and is saved, and the kind of its values.</summary>
public interface IAttributeDefinition : IEquatable<IAttributeDefinition>
{
    int Key { get; }
    Type ValueType { get; }

    /// <summary>An attribute without values that all may share, since nobody can change it.</summary>
    ReadOnlyAttribute Empty { get; }

    IMutableAttribute Factory();
    IMutableAttribute Factory(object? value, object? originalValue, object? modValue);

    /// <summary>Made of the values of another attribute of this kind.</summary>
    IMutableAttribute Factory(IAttribute source);
}
