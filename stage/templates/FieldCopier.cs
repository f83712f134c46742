using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>
/// Copies components, plain objects and structs field by field, by a method that is compiled at the first copy of the type:
/// of types with authored fields those alone, of all others everything.
/// </summary>
internal sealed class FieldCopier<T> : ObjectCopier
{
    private delegate void TakeOver(ref T from, ref T to, TreeCopy run);

    // The copy of a plain object starts as its twin, so only what can't be shared has to be taken over.
    private static readonly bool StartsAsTwin = !typeof(Component).IsAssignableFrom(typeof(T)) && AuthoredFields.Of(typeof(T)).Count == 0;

    private static readonly TakeOver TakeOverFields = Compile(StartsAsTwin
        ? AuthoredFields.AllOf(typeof(T)).Where(field => !Sharing.CanShare(field.FieldType))
        : AuthoredFields.Of(typeof(T)));

    public static T CopyStruct(T value, TreeCopy run)
    {
        var copy = value;
        TakeOverFields(ref value, ref copy, run);
        return copy;
    }

    public override object Copy(object original, TreeCopy run)
    {
        var copy = StartsAsTwin ? TwinOf(original) : Activator.CreateInstance(typeof(T), nonPublic: true)!;
        run.Remember(original, copy);
        CopyFields(original, copy, run);
        return copy;
    }

    public override void CopyFields(object from, object to, TreeCopy run)
    {
        var source = (T)from;
        var target = (T)to;
        TakeOverFields(ref source, ref target, run);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "MemberwiseClone")]
    private static extern object TwinOf(object original);

    /// <summary>For every field: <c>to.field = run.Take(from.field)</c>, or without "Take" where the value can be shared.</summary>
    private static TakeOver Compile(IEnumerable<FieldInfo> fields)
    {
        var method = new DynamicMethod($"Copy {typeof(T).Name}", typeof(void),
            [typeof(T).MakeByRefType(), typeof(T).MakeByRefType(), typeof(TreeCopy)], typeof(FieldCopier<T>).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var field in fields)
        {
            var isShared = Sharing.CanShare(field.FieldType);
            LoadObject(OpCodes.Ldarg_1);
            if (!isShared)
                code.Emit(OpCodes.Ldarg_2);
            LoadObject(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldfld, field);
            if (!isShared)
                code.Emit(OpCodes.Call, typeof(TreeCopy).GetMethod(nameof(TreeCopy.Take))!.MakeGenericMethod(field.FieldType));
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<TakeOver>();

        void LoadObject(OpCode argument)
        {
            code.Emit(argument);
            if (!typeof(T).IsValueType)
                code.Emit(OpCodes.Ldind_Ref);
        }
    }
}
