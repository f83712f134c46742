using System.Reflection;
using Utils.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.data;

/// <summary>
/// Makes every message, identifier, special reader and special writer known to JSON. Every program, test run and
/// benchmark calls it first: whatever is read before knows no message.
/// </summary>
/// <remarks>Only public classes of assemblies marked with <see cref="ReflectionSerializerAttribute"/> take part.</remarks>
public static class ReflectionTypeInitializer
{
    private static readonly Lock initializing = new();
    private static bool initialized;

    /// <summary>Every class that took part, so that others who look for classes needn't search again.</summary>
    public static IReadOnlyList<Type> Types { get; private set; } = [];

    public static void Initialize()
    {
        lock (initializing)
        {
            if (initialized)
                return;

            Types = [.. MarkedAssemblies().SelectMany(PublicClasses)];
            Register(Types);
            initialized = true;
        }
    }

    private static void Register(IReadOnlyList<Type> types)
    {
        Dictionary<Type, Type?> marks = [];
        List<Type> identifiers = [];
        foreach (var type in types)
        {
            var mark = MarkOf(type, marks);
            if (mark == typeof(ZyvJsonMessageAttribute))
                ZyvModelAnalyzer.RegisterJSONMessage(type);
            else if (mark == typeof(TypeHintingAttribute))
                ZyvModelAnalyzer.RegisterTypeHintedClass(type);

            if (type.IsSubclassOf(typeof(ZyvTypeAnalyzer)))
                ZyvModelAnalyzer.RegisterTypeAnalyzer(type);
            else if (type.IsSubclassOf(typeof(ZyvTypeTokenizer)))
                ZyvModelWalker.RegisterTypeTokenizer(type);
            else if (type.IsSubclassOf(typeof(TypedID)))
                identifiers.Add(type);
        }
        ZyvModelAnalyzer.RegisterTypeAnalyzerAdditionalTypes(typeof(TypedID), identifiers);
    }

    /// <summary>
    /// An assembly is loaded when its first class is used, which is too late for the messages in it. So the search follows
    /// the references, beginning with the program.
    /// </summary>
    private static IEnumerable<Assembly> MarkedAssemblies()
    {
        var open = new Queue<Assembly>(AppDomain.CurrentDomain.GetAssemblies().Where(assembly => !IsForeign(assembly.GetName())));
        var seen = open.Select(assembly => assembly.GetName().Name).ToHashSet();
        while (open.TryDequeue(out var assembly))
        {
            if (assembly.IsDefined(typeof(ReflectionSerializerAttribute)))
                yield return assembly;
            foreach (var reference in assembly.GetReferencedAssemblies().Where(name => !IsForeign(name) && seen.Add(name.Name)))
                open.Enqueue(Assembly.Load(reference));
        }
    }

    /// <summary>Our own assemblies have no public key; nearly all others do.</summary>
    private static bool IsForeign(AssemblyName name) => name.GetPublicKeyToken() is { Length: > 0 };

    private static IEnumerable<Type> PublicClasses(Assembly assembly)
    {
        Type?[] types;
        try
        {
            types = assembly.GetExportedTypes();
        }
        catch (ReflectionTypeLoadException exception)
        {
            var reasons = string.Join(", ", exception.LoaderExceptions.Select(reason => reason?.Message));
            Logging.Debug.LogError($"Unable to get types from {assembly.FullName}:\n\n{exception.Message}\n\n{reasons}");
            types = exception.Types;
        }
        catch (Exception exception)
        {
            Logging.Debug.LogError($"Unable to get types from {assembly.FullName}:\n\n{exception.Message}");
            throw;
        }
        return types.OfType<Type>().Where(type => !type.IsAbstract);
    }

    /// <summary>Marks are inherited, and most classes share their bases: each class is asked once. Messages go first.</summary>
    private static Type? MarkOf(Type type, Dictionary<Type, Type?> known)
    {
        if (known.TryGetValue(type, out var mark))
            return mark;

        var inherited = type.BaseType is { } parent ? MarkOf(parent, known) : null;
        if (inherited == typeof(ZyvJsonMessageAttribute) || type.IsDefined(typeof(ZyvJsonMessageAttribute), inherit: false))
            mark = typeof(ZyvJsonMessageAttribute);
        else if (inherited is not null || type.IsDefined(typeof(TypeHintingAttribute), inherit: false))
            mark = typeof(TypeHintingAttribute);
        return known[type] = mark;
    }
}
