using System.Reflection;
using System.Reflection.Emit;

namespace Vesk.json;

/// <summary>
/// Makes small compiled methods that read a member, set it, or create an object: as fast as code written by hand, and
/// nothing is boxed. Privacy is no obstacle; whoever marked a member for JSON wants it filled.
/// </summary>
internal static class Accessors
{
    public static Func<object, T> Getter<T>(MemberInfo member)
    {
        var method = new DynamicMethod($"get {member.Name}", typeof(T), [typeof(object)], typeof(Accessors).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LoadOwner(code, member);
        if (member is FieldInfo field)
            code.Emit(OpCodes.Ldfld, field);
        else
            Call(code, ((PropertyInfo)member).GetGetMethod(nonPublic: true)!);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object, T>>();
    }

    /// <summary>Null for a property that is worked out from others: there is nothing to set.</summary>
    public static Action<object, T?>? Setter<T>(MemberInfo member)
    {
        var set = (member as PropertyInfo)?.GetSetMethod(nonPublic: true);
        var field = member as FieldInfo ?? member.DeclaringType!.GetField($"<{member.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic);
        if (set is null && field is null)
            return null;

        var method = new DynamicMethod($"set {member.Name}", null, [typeof(object), typeof(T)], typeof(Accessors).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LoadOwner(code, member);
        code.Emit(OpCodes.Ldarg_1);
        if (set is not null)
            Call(code, set);
        else
            code.Emit(OpCodes.Stfld, field!);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, T?>>();
    }

    /// <summary>Null for classes without a constructor that takes nothing.</summary>
    public static Func<object>? Constructor(Type type)
    {
        if (type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) is not { } constructor)
            return null;

        var method = new DynamicMethod($"new {type.Name}", typeof(object), [], typeof(Accessors).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Newobj, constructor);
        if (type.IsValueType)
            code.Emit(OpCodes.Box, type);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object>>();
    }

    // A struct stays in its box, so that what is set arrives there.
    private static void LoadOwner(ILGenerator code, MemberInfo member)
    {
        code.Emit(OpCodes.Ldarg_0);
        if (member.DeclaringType!.IsValueType)
            code.Emit(OpCodes.Unbox, member.DeclaringType);
    }

    private static void Call(ILGenerator code, MethodInfo method) =>
        code.Emit(method.DeclaringType!.IsValueType ? OpCodes.Call : OpCodes.Callvirt, method);
}
