using Stage;

namespace zyv.core.sqlite;

/// <summary>
/// A local database for what can be had again: it has no journal and never waits for the disk, and a file that doesn't fit is
/// replaced without asking. For the main thread only. Failures are results, which go to its <see cref="ErrorHandler"/>.
/// </summary>
public abstract partial class CoreDB : IDisposable
{
    /// <summary>The path of a database that has no file.</summary>
    public const string InMemory = ":memory:";

    private IDatabaseConfig config = null!;
    private SimpleSQLiteCommand? beginTransaction;
    private SimpleSQLiteCommand? commitTransaction;
    private bool inTransaction;
    private bool owesCommit;
    private MemoryWatchdog? watchdog;

    public abstract IErrorHandler ErrorHandler { get; set; }

    /// <summary>From the end of <see cref="Init"/> until it is closed.</summary>
    public virtual bool Initialized { get; private set; }

    /// <summary>None while it is closed.</summary>
    protected SQLiteConnection? conn { get; private set; }

    private string Name => GetType().Name;

    /// <summary>It can be opened again.</summary>
    public void Close()
    {
        dispose();
        beginTransaction?.Dispose();
        commitTransaction?.Dispose();
        conn?.Dispose();
        watchdog?.OnMemoryWarningResolution -= FreeMemory;
        (beginTransaction, commitTransaction, conn, watchdog) = (null, null, null, null);
        Initialized = inTransaction = owesCommit = false;
    }

    public virtual void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }

    /// <summary>One that had to do without its file leaves that alone.</summary>
    public virtual void CloseAndDelete()
    {
        Dispose();
        try
        {
            if (usesFile && ZYVFileIO.File.Exists(config.DbPath))
                ZYVFileIO.File.Delete(config.DbPath);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    /// <summary>
    /// Transactions don't nest: who is answered with false must not end one. One whose commit failed is still open, and belongs
    /// to whoever begins next.
    /// </summary>
    public virtual bool BeginTransaction()
    {
        if (inTransaction)
        {
            var isTakenOver = owesCommit;
            owesCommit = false;
            return isTakenOver;
        }
        beginTransaction ??= GetCommand("BEGIN IMMEDIATE TRANSACTION");
        return inTransaction = Check(beginTransaction.ExecuteNonQuery(), "CoreDB.BeginTransaction");
    }

    public virtual void EndTransaction() => Commit();

    /// <summary>Ends the transaction, for a caller who must know whether it was written.</summary>
    public SQLiteResult Commit()
    {
        commitTransaction ??= GetCommand("COMMIT TRANSACTION");
        if (!inTransaction)
            throw new InvalidOperationException("DB is not in a transaction");

        var result = commitTransaction.ExecuteNonQuery();
        inTransaction = owesCommit = !result.IsSuccess();
        Check(result, "CoreDB.EndTransaction");
        return result;
    }

    /// <summary>The caller disposes it.</summary>
    public SimpleSQLiteCommand GetCommand(string commandText) => new(SQLiteConnection.Require(conn), commandText);

    public string GetLastErrorMessage() => conn?.LastErrorMessage ?? "";

    /// <summary>The tables exist: prepare the statements that are kept.</summary>
    protected abstract void initialize();

    /// <summary>Dispose the statements that were kept. Runs at every closing, even of a database that never opened.</summary>
    protected virtual void dispose()
    {
    }

    /// <summary>Tells the error handler, which may close the database, and says whether the result is a success.</summary>
    protected bool Check(SQLiteResult result, string prefix)
    {
        ErrorHandler.HandleError(result, prefix);
        return result.IsSuccess();
    }

    /// <summary>Disposes the command: the error handler could not delete a file that a statement still uses.</summary>
    protected static SQLiteResult Run(SimpleSQLiteCommand command)
    {
        using (command)
            return command.ExecuteNonQuery();
    }

    private SQLiteResult Run(string commandText) => Run(GetCommand(commandText));
}
