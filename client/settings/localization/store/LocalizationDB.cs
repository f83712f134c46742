using System.Globalization;
using localization;
using Stage;
using Vesk.utils.localization;
using zyv.core.sqlite;
using zyv.core.sqlite.localization;

namespace zyv.core.localization;

/// <summary>
/// Answers <see cref="L"/> from a file: only the keys are held in memory, and a look-up reads one row. While it is closed or
/// disabled, every key is its own text.
/// </summary>
/// <remarks>A batch of changes stops at its first failure; what came before stays written.</remarks>
public class LocalizationDB : LocalizationReleaseDB, ILocalizer
{
    private readonly Dictionary<string, int> keyToRowID = [];
    private readonly StringPairTable checksumTable = new("Checksums");
    private readonly StringPairTable lookupTable = new("Lookup");
    private SimpleSQLiteCommand? setUpRowID;
    private SimpleSQLiteCommand? queryByRowID;
    private ulong cachedVersion;
    private ulong version = 1;
    private bool disabled;

    // Left open, it would keep its file locked against the next host.
    static LocalizationDB() => Host.Ended += static () => (L.Localizer as LocalizationDB)?.Dispose();

    public virtual ulong Version => version;

    public virtual bool Disabled
    {
        get => disabled;
        set
        {
            if (disabled == value)
                return;
            disabled = value;
            version++;
        }
    }

    public string Localize(string key) => Localize(key, null);

    public virtual string Localize(string key, object?[]? args)
    {
        TryLocalize(key, out var text, args);
        return text ?? key;
    }

    public bool TryLocalize(string key, out string value) => TryLocalize(key, out value, null);

    /// <param name="value">The key where it has no text; none for an empty key, and while disabled.</param>
    public virtual bool TryLocalize(string key, out string value, object?[]? args)
    {
        value = null!;
        if (disabled || string.IsNullOrEmpty(key))
            return false;

        value = key;
        if (!TryFindRow(key, out var rowID))
            return false;

        queryByRowID!.AddArgument(rowID);
        var result = queryByRowID.ExecuteQuery(out string? text);
        if (!result.IsSuccess() || text is null)
        {
            LocalizationErrors.HandleLocalizationError(key, out value, result);
            return false;
        }
        value = args is null or [] ? text : Format(text, args);
        return true;
    }

    public virtual bool Has(string key) => TryFindRow(key, out _);

    /// <param name="prefix">In any case. "%" and "_" in it stand for any letters and any one letter.</param>
    public virtual bool GetKeysWithPrefix(string prefix, ICollection<string> list)
    {
        using var query = lookupTable.GetKeysMatchingKeyCommand(conn);
        query.AddArgument(prefix.EndsWith('%') ? prefix : prefix + "%");
        return Check(query.ExecuteQuery(list), "LocalizationDB.GetKeysWithPrefix");
    }

    public virtual void SetPairs(IEnumerable<KeyValuePair<string, string>> pairs) => SetPairs(pairs, out _);

    /// <summary>Stores the keys as they are, so pass them in lower case. Many pairs belong into a transaction.</summary>
    public void SetPairs(IEnumerable<KeyValuePair<string, string>> pairs, out ErrorInfo error) =>
        error = LocalizationErrors.GetErrorInfo(Change(() => Insert(lookupTable, pairs, "LocalizationDB.SetPairs")));

    public virtual void RemoveKeys(IEnumerable<string> keys) => RemoveKeys(keys, out _);

    public void RemoveKeys(IEnumerable<string> keys, out ErrorInfo error) => error = LocalizationErrors.GetErrorInfo(Change(
        () => RunForEach(keys, lookupTable.GetDeleteCommand(conn), static (delete, key) => delete.AddArgument(key), "LocalizationDB.RemoveKeys")));

    public virtual Dictionary<string, string> GetChecksums() => GetChecksums(out _);

    public Dictionary<string, string> GetChecksums(out SQLiteResult result) => ReadAll(checksumTable, "CoreDB.GetChecksums", out result);

    public virtual void SetChecksums(IEnumerable<KeyValuePair<string, string>> pairs) => SetChecksums(pairs, out _);

    public void SetChecksums(IEnumerable<KeyValuePair<string, string>> pairs, out SQLiteResult result) =>
        result = Change(() => Insert(checksumTable, pairs, "CoreDB.SetChecksums"));

    /// <summary>Forgets the checksums, so that the server sends all texts again. Until then the old ones serve.</summary>
    public virtual void Clear()
    {
        if (conn is not null)
            Change(() => Empty(checksumTable, "LocalizationDB.Clear, checksums"));
    }

    public void ClearAndDeleteKeys()
    {
        Clear();
        Change(() => Empty(lookupTable, "LocalizationDB.ClearAndDeleteKeys, lookup"));
    }

    public override void CloseAndDelete()
    {
        disabled = true;
        base.CloseAndDelete();
    }

    protected override Table[] InitialTables() => [checksumTable, lookupTable];

    protected override void initialize()
    {
        setUpRowID = GetCommand("SELECT key, rowid from Lookup");
        queryByRowID = GetCommand("SELECT value from Lookup WHERE rowid=?");
        // It may have been deleted before, and is as good as new now.
        Disabled = false;
    }

    protected override void dispose()
    {
        setUpRowID?.Dispose();
        queryByRowID?.Dispose();
        setUpRowID = queryByRowID = null;
        keyToRowID.Clear();
        cachedVersion = 0;
    }

    private static string Format(string text, object?[] args)
    {
        try
        {
            return string.Format(CultureInfo.CurrentCulture, text, args);
        }
        catch (FormatException)
        {
            Log.Warning($"Unable to format {text} with args {string.Join(", ", args)}");
            return text;
        }
    }

    private bool TryFindRow(string key, out int rowID)
    {
        setupRowIDMap();
        return keyToRowID.TryGetValue(TextLocalization.AsStored(key), out rowID);
    }

    private void setupRowIDMap()
    {
        if (cachedVersion == version || setUpRowID is null)
            return;
        cachedVersion = version;
        keyToRowID.Clear();
        Check(setUpRowID.ExecuteQuery(keyToRowID), "LocalizationDB.SetupRowIDMap");
    }

    private SQLiteResult Change(Func<SQLiteResult> write)
    {
        try
        {
            return write();
        }
        finally
        {
            version++;
        }
    }
}
