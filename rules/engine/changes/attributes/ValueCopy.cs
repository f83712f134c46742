/*
 * Plans how a value of type T is copied and keeps that plan, so that a message needn't hold the
 * same list or map as the entity. ValueCopy<T> asks PlanFor once and Of then only runs the
 * delegate it got: the value itself, a new collection around the same elements, or a JSON round
 * trip.
 */
using System.Reflection;
using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Vesk;

/// <summary>
/// Copies an attribute's value as writing it to JSON and reading it back would. What can't change is shared, lists and
/// maps of such things are copied directly, and only records take the long way.
/// </summary>
internal static class ValueCopy<T>
{
    /// <summary>
    /// Set once for each T, so the reflection below isn't repeated for every value sent.
    /// </summary>
    private static readonly Func<T, T> Copy = ValueCopy.PlanFor<T>();

    public static T Of(T value) => Copy(value);
}

internal static class ValueCopy
{
    public static Func<T, T> PlanFor<T>()
    {
        if (IsUnchangeable(typeof(T)))
            return value => value;

        var copier = CopierOf(typeof(T));
        return copier is null ? ByJson : copier.CreateDelegate<Func<T, T>>();
    }

    public static T ByJson<T>(T value) => (T?)JSON.Deserialize(JSON.ToJSON(value, false), typeof(T))
        ?? throw new InvalidOperationException($"A value of {typeof(T).Name} can't be sent: its JSON text doesn't read back.");

    private static bool IsUnchangeable(Type type) =>
        type.IsValueType || type == typeof(string) || type == typeof(LocalizableText) || type.IsSubclassOf(typeof(TypedID));

    private static MethodInfo? CopierOf(Type type)
    {
        var parts = type.IsArray ? [type.GetElementType()!] : type.GetGenericArguments();
        // A plain class has no parts, and List<List<int>> has one that can change. Both return
        // null here and go through JSON, while List<int> passes.
        if (parts.Length == 0 || !Array.TrueForAll(parts, IsUnchangeable))
            return null;

        var name = type.IsArray ? nameof(CopyArray)
            : type.GetGenericTypeDefinition() == typeof(List<>) ? nameof(CopyList)
            : type.GetGenericTypeDefinition() == typeof(Dictionary<,>) ? nameof(CopyMap)
            : null;
        // Binds the parts in order, so Dictionary<string, int> becomes CopyMap<string, int>.
        return name is null
            ? null
            : typeof(ValueCopy).GetMethod(name, BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(parts);
    }

    private static E[] CopyArray<E>(E[] array) => [.. array];
    private static List<E> CopyList<E>(List<E> list) => [.. list];
    private static Dictionary<K, V> CopyMap<K, V>(Dictionary<K, V> map) where K : notnull => new(map);
}
