using System.Collections.Concurrent;
using System.Reflection;
using Stage;

namespace zyv.core.util;

/// <summary>Converts to a type that is known only at run time. Safe on any thread.</summary>
public static class TypeConversionUtil
{
    private static readonly ConcurrentDictionary<Type, Dictionary<string, object>> enumLookup = new(concurrencyLevel: 2, capacity: 31);

    /// <summary>By the member's exact name. An unknown one is logged, and gives the value -1.</summary>
    public static bool TryEnumConvert(this string source, Type targetType, out object result)
    {
        var members = enumLookup.GetOrAdd(targetType, static type => Enum.GetNames(type).ToDictionary(name => name, name => Enum.Parse(type, name)));
        if (members.TryGetValue(source, out result!))
            return true;

        Log.Error($"Unable to convert {source} to {targetType.FullName}, value does not exist.");
        result = Enum.ToObject(targetType, -1);
        return false;
    }

    /// <summary>
    /// Tries in this order: the value as it is, the name of a member, a constructor, an operator of the value's type, an
    /// operator of the target type. What these throw reaches the caller.
    /// </summary>
    public static bool TryConvertTo(this object? source, Type targetType, out object? result)
    {
        result = source;
        if (targetType == typeof(object) || targetType.IsInstanceOfType(source))
            return true;
        if (targetType.IsEnum && source is string name && name.TryEnumConvert(targetType, out result))
            return true;

        var conversion = source is null ? null : FindConversion(source.GetType(), targetType);
        result = conversion is ConstructorInfo constructor
            ? constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [source], null)
            : conversion?.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [source], null);
        return conversion is not null;
    }

    private static MethodBase? FindConversion(Type from, Type to) =>
        (MethodBase?)to.GetConstructor([from])
        ?? OperatorsOf(from).FirstOrDefault(method => method.ReturnType == to)
        ?? OperatorsOf(to).FirstOrDefault(method => method.GetParameters() is [var parameter] && parameter.ParameterType == from);

    private static IEnumerable<MethodInfo> OperatorsOf(Type type) => type
        .GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy)
        .Where(static method => method.Name is "op_Implicit" or "op_Explicit");
}
