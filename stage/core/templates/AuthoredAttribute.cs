namespace Stage;

/// <summary>
/// Marks what a scene or template sets on a component. A copy takes over exactly these values; everything else starts as
/// the constructor leaves it. On a property it means the value behind it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute;
