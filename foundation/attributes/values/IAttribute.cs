using Vesk.utils;

namespace Vesk.attributes;

/// <summary>
/// One typed value of an entity, an archetype, a player or a presentation, whatever its kind. Views poll its version.
/// </summary>
public interface IAttribute : IVersionedModel
{
    /// <summary>The key of its definition. It is a number, although it is called a name.</summary>
    int Name { get; }
    Type ValueType { get; }

    object? Value { get; }
    object? OriginalValue { get; }
    object? ModValue { get; }

    ReadOnlyAttribute AsReadOnly { get; }
}

/// <summary>An attribute whose kind of value is known. Reading it boxes nothing.</summary>
public interface IAttribute<V> : IAttribute
{
    new V? Value { get; }
    new V? OriginalValue { get; }
    new V? ModValue { get; }
}

public interface IMutableAttribute : IAttribute
{
    /// <summary>Copies the values of another attribute of the same key and kind.</summary>
    void Set(IAttribute other);
    void Clear();

    /// <summary>Another attribute with the same key and values.</summary>
    IMutableAttribute Copy();
}
