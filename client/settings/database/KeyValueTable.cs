namespace zyv.core.sqlite;

/// <summary>A value for each key. Inserting takes both and replaces what was there; the other statements take the key.</summary>
public abstract class KeyValueTable(string name, string typeOfValue) : Table
{
    public override int Version => 1;

    public override string TableName => name;

    public override string Fields => $"key TEXT NOT NULL PRIMARY KEY, value {typeOfValue} NOT NULL";

    protected override SimpleSQLiteCommand getInsertCommand(SQLiteConnection conn) =>
        new(conn, $"INSERT OR REPLACE INTO {name} (key, value) VALUES (?, ?)");

    protected override SimpleSQLiteCommand getSelectCommand(SQLiteConnection conn) => new(conn, $"SELECT value FROM {name} WHERE key=?");

    protected override SimpleSQLiteCommand getExistsCommand(SQLiteConnection conn) =>
        new(conn, $"SELECT EXISTS(SELECT 1 FROM {name} WHERE key=? LIMIT 1)");

    protected override SimpleSQLiteCommand getDeleteCommand(SQLiteConnection conn) => new(conn, $"DELETE FROM {name} WHERE key=?");
}

public class StringToIntTable(string name) : KeyValueTable(name, "INT");

public class StringPairTable(string name) : KeyValueTable(name, "TEXT")
{
    public SimpleSQLiteCommand GetSelectAllCommand(SQLiteConnection? conn) =>
        new(SQLiteConnection.Require(conn), $"SELECT key, value FROM {TableName}");

    /// <summary>Takes a pattern for LIKE.</summary>
    public SimpleSQLiteCommand GetKeysMatchingKeyCommand(SQLiteConnection? conn) =>
        new(SQLiteConnection.Require(conn), $"SELECT key FROM {TableName} WHERE key LIKE ?");
}
