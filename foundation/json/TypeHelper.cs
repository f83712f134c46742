using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Vesk.json;

/// <summary>What the JSON code asks about types. Each question is answered by reflection once and from memory after that.</summary>
public static class TypeHelper
{
    public static readonly Type ZyvJsonMessageAttributeType = typeof(ZyvJsonMessageAttribute);

    private const BindingFlags Operators = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    private static readonly ConcurrentDictionary<MemberInfo, Attribute[]> typeAttributeLookup = new();
    private static readonly ConcurrentDictionary<Type, (string[] Names, Array Values)> enumLookup = new();

    public static bool HasAttribute(MemberInfo? type, Type attributeType) =>
        type is not null && GetAttribute(type, attributeType) is not null;

    /// <summary>The first of <see cref="GetAttributes"/>.</summary>
    public static Attribute? GetAttribute(MemberInfo type, Type attributeType)
    {
        foreach (var attribute in AllAttributes(type))
        {
            if (attributeType.IsInstanceOfType(attribute))
                return attribute;
        }
        return null;
    }

    /// <summary>Includes what the member inherits.</summary>
    public static Attribute[] GetAttributes(MemberInfo type, Type attributeType) =>
        Array.FindAll(AllAttributes(type), attributeType.IsInstanceOfType);

    private static Attribute[] AllAttributes(MemberInfo member) =>
        typeAttributeLookup.GetOrAdd(member, static member => Attribute.GetCustomAttributes(member, inherit: true));

    /// <summary>The name under which a message class travels: its short name. Null for a class that is no message.</summary>
    public static string? MessageNameFromType(Type? messageType) =>
        HasAttribute(messageType, ZyvJsonMessageAttributeType) ? messageType!.Name : null;

    public static string? MessageName(object? message) => MessageNameFromType(message?.GetType());

    /// <inheritdoc cref="UnixTimeUtil.ToUnixTimeMilliseconds"/>
    public static long ToUnixTimeMilliseconds(DateTime dateTime) => UnixTimeUtil.ToUnixTimeMilliseconds(dateTime);

    /// <summary>Names are told apart by case. An unknown one gives the value -1, which has no name.</summary>
    public static bool TryEnumConvert(string source, Type targetType, out object result)
    {
        var (names, values) = enumLookup.GetOrAdd(targetType, static type => (Enum.GetNames(type), Enum.GetValues(type)));
        var index = Array.IndexOf(names, source);
        result = index >= 0 ? values.GetValue(index)! : Enum.ToObject(targetType, -1);
        return index >= 0;
    }

    /// <summary>
    /// Makes a value fit a type by the first way that is open: it fits already, it names a member of an enumeration, the
    /// type can be constructed from it, one of the two classes has a conversion operator, or the type names a converter.
    /// </summary>
    public static bool TryConvertTo(object source, Type targetType, [NotNullWhen(true)] out object? result)
    {
        result = null;
        var sourceType = source.GetType();
        if (targetType.IsAssignableFrom(sourceType))
            result = source;
        else if (targetType.IsEnum && source is string name && TryEnumConvert(name, targetType, out var value))
            result = value;
        else if (targetType.GetConstructor([sourceType]) is { } constructor && constructor.GetParameters()[0].ParameterType == sourceType)
            result = constructor.Invoke([source]);
        else if (FindOperator(sourceType, sourceType, targetType) is { } conversion)
            result = conversion.Invoke(null, [source]);
        else if (FindOperator(targetType, sourceType, targetType) is { } own)
            result = own.Invoke(null, [source]);
        else if (HasAttribute(targetType, typeof(TypeConverterAttribute)) && TypeDescriptor.GetConverter(targetType) is var converter && converter.CanConvertFrom(sourceType))
            result = converter.ConvertFrom(source);
        return result is not null;
    }

    private static MethodInfo? FindOperator(Type owner, Type sourceType, Type targetType) =>
        owner.GetMethods(Operators).FirstOrDefault(method =>
            method.Name is "op_Implicit" or "op_Explicit"
            && method.ReturnType == targetType
            && method.GetParameters()[0].ParameterType.IsAssignableFrom(sourceType));
}
