using Networking.selection.messages;
using Vesk.json;

namespace Vesk.messageRouters;

/// <summary>Reads what routing needs from a message: an object of its class, or the plain map that a peer without it sends.</summary>
internal static class IncomingMessage
{
    public static string? NameOf(object? message) => message switch
    {
        null => null,
        IReadOnlyDictionary<string, object?> map => map.GetValueOrDefault("name")?.ToString(),
        _ => message.GetType().Name,
    };

    /// <summary>The counter of the request that is answered. A map carries it itself or inside its "value".</summary>
    public static int? CounterOf(object? message) => message switch
    {
        ISelectionCounter answer => answer.GetCounter(),
        IReadOnlyDictionary<string, object?> map => CounterIn(map) ?? CounterIn(map.GetValueOrDefault("value")),
        _ => null,
    };

    /// <summary>A refused message changes nothing; the log says what came and why it stayed outside.</summary>
    public static void Refuse(object? message, string reason)
    {
        // Only answers are written out: other messages may hold a token or a password.
        var shown = CounterOf(message) is null ? NameOf(message) : JSON.ToJSON(message, false);
        Logging.Debug.LogError($"[MainMessageRouter] {reason}. Message: {shown}");
    }

    private static int? CounterIn(object? map) =>
        (map as IReadOnlyDictionary<string, object?>)?.GetValueOrDefault("counter") as int?;
}
