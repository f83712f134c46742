using System.Reflection;

namespace zyv.core.data;

/// <summary>
/// Makes an object whose class is chosen by tags. Unlike a template, a class suits a caller as soon as they have one tag in
/// common; of several, the one with the most tags wins.
/// </summary>
public sealed class FlavoredClassFactory
{
    private readonly List<(Type Class, string[] Flavors)> flavoredClasses;

    private FlavoredClassFactory() => flavoredClasses =
    [
        .. from type in ReflectionTypeInitializer.Types
           let mark = type.GetCustomAttribute<FlavoredClassAttribute>()
           where mark is not null
           let flavors = mark.Flavors.Distinct().ToArray()
           orderby flavors.Length descending
           select (type, flavors),
    ];

    public static FlavoredClassFactory Instance => field ??= new FlavoredClassFactory();

    /// <summary>None if no class suits. The arguments pick its constructor by their types, so none of them may be null.</summary>
    public static T? Create<T>(IEnumerable<string> flavors, params object[] constructorArguments) where T : class
    {
        var chosen = Instance.flavoredClasses.Find(offer => offer.Class.IsAssignableTo(typeof(T)) && flavors.Any(offer.Flavors.Contains)).Class;
        if (chosen is null)
            return null;

        var types = Type.GetTypeArray(constructorArguments);
        var constructor = chosen.GetConstructor(types)
            ?? throw new MissingMethodException($"{chosen.Name} needs a public constructor that takes ({string.Join(", ", types.Select(type => type.Name))}).");
        return (T)constructor.Invoke(BindingFlags.DoNotWrapExceptions, binder: null, constructorArguments, culture: null);
    }
}
