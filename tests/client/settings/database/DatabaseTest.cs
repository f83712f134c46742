/*
 * Gives the database tests a host whose persistent folder holds the database file, and ways to
 * reach that file from outside the code under test. What a test opens goes through ClosedInTheEnd
 * into one list, which the tear-down disposes and empties. AnotherProgram opens a second
 * connection to the same path, while ReadFile and Overwrite go past SQLite to the raw bytes.
 */
using zyv.core.sqlite;

namespace Tests.Settings.Database;

/// <summary>A host with a place for a database, and a second hand on that file, as another program would have it.</summary>
public abstract class DatabaseTest : ClientTest
{
    protected const int PageSize = 4096;

    private readonly List<IDisposable> opened = [];

    protected string DbFile => Path.Combine(Host.Folders.Persistent, "LocalizationDB.db");

    [TearDown]
    public void CloseAll()
    {
        // Entries go in the order they were registered, and a test may have disposed one already,
        // so whatever is registered must bear a second Dispose.
        opened.ForEach(open => open.Dispose());
        opened.Clear();
    }

    protected static void Run(SQLiteConnection connection, params string[] statements)
    {
        foreach (var statement in statements)
        {
            using var command = new SimpleSQLiteCommand(connection, statement);
            // A statement that fails or meets a lock ends the test here, with its SQL as the
            // message.
            Assert.That(command.ExecuteNonQuery(), Is.EqualTo(SQLiteResult.Done), statement);
        }
    }

    protected T ClosedInTheEnd<T>(T open) where T : IDisposable
    {
        opened.Add(open);
        return open;
    }

    /// <summary>The locks that the statements take are held until the connection is disposed.</summary>
    protected SQLiteConnection AnotherProgram(params string[] statements)
    {
        var connection = ClosedInTheEnd(new SQLiteConnection(DbFile));
        Run(connection, statements);
        return connection;
    }

    protected byte[] ReadFile()
    {
        // Sharing for reading and writing lets this succeed while a connection still has the file
        // open.
        using var file = File.Open(DbFile, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    protected void Overwrite(int offset, byte[] bytes)
    {
        using var file = File.OpenHandle(DbFile, FileMode.Open, FileAccess.Write, FileShare.ReadWrite);
        RandomAccess.Write(file, bytes, offset);
    }

    protected sealed record Config(string DbPath, int SchemaVersion = 3, string? PrebuiltPath = null, string? PrebuiltVersion = null) : IDatabaseConfig;
}
