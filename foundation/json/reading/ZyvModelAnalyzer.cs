using System.Text;
using System.Text.Json;
using Vesk.json.exceptions;

namespace Vesk.json;

/// <summary>
/// Makes values from tokens. An object may say itself which class it is: a message by the name on its envelope, a member
/// of a type-hinted family by a member of that name.
/// </summary>
public sealed class ZyvModelAnalyzer
{
    // {0} is the kind of the token, never what it says: that may be long, or somebody's password.
    public const string ErrorUnexpectedToken = "Unexpected token ({0})";
    public const string ErrorExpectedArray = "Expected array start ({0})";
    public const string ErrorExpectedObject = "Expected object start ({0})";
    public const string ErrorUnterminatedArray = "Unterminated array";
    public const string ErrorUnterminatedObject = "Unterminated object";

    public static readonly Type TypeHintingAttributeType = typeof(TypeHintingAttribute);

    internal static readonly ZyvModelAnalyzer Shared = new();

    // Filled at start-up and only read afterwards, by any thread.
    private static readonly Dictionary<string, Type> ZyvJsonMessages = new(601);
    private static readonly Dictionary<Type, ZyvTypeAnalyzer> Analyzers = new(11);
    private static readonly Dictionary<string, Type> TypeHintedClasses = new(31);

    private const int LongestName = 128;

    private static readonly Dictionary<string, Type>.AlternateLookup<ReadOnlySpan<char>> messagesBySpan =
        ZyvJsonMessages.GetAlternateLookup<ReadOnlySpan<char>>();

    private ZyvModelAnalyzer() { }

    /// <summary>Reads the next value. Without a type, messages become objects of their class and other objects maps.</summary>
    public object? ConsumeValue(MorePeekableStream tokens, Type? targetType) =>
        TypePlans.Of(targetType ?? typeof(object)).ReadUntyped(tokens);

    public T? ConsumeValue<T>(MorePeekableStream tokens) => TypePlans.Of<T>().Read(tokens);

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
        foreach (var analyzed in analyzer.AnalyzedTypes)
            Analyzers.Add(analyzed, analyzer);
        TypePlans.Forget();
    }

    public static void RegisterTypeAnalyzerAdditionalTypes(Type analyzedType, IEnumerable<Type> additionalTypes)
    {
        if (!Analyzers.TryGetValue(analyzedType, out var analyzer))
        {
            Logging.Debug.LogError($"Unable to register additional types for {analyzedType.FullName} as the base analyzer doesn't exist!");
            return;
        }
        foreach (var type in additionalTypes)
            Analyzers.Add(type, analyzer);
        TypePlans.Forget();
    }

    /// <summary>The class of the message whose envelope comes next. Null when it is no envelope or the name is unknown.</summary>
    internal static Type? PeekMessage(MorePeekableStream tokens)
    {
        var name = PeekMessageName(tokens);
        Span<char> characters = stackalloc char[LongestName];
        var length = Encoding.UTF8.GetChars(name, characters);
        return messagesBySpan.TryGetValue(characters[..length], out var message) ? message : null;
    }

    /// <summary>The name on the envelope that comes next, known or not. Empty when it is no envelope.</summary>
    internal static ReadOnlySpan<byte> PeekMessageName(MorePeekableStream tokens) =>
        tokens.PeekAhead(1).Is("name"u8)
        && tokens.PeekAhead(2) is { Kind: JsonTokenType.String, Utf8: { Length: <= LongestName } name }
        && tokens.PeekAhead(3).Kind == JsonTokenType.PropertyName
            ? name
            : [];

    /// <summary>Opens the envelope that comes next.</summary>
    internal static object? ConsumeServerHintedValue(MorePeekableStream tokens, Type message)
    {
        for (var token = 0; token < 4; token++)
            tokens.Pop();
        var value = TypePlans.Of(message).ConsumeObject(tokens);
        var end = tokens.Pop();
        return end.Kind == JsonTokenType.EndObject ? value : throw new ZyvModelAnalysisException(message, end);
    }

    internal static Type PeekHintedClass(MorePeekableStream tokens, Type targetType, string hintingField)
    {
        var hint = tokens.PeekUntilName(hintingField);
        if (hint < 0)
            throw new ZyvModelAnalysisException(targetType, "Type indicates that it has a type hinting field, but we couldn't find it!");

        var name = tokens.PeekAhead(hint + 1).Text;
        return TypeHintedClasses.TryGetValue(name, out var hinted)
            ? hinted
            : throw new ZyvModelAnalysisException(targetType, $"Hinted Type {name} was not found!");
    }

    internal static ZyvTypeAnalyzer? AnalyzerOf(Type type) =>
        Analyzers.GetValueOrDefault(type)
        ?? (type.IsConstructedGenericType ? Analyzers.GetValueOrDefault(type.GetGenericTypeDefinition()) : null);
}
