using zyv.core.settings;

namespace zyv.core;

/// <summary>Every setting definition of the program by its key. A definition registers itself when it is made.</summary>
public static class PrefsManager
{
    private static readonly Dictionary<string, ISettingDefinition> configDefinitionMap = [];

    /// <summary>Keys are unique in the whole program: a second definition of one is refused.</summary>
    public static void AddConfig(string key, ISettingDefinition config) => configDefinitionMap.Add(key, config);

    public static bool HasConfig(string key) => configDefinitionMap.ContainsKey(key);

    public static T GetConfig<T>(string key) => configDefinitionMap.TryGetValue(key, out var config)
        ? (T)config
        : throw new KeyNotFoundException($"No pref found for key:{key}");

    /// <summary>None when there is no such key.</summary>
    public static ISettingDefinition? FindConfig(string key) => configDefinitionMap.GetValueOrDefault(key);

    /// <summary>The default of T when there is no such key.</summary>
    public static T? GetValue<T>(string key) =>
        configDefinitionMap.TryGetValue(key, out var config) ? ((ISettingDefinition<T>)config).Get().Get() : default;

    /// <summary>Frees the key of a definition that ends with its host.</summary>
    internal static void RemoveConfig(string key) => configDefinitionMap.Remove(key);
}
