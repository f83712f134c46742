/*
 * Turns a JSON string into an identifier of the requested kind, and null into null. Analyze checks
 * the token and CreateID does the making, which other code can call directly with a text. The
 * delegate that makes a kind is looked up by FindFactory and then kept in a cache shared by all
 * threads.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using Vesk.json.exceptions;
using Vesk.utils.ids;

namespace Vesk.json;

/// <summary>Reads identifiers of every kind from their texts. Start-up registers it for each kind there is.</summary>
[ZyvTypeAnalyzer]
public sealed class TypedIDAnalyzer() : ZyvTypeAnalyzer(typeof(TypedID))
{
    private delegate TypedID? CreateIDMethod(string guid);

    private static readonly ConcurrentDictionary<Type, CreateIDMethod> createFunctions = new(concurrencyLevel: 2, capacity: 31);

    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        // Numbers and booleans pass this check too, so they end in the exception below, whereas
        // objects and arrays are declined unread.
        if (!tokens.Peek().IsPrimitive)
            return false;

        var token = tokens.Pop();
        result = token.Kind switch
        {
            JsonTokenType.String => CreateID(token.Text, targetType),
            JsonTokenType.Null => null,
            _ => throw new ZyvModelAnalysisException(targetType, token),
        };
        return true;
    }

    public static TypedID? CreateID(string? guid, Type targetType) =>
        guid is null ? null : createFunctions.GetOrAdd(targetType, FindFactory)(guid);

    private static CreateIDMethod FindFactory(Type kind)
    {
        // A factory may declare its own kind as return type, since delegates accept a more derived
        // reference type.
        if (kind.GetMethod("CreateID", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } factory)
            return factory.CreateDelegate<CreateIDMethod>();

        Logging.Debug.LogError(
            $"No static CreateID function found on {kind.FullName}. Falling back to expensive constructor logic. Add a CreateID factory method!");
        var constructor = kind.GetConstructor([typeof(string)]);
        return guid => (TypedID?)constructor?.Invoke([guid]);
    }
}
