using System.Collections.Concurrent;

namespace Stage;

/// <summary>Knows how to copy the objects of one class. Worked out once per class, at its first copy.</summary>
internal abstract class ObjectCopier
{
    private static readonly ConcurrentDictionary<Type, ObjectCopier> ByType = new();

    public static ObjectCopier For(Type type) =>
        ByType.TryGetValue(type, out var copier) ? copier : ByType.GetOrAdd(type, Choose);

    public abstract object Copy(object original, TreeCopy run);

    /// <summary>Takes over the values of one object of the class to another that exists already.</summary>
    public virtual void CopyFields(object from, object to, TreeCopy run) => throw new NotSupportedException();

    private static ObjectCopier Choose(Type type)
    {
        if (type.IsArray)
            return Make(typeof(ArrayCopier<>), type.GetElementType()!);
        if (type.IsGenericType && CollectionCopiers.TryGetValue(type.GetGenericTypeDefinition(), out var copier))
            return Make(copier, type.GetGenericArguments());
        if (Sharing.CanShare(type))
            return new SharingCopier();
        if (type.Namespace?.StartsWith("System.Collections", StringComparison.Ordinal) == true)
            throw new NotSupportedException($"An authored value is a {type.Name}, which can't be copied. Use a list, an array, a dictionary or a set.");
        return new FieldCopier(type);
    }

    private static readonly Dictionary<Type, Type> CollectionCopiers = new()
    {
        [typeof(List<>)] = typeof(ListCopier<>),
        [typeof(Dictionary<,>)] = typeof(DictionaryCopier<,>),
        [typeof(HashSet<>)] = typeof(SetCopier<>),
    };

    private static ObjectCopier Make(Type copier, params Type[] arguments) =>
        (ObjectCopier)Activator.CreateInstance(copier.MakeGenericType(arguments))!;
}

/// <summary>For what nobody changes: the copy uses the same one.</summary>
internal sealed class SharingCopier : ObjectCopier
{
    public override object Copy(object original, TreeCopy run) => original;
}
