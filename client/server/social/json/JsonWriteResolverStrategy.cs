using System.Reflection;
using System.Text.Json.Serialization.Metadata;

namespace zyv.core.platform.json;

/// <summary>Keeps a member out of what is sent to the platform service, though it may be read and kept on the device.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class JsonWriteIgnoreAttribute : Attribute;

/// <summary>The members that are sent to the platform service.</summary>
internal sealed class JsonWriteResolverStrategy : JsonResolverStrategy
{
    protected override void Adjust(JsonPropertyInfo member, MemberInfo declared)
    {
        base.Adjust(member, declared);
        if (declared.IsDefined(typeof(JsonWriteIgnoreAttribute)))
            member.ShouldSerialize = static (_, _) => false;
    }
}
