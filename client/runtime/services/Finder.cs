using System.Diagnostics.CodeAnalysis;

namespace zyv.core;

/// <summary>
/// Finds the one live service of a type. A service is an ordinary component; it can be found because its object is active
/// and carries <see cref="TAG"/>, and nothing else registers it. Cheap enough to ask in every frame.
/// </summary>
public static class Finder
{
    public const string TAG = "FastFind";

    public static T FindOrThrow<T>() where T : class =>
        TryFind<T>(out var result) ? result : throw new InvalidOperationException($"Could not find {typeof(T).Name}");

    public static void FindOrThrow<T>(out T result) where T : class => result = FindOrThrow<T>();

    public static bool TryFind<T>([NotNullWhen(true)] out T? result) where T : class => FastFindOneCache.Find(out result);

    public static T? TryFind<T>() where T : class => TryFind<T>(out var result) ? result : null;

    [Obsolete("Use FindOrThrow instead.")]
    public static T Find<T>() where T : class => FindOrThrow<T>();

    [Obsolete("Use TryFind instead.")]
    public static bool Find<T>([NotNullWhen(true)] out T? retval) where T : class => TryFind(out retval);

    public static void ClearCache() => FastFindOneCache.Clear();
}
