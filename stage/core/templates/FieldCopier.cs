using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>
/// Copies components, plain objects and structs field by field: of types with authored fields those alone, of all others
/// everything. The first copies of a type are made by reflection, since most types are copied once or twice while the game
/// starts; for those that are copied often a method is compiled.
/// </summary>
internal sealed class FieldCopier : ObjectCopier
{
    private const int CopiesBeforeCompiling = 40;

    private readonly Type type;
    private readonly bool startsAsTwin;
    private readonly (FieldInfo Field, bool IsShared)[] fields;
    private int copies;
    private Action<object, object, TreeCopy>? compiled;

    public FieldCopier(Type type)
    {
        this.type = type;
        var authored = AuthoredFields.Of(type);

        // The copy of a plain object starts as its twin, so only what can't be shared has to be taken over.
        startsAsTwin = authored.Count == 0 && !type.IsSubclassOf(typeof(Component));
        fields = [.. (startsAsTwin ? AuthoredFields.AllOf(type) : authored)
            .Select(field => (field, Sharing.CanShare(field.FieldType)))
            .Where(field => !startsAsTwin || !field.Item2)];
    }

    public override object Copy(object original, TreeCopy run)
    {
        var copy = startsAsTwin ? TwinOf(original) : Activator.CreateInstance(type, nonPublic: true)!;
        if (!type.IsValueType)
            run.Remember(original, copy);
        CopyFields(original, copy, run);
        return copy;
    }

    public override void CopyFields(object from, object to, TreeCopy run)
    {
        if (compiled is not null)
        {
            compiled(from, to, run);
            return;
        }

        foreach (var (field, isShared) in fields)
        {
            var value = field.GetValue(from);
            field.SetValue(to, isShared ? value : run.Take(value));
        }
        if (++copies == CopiesBeforeCompiling)
            compiled = Compile();
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "MemberwiseClone")]
    private static extern object TwinOf(object original);

    /// <summary>For every field: <c>to.field = run.Take(from.field)</c>, or without "Take" where the value can be shared.</summary>
    private Action<object, object, TreeCopy> Compile()
    {
        var method = new DynamicMethod($"Copy {type.Name}", typeof(void),
            [typeof(object), typeof(object), typeof(TreeCopy)], typeof(FieldCopier).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var (field, isShared) in fields)
        {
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
        return method.CreateDelegate<Action<object, object, TreeCopy>>();

        void LoadObject(OpCode argument)
        {
            code.Emit(argument);
            code.Emit(type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, type);
        }
    }
}
