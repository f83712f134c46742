using System.Collections.Concurrent;
using System.Reflection;

namespace Vesk.json;

/// <summary>What the JSON code asks about types. Each question is answered by reflection once and from memory after that.</summary>
public static partial class TypeHelper
{
    public static readonly Type ZyvJsonMessageAttributeType = typeof(ZyvJsonMessageAttribute);

    private static readonly ConcurrentDictionary<MemberInfoTypePair, Attribute[]> typeAttributeLookup = new(concurrencyLevel: 2, capacity: 2003);

    public static bool HasAttribute(MemberInfo? type, Type attributeType) =>
        type is not null && GetAttributes(type, attributeType).Length > 0;

    public static Attribute? GetAttribute(MemberInfo type, Type attributeType) =>
        GetAttributes(type, attributeType) is [var first, ..] ? first : null;

    /// <summary>Includes what the member inherits.</summary>
    public static Attribute[] GetAttributes(MemberInfo type, Type attributeType) =>
        typeAttributeLookup.GetOrAdd(
            new MemberInfoTypePair(type, attributeType),
            static pair => Attribute.GetCustomAttributes(pair.Member, pair.Type, inherit: true));

    /// <summary>The name under which a message class travels: its short name. Null for a class that is no message.</summary>
    public static string? MessageNameFromType(Type? messageType) =>
        HasAttribute(messageType, ZyvJsonMessageAttributeType) ? messageType!.Name : null;

    public static string? MessageName(object? message) => MessageNameFromType(message?.GetType());

    private readonly record struct MemberInfoTypePair(MemberInfo Member, Type Type);
}
