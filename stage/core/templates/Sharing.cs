using System.Reflection;

namespace Stage;

/// <summary>
/// Tells which values a copy may share with its original: those that nobody can change, and that lead to no scene object.
/// </summary>
internal static class Sharing
{
    public static bool CanShare(Type type) => CanShare(type, []);

    private static bool CanShare(Type type, HashSet<Type> asked)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || typeof(Asset).IsAssignableFrom(type))
            return true;
        if (typeof(Delegate).IsAssignableFrom(type) || IsPlainSystemType(type) || type.IsDefined(typeof(SharedAttribute)))
            return true;
        if (typeof(LiveObject).IsAssignableFrom(type) || type.IsArray || type.IsInterface || type.IsAbstract || type == typeof(object))
            return false;

        // A type that is asked about while it is being looked at refers to itself, which changes nothing.
        return !asked.Add(type) || AuthoredFields.AllOf(type).All(field => IsConstant(field, type) && CanShare(field.FieldType, asked));
    }

    private static bool IsConstant(FieldInfo field, Type type) => field.IsInitOnly || type.IsValueType;

    private static bool IsPlainSystemType(Type type) =>
        type.Namespace is { } name && (name == "System" || name.StartsWith("System.", StringComparison.Ordinal))
        && !name.StartsWith("System.Collections", StringComparison.Ordinal) && !type.IsGenericType && type != typeof(object);
}
