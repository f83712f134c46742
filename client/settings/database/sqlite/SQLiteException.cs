namespace zyv.core.sqlite;

/// <summary>A file could not be opened, or a statement not prepared or given its values. Other failures are results.</summary>
public sealed class SQLiteException(SQLiteResult result, string message) : Exception(message)
{
    public SQLiteResult Result => result;
}
