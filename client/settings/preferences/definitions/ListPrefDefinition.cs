using System.Diagnostics.CodeAnalysis;
using Vesk.json;

namespace zyv.core.settings.playerPrefs.definitions;

/// <summary>
/// A list, stored as a JSON array. Leave the list that you read as it is: it may be the default, and only another list
/// counts as a change. <see cref="Add"/> and <see cref="Remove"/> see to that.
/// </summary>
public class ListPrefDefinition<T>(
    string key, bool isAccountSetting, List<T> defaultValue, IEqualityComparer<List<T>>? comparer = null,
    ISetting<string>? namespaceSetting = null)
    : PrefDefinition<List<T>>(key, isAccountSetting, defaultValue, comparer, namespaceSetting)
{
    /// <summary>Each account has its own list.</summary>
    public static ListPrefDefinition<T> UserPref(string key, List<T> defaultValue) => new(key, isAccountSetting: true, defaultValue);

    /// <summary>One list for the whole device.</summary>
    public static ListPrefDefinition<T> SystemPref(string key, List<T> defaultValue) => new(key, isAccountSetting: false, defaultValue);

    /// <summary>A text that is no list of this type counts as nothing stored.</summary>
    public static bool TryGet(string key, [MaybeNullWhen(false)] out List<T> list)
    {
        list = PrefStorage.TryGetString(key, out var text) ? JSON.Deserialize<List<T>>(text) : null;
        return list is not null;
    }

    public static void Store(string key, List<T> list) => PrefStorage.SetString(key, JSON.ToJSON(list));

    public SaveRequest Add(T value) => Set([.. Get().Get(), value]);

    /// <summary>Takes out the first that is equal.</summary>
    public SaveRequest Remove(T value)
    {
        List<T> rest = [.. Get().Get()];
        return rest.Remove(value) ? Set(rest) : Save();
    }

    protected override PrefSetting<List<T>> createSetting() => StoredBy(TryGet, Store, PrefStorage.DeleteKey);
}
