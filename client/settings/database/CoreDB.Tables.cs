using Stage;

namespace zyv.core.sqlite;

// Making the tables, and making anew those whose description has changed.
public abstract partial class CoreDB
{
    private readonly StringToIntTable tableVersions = new("TableVersions");

    protected virtual Table[] InitialTables() => [];

    /// <summary>The table is new and empty.</summary>
    protected virtual void onTableRebuilt(Table table)
    {
    }

    /// <summary>A table that is there in the same version keeps its rows.</summary>
    protected void AddTable(Table table)
    {
        if (!Exists(table) || !IsUpToDate(table))
            RebuildTable(table);
    }

    protected void RebuildTable(Table table)
    {
        DropTable(table);
        if (Run($"CREATE TABLE {table.TableName} ({table.Fields});").IsSuccess())
        {
            using var record = tableVersions.GetInsertCommand(conn);
            record.AddArgument(table.TableName);
            record.AddArgument(table.Version);
            record.ExecuteNonQuery();
        }

        foreach (var index in table.Indexes ?? [])
        {
            if (string.IsNullOrEmpty(index))
                continue;
            Log.Info($"Creating indexes {index}");
            Run(index);
        }
        onTableRebuilt(table);
    }

    protected void DropTable(Table table)
    {
        if (!Run($"DROP TABLE IF EXISTS {table.TableName}").IsSuccess() || table == tableVersions)
            return;
        using var forget = tableVersions.GetDeleteCommand(conn);
        forget.AddArgument(table.TableName);
        forget.ExecuteNonQuery();
    }

    private void createBaseSchema()
    {
        if (!BeginTransaction())
            throw new InvalidOperationException("CoreDB.createBaseSchema, unable to start transaction!");
        AddTable(tableVersions);
        foreach (var table in InitialTables())
            AddTable(table);
        EndTransaction();
    }

    private bool Exists(Table table)
    {
        using var query = GetCommand("SELECT count(*) FROM sqlite_master WHERE type='table' AND name=?");
        query.AddArgument(table.TableName);
        return query.ExecuteQuery(out int count).IsSuccess() && count > 0;
    }

    private bool IsUpToDate(Table table)
    {
        using var query = tableVersions.GetSelectCommand(conn);
        query.AddArgument(table.TableName);
        return query.ExecuteQuery(out int recorded).IsSuccess() && recorded == table.Version;
    }
}
