using zyv.core.sqlite;

namespace zyv.core.localization;

// Storing texts and checksums. A batch stops at its first failure; what came before stays written.
public partial class LocalizationDB
{
    public virtual void SetPairs(IEnumerable<KeyValuePair<string, string>> pairs) => SetPairs(pairs, out _);

    /// <summary>Stores the keys as they are, so pass them in lower case. Many pairs belong into a transaction.</summary>
    public void SetPairs(IEnumerable<KeyValuePair<string, string>> pairs, out ErrorInfo error) =>
        error = LocalizationErrors.GetErrorInfo(Insert(lookupTable, pairs, "LocalizationDB.SetPairs"));

    public virtual void RemoveKeys(IEnumerable<string> keys) => RemoveKeys(keys, out _);

    public void RemoveKeys(IEnumerable<string> keys, out ErrorInfo error) => error = LocalizationErrors.GetErrorInfo(
        RunForEach(keys, lookupTable.GetDeleteCommand(conn), static (delete, key) => delete.AddArgument(key), "LocalizationDB.RemoveKeys"));

    public virtual Dictionary<string, string> GetChecksums() => GetChecksums(out _);

    public Dictionary<string, string> GetChecksums(out SQLiteResult result)
    {
        Dictionary<string, string> checksums = [];
        using var query = checksumTable.GetSelectAllCommand(conn);
        result = query.ExecuteQuery(checksums);
        Check(result, "CoreDB.GetChecksums");
        return checksums;
    }

    public virtual void SetChecksums(IEnumerable<KeyValuePair<string, string>> pairs) => SetChecksums(pairs, out _);

    public void SetChecksums(IEnumerable<KeyValuePair<string, string>> pairs, out SQLiteResult result) =>
        result = Insert(checksumTable, pairs, "CoreDB.SetChecksums");

    /// <summary>Forgets the checksums, so that the server sends all texts again. Until then the old ones serve.</summary>
    public virtual void Clear()
    {
        if (conn is not null)
            Empty(checksumTable, "LocalizationDB.Clear, checksums");
    }

    public void ClearAndDeleteKeys()
    {
        Clear();
        Empty(lookupTable, "LocalizationDB.ClearAndDeleteKeys, lookup");
    }

    private void Empty(Table table, string prefix)
    {
        using var clear = table.GetClearCommand(conn);
        version++;
        Check(clear.ExecuteNonQuery(), prefix);
    }

    private SQLiteResult Insert(Table table, IEnumerable<KeyValuePair<string, string>> pairs, string prefix) =>
        RunForEach(pairs, table.GetInsertCommand(conn), static (insert, pair) => insert.AddArguments(pair.Key, pair.Value), prefix);

    /// <summary>Disposes the command.</summary>
    private SQLiteResult RunForEach<T>(IEnumerable<T> items, SimpleSQLiteCommand command, Action<SimpleSQLiteCommand, T> bind, string prefix)
    {
        var result = SQLiteResult.OK;
        try
        {
            foreach (var item in items)
            {
                bind(command, item);
                result = command.ExecuteNonQuery();
                if (!result.IsSuccess())
                    break;
            }
        }
        finally
        {
            command.Dispose();
            version++;
        }
        Check(result, prefix);
        return result;
    }
}
