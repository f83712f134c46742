/*
 * Keeps a shared dictionary of plans and fills it on request. Of calls Make for a type it doesn't
 * know; Make wraps a registered tokenizer or analyzer in a CustomPlan, and MakeCommon otherwise
 * chooses by the shape of the type. Registering an analyzer calls Forget, so later requests make
 * their plans anew.
 */
using System.Collections.Concurrent;
using Vesk.utils.ids;

namespace Vesk.json;

/// <summary>Finds the plan of a type, or makes it.</summary>
internal static class TypePlans
{
    private static ConcurrentDictionary<Type, TypePlan> plans = new();

    /// <summary>
    /// Make runs outside the dictionary's locks, so a plan may ask for other plans while it is
    /// made, as NullablePlan does. Racing threads may make a plan twice, but only one is kept.
    /// </summary>
    public static TypePlan Of(Type type) => plans.GetOrAdd(type, Make);

    public static TypePlan<T> Of<T>() => (TypePlan<T>)Of(typeof(T));

    /// <summary>Start-up registers special readers and writers; plans made before don't know of them.</summary>
    public static void Forget() => plans = new();

    private static TypePlan Make(Type type)
    {
        var tokenizer = TypeHelper.HasAttribute(type, TypeHelper.ZyvJsonMessageAttributeType) ? null : ZyvModelWalker.TokenizerOf(type);
        var analyzer = ZyvModelAnalyzer.AnalyzerOf(type);
        // The common plan is lazy: it is made only once the custom side declines a value or has
        // nothing for that direction.
        return tokenizer is null && analyzer is null
            ? MakeCommon(type)
            : Make(typeof(CustomPlan<>), [type], tokenizer, analyzer, new Lazy<TypePlan>(() => MakeCommon(type)));
    }

    private static TypePlan MakeCommon(Type type)
    {
        // The order of these tests matters. A string is also an IEnumerable<char> and would be
        // taken for a collection if it got that far.
        if (PrimitivePlans.Find(type) is { } primitive)
            return primitive;
        if (type.IsEnum)
            return Make(typeof(EnumPlan<>), [type]);
        if (Nullable.GetUnderlyingType(type) is { } valueType)
            return Make(typeof(NullablePlan<>), [valueType]);
        if (type.IsAssignableTo(typeof(TypedID)))
            return Make(typeof(TypedIDPlan<>), [type]);
        // Maps and arrays implement IEnumerable<> too, so both are tested before collections.
        if (MapPlan.GetDictionaryTypes(type) is var (key, value))
            return Make(typeof(MapPlan<,,>), [type, key, value]);
        if (type.IsArray && type.GetArrayRank() == 1)
            return Make(typeof(ArrayPlan<>), [type.GetElementType()!]);
        if (TypeArguments(type, typeof(IEnumerable<>)) is [var item])
            return Make(typeof(CollectionPlan<,>), [type, item]);
        return Make(typeof(ObjectPlan<>), [type]);
    }

    /// <summary>The type arguments with which a type implements a generic interface, or is that interface.</summary>
    public static Type[]? TypeArguments(Type type, Type genericInterface)
    {
        // GetInterfaces doesn't list the type itself, so IEnumerable<int> needs this test;
        // List<int> is answered below. Both give [int].
        if (type.IsGenericType && type.GetGenericTypeDefinition() == genericInterface)
            return type.GetGenericArguments();
        return type.GetInterfaces()
            .FirstOrDefault(candidate => candidate.IsGenericType && candidate.GetGenericTypeDefinition() == genericInterface)
            ?.GetGenericArguments();
    }

    private static TypePlan Make(Type genericPlan, Type[] typeArguments, params object?[] arguments) =>
        (TypePlan)Activator.CreateInstance(genericPlan.MakeGenericType(typeArguments), arguments)!;
}
