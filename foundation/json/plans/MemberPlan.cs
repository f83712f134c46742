using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Vesk.json;

/// <summary>One member of a class on its way to JSON and back.</summary>
internal abstract class MemberPlan(string name)
{
    public string Name => name;
    public byte[] Utf8Name { get; } = Encoding.UTF8.GetBytes(name);

    /// <summary>False when the member has no value and is left out.</summary>
    public abstract bool Write(ZyvModelWalker walker, object owner);

    public abstract void Read(MorePeekableStream tokens, object owner);

    public static MemberPlan Of(MemberInfo member)
    {
        var type = (member as PropertyInfo)?.PropertyType ?? ((FieldInfo)member).FieldType;
        return (MemberPlan)Activator.CreateInstance(typeof(MemberPlan<>).MakeGenericType(type), member)!;
    }
}

/// <inheritdoc/>
internal sealed class MemberPlan<T>(MemberInfo member) : MemberPlan(ZyvJsonResolverStrategy.GetName(member)!)
{
    private readonly JsonEncodedText encodedName = JsonEncodedText.Encode(ZyvJsonResolverStrategy.GetName(member)!);
    private readonly Lazy<Action<object, T?>?> set = new(() => Accessors.Setter<T>(member));

    private Func<object, T> Get => field ??= Accessors.Getter<T>(member);

    // Found late: a class may have members of its own kind.
    private TypePlan<T> Plan => field ??= TypePlans.Of<T>();

    public override bool Write(ZyvModelWalker walker, object owner)
    {
        var value = Get(owner);
        if (value is null)
            return false;

        walker.Tokens.WritePropertyName(encodedName);
        walker.GetTokens(value, Plan);
        return true;
    }

    public override void Read(MorePeekableStream tokens, object owner)
    {
        var value = Plan.Read(tokens);
        set.Value?.Invoke(owner, value);
    }
}
