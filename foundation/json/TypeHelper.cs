using System.Collections.Concurrent;
using System.Reflection;

namespace Vesk.json;

/// <summary>What the JSON code asks about types. Each question is answered by reflection once and from memory after that.</summary>
public static partial class TypeHelper
{
    public static readonly Type ZyvJsonMessageAttributeType = typeof(ZyvJsonMessageAttribute);

    private static readonly ConcurrentDictionary<MemberInfo, Attribute[]> typeAttributeLookup = new();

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
}
