namespace Utils.attributes;

/// <summary>Opts an assembly into the search for JSON types at start-up.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class ReflectionSerializerAttribute : Attribute;

/// <summary>Asks the build to leave an assembly whole, although no code seems to call parts of it.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class PreserveAttribute : Attribute;
