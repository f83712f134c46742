using System.Reflection;

namespace Vesk.json;

/// <summary>Which members of a class travel, under which names and in which order.</summary>
public static class ZyvJsonResolverStrategy
{
    public static readonly Type JsonNameAttributeType = typeof(JsonNameAttribute);

    private const BindingFlags OwnMembers =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The name in JSON, or null for a member that doesn't travel.</summary>
    public static string? GetName(MemberInfo member) => Mark(member)?.Name;

    /// <summary>
    /// Properties come before fields, members of the class before those of its bases, and otherwise the order of the
    /// source counts. Of two members with one name the derived class's travels.
    /// </summary>
    public static IEnumerable<MemberInfo> Members(Type type)
    {
        List<MemberInfo> properties = [], fields = [];
        HashSet<string> names = [];
        for (var owner = type; owner is not null; owner = owner.BaseType)
        {
            properties.AddRange(InOrder(owner.GetProperties(OwnMembers).Where(property => owner == type || !IsPrivate(property))));
            fields.AddRange(InOrder(owner.GetFields(OwnMembers).Where(field => owner == type || !field.IsPrivate)));
        }
        return properties.Concat(fields);

        IEnumerable<MemberInfo> InOrder(IEnumerable<MemberInfo> members) =>
            members.Where(member => GetName(member) is { } name && names.Add(name))
                .OrderBy(member => Mark(member)!.Line)
                .ThenBy(member => member.MetadataToken);
    }

    private static bool IsPrivate(PropertyInfo property) => property.GetAccessors(nonPublic: true).All(accessor => accessor.IsPrivate);

    private static JsonNameAttribute? Mark(MemberInfo member) =>
        (JsonNameAttribute?)TypeHelper.GetAttribute(member, JsonNameAttributeType);
}
