/*
 * Keeps translations in a dictionary, where Localize finds a text by its lower-cased key, falls
 * back on the key itself and then fills in the arguments. Writers store keys exactly as they come,
 * so these must arrive in lower case to be found. Changes to the texts or to Disabled call
 * markDirty, while checksums are kept apart and don't.
 */
using System.Globalization;

namespace Vesk.utils.localization;

/// <summary>
/// Texts held in memory: serves until the client installs its database, and for good where there is no client.
/// </summary>
public class LocalizationLookup : VersionedModel, ILocalizer
{
    private readonly Dictionary<string, string> checksums = [];
    private readonly Dictionary<string, string> lookup = new(8192);

    public bool Disabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            markDirty();
        }
    }

    public bool Initialized => true;

    /// <summary>
    /// A copy, so the caller can't change the stored checksums through it.
    /// </summary>
    public Dictionary<string, string> GetChecksums() => new(checksums);

    public void SetChecksums(IEnumerable<KeyValuePair<string, string>> pairs)
    {
        foreach (var (name, checksum) in pairs)
            checksums[name] = checksum;
    }

    public bool BeginTransaction() => true;
    public void EndTransaction() { }

    public void SetPairs(IEnumerable<KeyValuePair<string, string>> pairs)
    {
        foreach (var (key, text) in pairs)
            lookup[key] = text;
        markDirty();
    }

    public void RemoveKeys(IEnumerable<string> keys)
    {
        foreach (var key in keys)
            lookup.Remove(key);
        markDirty();
    }

    public void Clear()
    {
        if (lookup.Count == 0)
            return;
        lookup.Clear();
        markDirty();
    }

    public string Localize(string key, object?[]? args)
    {
        // While Disabled is set the key stands in for its text, yet arguments are still formatted
        // into it.
        var text = Disabled || string.IsNullOrEmpty(key) ? key : lookup.GetValueOrDefault(lower(key), key);
        if (args is null || args.Length == 0 || text is null)
            return text!;

        try
        {
            return string.Format(CultureInfo.CurrentCulture, text, args);
        }
        catch (FormatException exception)
        {
            // A text that asks for "{1}" when one argument is given ends here and is shown with
            // its placeholders unfilled.
            Logging.Debug.LogException(exception);
            return text;
        }
    }

    public bool TryLocalize(string key, out string value, object?[]? args)
    {
        value = Localize(key, args);
        // Success is judged by the result alone: a text that equals its key counts as not found.
        return value != key;
    }

    public bool Has(string key) => lookup.ContainsKey(lower(key));

    public bool GetKeysWithPrefix(string prefix, ICollection<string> list)
    {
        // Goes through all keys, and adds to the list without emptying it first.
        foreach (var key in lookup.Keys)
        {
            if (key.StartsWith(prefix, StringComparison.OrdinalIgnoreCase))
                list.Add(key);
        }
        return true;
    }

    // The player's own culture would lose keys: a Turkish capital I has another small letter.
    private static string lower(string key) => key.ToLowerInvariant();
}
