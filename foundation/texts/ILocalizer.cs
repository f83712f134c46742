namespace Vesk.utils.localization;

/// <summary>Where texts come from: keys in, texts of the player's language out.</summary>
public interface ILocalizer : IVersionedModel
{
    /// <summary>While set, every look-up answers with the key itself.</summary>
    bool Disabled { get; set; }
    bool Initialized { get; }

    Dictionary<string, string> GetChecksums();
    void SetChecksums(IEnumerable<KeyValuePair<string, string>> pairs);

    bool BeginTransaction();
    void EndTransaction();

    /// <summary>Stores the keys as they are. Look-ups ask in lower case, so pass them so.</summary>
    void SetPairs(IEnumerable<KeyValuePair<string, string>> pairs);
    void RemoveKeys(IEnumerable<string> keys);
    void Clear();

    /// <summary>The text of the key with the arguments filled in. A missing key is its own text.</summary>
    string Localize(string key, object?[]? args);
    bool TryLocalize(string key, out string value, object?[]? args);
    bool Has(string key);
    bool GetKeysWithPrefix(string prefix, ICollection<string> list);
}
