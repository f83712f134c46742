using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Vesk.json;

namespace zyv.core.platform.json;

/// <summary>Which members travel, and how they are called: by their <see cref="JsonNameAttribute"/>, or else by their own name.</summary>
internal class JsonResolverStrategy : DefaultJsonTypeInfoResolver
{
    public override JsonTypeInfo GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        var info = base.GetTypeInfo(type, options);
        foreach (var member in info.Properties)
        {
            if (member.AttributeProvider is MemberInfo declared)
                Adjust(member, declared);
        }
        return info;
    }

    protected virtual void Adjust(JsonPropertyInfo member, MemberInfo declared) =>
        member.Name = declared.GetCustomAttribute<JsonNameAttribute>()?.Name ?? member.Name;
}
