namespace zyv.core.sqlite;

/// <summary>
/// Describes one table and prepares its statements, which the caller disposes. Name and fields go into SQL as they stand, so
/// they come from code and never from outside.
/// </summary>
public abstract class Table
{
    /// <summary>Raise it with every change of <see cref="Fields"/>: the table is then made anew, without its rows.</summary>
    public abstract int Version { get; }

    public abstract string TableName { get; }

    /// <summary>What stands between the parentheses of CREATE TABLE.</summary>
    public abstract string Fields { get; }

    /// <summary>Whole statements, run after the table is made.</summary>
    public virtual string?[]? Indexes => null;

    public SimpleSQLiteCommand GetInsertCommand(SQLiteConnection? conn) => getInsertCommand(SQLiteConnection.Require(conn));

    public SimpleSQLiteCommand GetSelectCommand(SQLiteConnection? conn) => getSelectCommand(SQLiteConnection.Require(conn));

    public SimpleSQLiteCommand GetExistsCommand(SQLiteConnection? conn) => getExistsCommand(SQLiteConnection.Require(conn));

    public SimpleSQLiteCommand GetDeleteCommand(SQLiteConnection? conn) => getDeleteCommand(SQLiteConnection.Require(conn));

    public SimpleSQLiteCommand GetClearCommand(SQLiteConnection? conn) => new(SQLiteConnection.Require(conn), $"DELETE FROM {TableName}");

    protected abstract SimpleSQLiteCommand getInsertCommand(SQLiteConnection conn);

    protected abstract SimpleSQLiteCommand getSelectCommand(SQLiteConnection conn);

    protected abstract SimpleSQLiteCommand getExistsCommand(SQLiteConnection conn);

    protected abstract SimpleSQLiteCommand getDeleteCommand(SQLiteConnection conn);
}
