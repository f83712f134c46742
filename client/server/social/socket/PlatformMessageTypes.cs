using zyv.core.data;
using zyv.core.platform.websocket.incoming;
using Debug = Logging.Debug;

namespace zyv.core.platform.websocket;

/// <summary>What the service may say: every class beside <see cref="Profile"/>, by its name.</summary>
public static class PlatformMessageTypes
{
    private static readonly Dictionary<string, Type> TypeLookup = FindIncoming();

    /// <returns>None for messages that this client doesn't know.</returns>
    public static Type? GetType(string name) => TypeLookup.GetValueOrDefault(name);

    private static Dictionary<string, Type> FindIncoming()
    {
        var found = ReflectionTypeInitializer.Types
            .Where(type => type.IsSubclassOf(typeof(TypedMessage)) && type.Namespace == typeof(Profile).Namespace)
            .ToDictionary(type => type.Name);
        if (found.Count == 0)
            Debug.LogError($"No incoming messages in {typeof(Profile).Namespace}");
        return found;
    }
}
