using zyv.core.sqlite;

namespace zyv.core.localization;

// Storing texts and checksums. A batch stops at its first failure; what came before stays written.
public partial class LocalizationDB
{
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
