namespace Vesk.json;

/// <summary>Marks a class that reads some types from JSON in its own way.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ZyvTypeAnalyzerAttribute : Attribute;
