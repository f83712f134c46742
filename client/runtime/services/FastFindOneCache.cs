/*
 * Answers look-ups by type from a dictionary, and falls back to a walk over the objects tagged
 * with Finder.TAG. The cache is emptied whenever Host.Made or Scenes.Loaded is raised, and by
 * Clear.
 */
using System.Diagnostics.CodeAnalysis;
using Stage;

namespace zyv.core;

/// <summary>
/// Remembers for each type asked for who answered last, so that a look-up walks the tagged objects only after a change.
/// </summary>
public static class FastFindOneCache
{
    private static readonly Dictionary<Type, Component> cache = new(32);
    private static readonly List<SceneObject> tagged = new(8);

    static FastFindOneCache()
    {
        Host.Made += Clear;
        Scenes.Loaded += HandleOnLevelWasLoaded;
    }

    public static bool Find<T>([NotNullWhen(true)] out T? result) where T : class
    {
        // An entry whose component was destroyed or whose object is inactive counts as a miss, and
        // the walk then overwrites it if it finds another.
        if (cache.TryGetValue(typeof(T), out var known) && known is { IsDestroyed: false, gameObject.IsActiveInHierarchy: true })
        {
            result = (T)(object)known;
            return true;
        }
        return longFind(out result);
    }

    public static T Find<T>() where T : class =>
        Find<T>(out var result) ? result : throw new InvalidOperationException($"{typeof(T).FullName} could not be found.");

    public static void Clear() => cache.Clear();

    private static void HandleOnLevelWasLoaded(string scene) => Clear();

    private static bool longFind<T>([NotNullWhen(true)] out T? result) where T : class
    {
        result = null;
        Scenes.FindAllTagged(Finder.TAG, tagged);
        foreach (var holder in tagged)
        {
            if (holder.Get<T>() is not { } match)
                continue;
            // Only a hit is stored, so asking for an absent service walks the tagged objects each
            // time.
            cache[typeof(T)] = (Component)(object)match;
            result = match;
            break;
        }
        // The list is shared by all look-ups; emptied, it keeps no scene objects alive in between.
        tagged.Clear();
        return result is not null;
    }
}
