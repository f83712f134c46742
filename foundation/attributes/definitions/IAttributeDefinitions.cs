namespace Vesk.attributes;

/// <summary>All attributes that a game knows.</summary>
public interface IAttributeDefinitions : IEnumerable<IAttributeDefinition>
{
    /// <summary>Null for a key that isn't registered.</summary>
    IAttributeDefinition? this[int key] { get; }

    /// <summary>The type of plain objects for a key that isn't registered.</summary>
    Type GetAttributeType(int index);

    /// <summary>What the game calls one of its own attributes; null for all others.</summary>
    string? GetName(IAttributeDefinition definition);
}
