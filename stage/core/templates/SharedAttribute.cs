namespace Stage;

/// <summary>Marks a class whose objects never change, although its fields can't prove it: copies share them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SharedAttribute : Attribute;
