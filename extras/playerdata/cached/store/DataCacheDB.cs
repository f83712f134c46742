/*
 * Stores each group as a row with its checksum and its JSON, keyed by table name and group key.
 * Write applies a diff in one transaction, ReadChecksums and ReadGroups fill collections that the
 * caller supplies, and Clear removes one table's rows or all of them. The class is its own error
 * handler, which turns failed results into exceptions for DataCacheRepository to catch.
 */
using Vesk.json;
using zyv.core.cacheableMessages.messages;
using zyv.core.sqlite;

namespace zyv.core.cacheableMessages;

/// <summary>The file behind <see cref="DataCacheRepository"/>. Whatever fails in it throws a <see cref="SQLiteException"/>.</summary>
internal sealed class DataCacheDB : CoreDB, IErrorHandler
{
    private readonly CachedGroupTable table = new();

    public override IErrorHandler ErrorHandler
    {
        get => this;
        set => throw new NotSupportedException();
    }

    public void Write(ChecksumDiff diff)
    {
        using var insert = table.GetInsertCommand(conn);
        using var delete = table.GetDeleteCommand(conn);
        // One transaction holds the whole diff, so its checksums and data are stored together. If
        // a statement throws, EndTransaction isn't reached, and the repository deletes the file.
        BeginTransaction();
        foreach (var group in diff.Groups)
        {
            var command = group.IsDeleted ? delete : insert;
            // Arguments fill the question marks in order. Both statements begin with table name
            // and group key, and only the insert takes two more.
            command.AddArguments(diff.DataType, group.GroupKey);
            if (!group.IsDeleted)
                command.AddArguments(group.Checksum, JSON.ToJSON(group));
            // The whole group is serialized, not just its data, so that reading gives back key and
            // checksum too.
            Check(command.ExecuteNonQuery(), "DataCacheDB.Write");
        }
        EndTransaction();
    }

    public void ReadChecksums(string dataType, Dictionary<string, string> checksums)
    {
        using var query = GetCommand($"SELECT groupKey, ckSum FROM {table.TableName} WHERE dataType=?");
        query.AddArgument(dataType);
        Check(query.ExecuteQuery(checksums), "DataCacheDB.ReadChecksums");
    }

    /// <summary>In the order in which they were written.</summary>
    public void ReadGroups(string dataType, List<string> groups)
    {
        using var query = table.GetSelectCommand(conn);
        query.AddArgument(dataType);
        Check(query.ExecuteQuery(groups), "DataCacheDB.ReadGroups");
    }

    public void Clear() => Empty(table, "DataCacheDB.Clear");

    public void Clear(string dataType)
    {
        using var clear = GetCommand($"DELETE FROM {table.TableName} WHERE dataType=?");
        clear.AddArgument(dataType);
        Check(clear.ExecuteNonQuery(), "DataCacheDB.Clear");
    }

    /// <summary>
    /// Returns true or throws, never false, so code after a failed statement doesn't run.
    /// </summary>
    bool IErrorHandler.HandleError(SQLiteResult result, string prefix) =>
        result.IsSuccess() ? true : throw new SQLiteException(result, $"{prefix}: {GetLastErrorMessage()}");

    void IErrorHandler.HandleCorrupt()
    {
    }

    protected override Table[] InitialTables() => [table];

    protected override void initialize()
    {
    }

    /// <summary>A row for each group of each table. Selecting takes the table's name; the other statements take both names.</summary>
    private sealed class CachedGroupTable : Table
    {
        public override int Version => 1;

        public override string TableName => "CachedGroups";

        public override string Fields =>
            "dataType TEXT NOT NULL, groupKey TEXT NOT NULL, ckSum TEXT NOT NULL, groupJson TEXT NOT NULL, PRIMARY KEY (dataType, groupKey)";

        /// <summary>
        /// Replacing deletes the old row and inserts a new one with a new rowid, so a renewed group
        /// moves to the end of the reading order. Supersede orders groups the same way in memory.
        /// </summary>
        protected override SimpleSQLiteCommand getInsertCommand(SQLiteConnection conn) =>
            new(conn, $"INSERT OR REPLACE INTO {TableName} (dataType, groupKey, ckSum, groupJson) VALUES (?, ?, ?, ?)");

        /// <summary>
        /// One column only, since ReadGroups collects the rows into a list of strings.
        /// </summary>
        protected override SimpleSQLiteCommand getSelectCommand(SQLiteConnection conn) =>
            new(conn, $"SELECT groupJson FROM {TableName} WHERE dataType=? ORDER BY rowid");

        protected override SimpleSQLiteCommand getExistsCommand(SQLiteConnection conn) =>
            new(conn, $"SELECT EXISTS(SELECT 1 FROM {TableName} WHERE dataType=? AND groupKey=? LIMIT 1)");

        protected override SimpleSQLiteCommand getDeleteCommand(SQLiteConnection conn) =>
            new(conn, $"DELETE FROM {TableName} WHERE dataType=? AND groupKey=?");
    }
}
