namespace zyv.core.sqlite;

// One statement for many rows, and tables as a whole.
public abstract partial class CoreDB
{
    protected Dictionary<string, string> ReadAll(StringPairTable table, string prefix, out SQLiteResult result)
    {
        Dictionary<string, string> pairs = [];
        using (var query = table.GetSelectAllCommand(conn))
            result = query.ExecuteQuery(pairs);
        Check(result, prefix);
        return pairs;
    }

    protected SQLiteResult Empty(Table table, string prefix)
    {
        var result = Run(table.GetClearCommand(conn));
        Check(result, prefix);
        return result;
    }

    /// <inheritdoc cref="RunForEach"/>
    protected SQLiteResult Insert(StringPairTable table, IEnumerable<KeyValuePair<string, string>> pairs, string prefix) =>
        RunForEach(pairs, table.GetInsertCommand(conn), static (insert, pair) => insert.AddArguments(pair.Key, pair.Value), prefix);

    /// <summary>Stops at the first failure; what came before stays written. Many rows belong into a transaction.</summary>
    /// <param name="command">Is disposed.</param>
    protected SQLiteResult RunForEach<T>(IEnumerable<T> items, SimpleSQLiteCommand command, Action<SimpleSQLiteCommand, T> bind, string prefix)
    {
        var result = SQLiteResult.OK;
        using (command)
        {
            foreach (var item in items)
            {
                bind(command, item);
                result = command.ExecuteNonQuery();
                if (!result.IsSuccess())
                    break;
            }
        }
        Check(result, prefix);
        return result;
    }
}
