using SQLitePCL;

namespace zyv.core.sqlite;

/// <summary>An open database. Its file stays in use until its statements are disposed as well.</summary>
public sealed class SQLiteConnection : IDisposable
{
    private const int BusyTimeoutInMilliseconds = 100;

    // SQLite keeps its serialized mode: a statement that nobody disposed is finalized by the collector's thread.
    static SQLiteConnection() => Batteries_V2.Init();

    public SQLiteConnection(string path)
    {
        var result = (SQLiteResult)raw.sqlite3_open(path, out var handle);
        Handle = handle;
        if (result != SQLiteResult.OK)
        {
            Dispose();
            throw new SQLiteException(result, $"Could not open the database {path} ({result})");
        }
        raw.sqlite3_busy_timeout(Handle, BusyTimeoutInMilliseconds);
    }

    public bool IsReadOnly => raw.sqlite3_db_readonly(Handle, "main") == 1;

    public string LastErrorMessage => raw.sqlite3_errmsg(Handle).utf8_to_string();

    internal sqlite3 Handle { get; }

    public void Dispose() => Handle.Dispose();

    internal static SQLiteConnection Require(SQLiteConnection? conn) => conn ?? throw new InvalidOperationException("Connection not initialized");
}
