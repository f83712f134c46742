using System.Collections;
using System.Reflection;

namespace Stage;

/// <summary>
/// Warns of two slips that compile and then fail in silence: a callback without its interface, and a value of a template
/// without <see cref="AuthoredAttribute"/>.
/// </summary>
internal static class ForgottenMarks
{
    private const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;

    /// <summary>Looking through the engine's own classes would only slow down every start.</summary>
    private static bool IsTrusted(Type type) => type.Assembly == typeof(Component).Assembly;

    /// <summary>A callback's interface is named after it: <c>IOnClick</c> has <c>OnClick</c>.</summary>
    public static void CheckCallbacks(Type type)
    {
        if (IsTrusted(type))
            return;

        // To the runtime, every method that implements an interface is virtual.
        foreach (var method in type.GetMethods(Public | BindingFlags.DeclaredOnly).Where(method => method is { IsVirtual: false, IsSpecialName: false }))
        {
            if ((Interface("Stage", method) ?? Interface("Stage.Events", method)) is { } missing && !missing.IsAssignableFrom(type))
                Log.Warning($"The engine never calls {type.Name}.{method.Name}: the class lacks the interface {missing.Name}.");
        }
    }

    /// <summary>Once for each original, and only before it was created: from then on it has values of its own making.</summary>
    public static void CheckValues(Component original, Component copy)
    {
        if ((original.Life & (LifeFlags.Created | LifeFlags.Copied)) != 0 || IsTrusted(original.Traits.Type))
            return;

        original.Life |= LifeFlags.Copied;
        foreach (var (name, field) in original.Traits.Unauthored)
        {
            if (IsLost(field.GetValue(original), field.GetValue(copy)))
                Log.Warning($"{name} is set here, but copies don't get it. Mark it [Authored].", original);
        }
    }

    /// <summary>What anybody can set on the class, but no copy takes over.</summary>
    public static (string Name, FieldInfo Field)[] FindUnauthored(Type type) =>
    [
        .. type.GetFields(Public).Where(field => !field.IsInitOnly).Select(field => (field.Name, Field: (FieldInfo?)field))
            .Concat(type.GetProperties(Public).Where(property => property.SetMethod is { IsPublic: true })
                .Select(property => (property.Name, Field: AuthoredFields.FindFieldBehind(property))))
            .Where(value => value.Field is not null && !IsTrusted(value.Field.DeclaringType!))
            .ExceptBy(AuthoredFields.Of(type).Select(field => field.FieldHandle), value => value.Field!.FieldHandle)
            .Select(value => (value.Name, value.Field!)),
    ];

    private static Type? Interface(string space, MethodInfo method) =>
        typeof(Component).Assembly.GetType($"{space}.I{method.Name}") is { IsInterface: true } found && found.GetMethod(method.Name) is not null ? found : null;

    /// <summary>An object that the constructor makes is another one in every copy, and no loss.</summary>
    private static bool IsLost(object? original, object? copy) => (original, copy) switch
    {
        (ICollection items, ICollection copied) => items.Count != copied.Count,
        (_, null or string or ValueType) => !Equals(original, copy),
        _ => false,
    };
}
