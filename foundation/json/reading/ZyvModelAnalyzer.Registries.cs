/*
 * Holds the static tables that lead from names to message and type-hinted classes, and from types
 * to analyzers. The Register methods fill them without locks, so they must finish before other
 * threads read. Adding analyzers also discards the known plans, because a plan fixes its analyzer
 * when it is made.
 */
namespace Vesk.json;

/// <summary>Filled at start-up and only read afterwards, by any thread.</summary>
public sealed partial class ZyvModelAnalyzer
{
    private static readonly Dictionary<string, Type> ZyvJsonMessages = new(601);
    private static readonly Dictionary<Type, ZyvTypeAnalyzer> Analyzers = new(11);
    private static readonly Dictionary<string, Type> TypeHintedClasses = new(31);

    /// <summary>
    /// A view of the same dictionary, so later registrations show up in it. It must be declared
    /// after ZyvJsonMessages, as static fields are initialized in textual order.
    /// </summary>
    private static readonly Dictionary<string, Type>.AlternateLookup<ReadOnlySpan<char>> messagesBySpan =
        ZyvJsonMessages.GetAlternateLookup<ReadOnlySpan<char>>();

    /// <param name="type">A message class; its message name is its short name.</param>
    public static void RegisterJSONMessage(Type type)
    {
        if (!ZyvJsonMessages.TryAdd(type.Name, type))
            throw new InvalidOperationException($"Duplicate message class for name = {type.Name}");
    }

    public static void RegisterTypeHintedClass(Type type) => TypeHintedClasses.Add(type.Name, type);

    public static void RegisterTypeAnalyzer(Type analyzerType)
    {
        var analyzer = (ZyvTypeAnalyzer)Activator.CreateInstance(analyzerType)!;
        // One instance serves all its types; Add throws if a type already has an analyzer.
        foreach (var analyzed in analyzer.AnalyzedTypes)
            Analyzers.Add(analyzed, analyzer);
        TypePlans.Forget();
    }

    public static void RegisterTypeAnalyzerAdditionalTypes(Type analyzedType, IEnumerable<Type> additionalTypes)
    {
        // The base analyzer must be registered first, otherwise the additional types are only
        // logged and left out.
        if (!Analyzers.TryGetValue(analyzedType, out var analyzer))
        {
            Logging.Debug.LogError($"Unable to register additional types for {analyzedType.FullName} as the base analyzer doesn't exist!");
            return;
        }
        foreach (var type in additionalTypes)
            Analyzers.Add(type, analyzer);
        TypePlans.Forget();
    }

    /// <summary>
    /// An exact entry wins over the generic definition: Dictionary&lt;string, int&gt; is looked up
    /// first, then Dictionary&lt;,&gt;.
    /// </summary>
    internal static ZyvTypeAnalyzer? AnalyzerOf(Type type) =>
        Analyzers.GetValueOrDefault(type)
        ?? (type.IsConstructedGenericType ? Analyzers.GetValueOrDefault(type.GetGenericTypeDefinition()) : null);
}
