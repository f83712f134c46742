using SQLitePCL;
using Stage;

namespace zyv.core.sqlite;

/// <summary>
/// One statement, prepared once and run any number of times: add its arguments in their order, then execute it. What goes
/// wrong in a run is its result; only preparing and binding throw.
/// </summary>
/// <remarks>A query that gives a single value gives that of the last row; maps lead from the first column to the second.</remarks>
public class SimpleSQLiteCommand : IDisposable
{
    private readonly SQLiteConnection connHandle;
    private readonly sqlite3_stmt stmt;
    private int paramIdx = 1;
    private bool disposed;
    private bool reset = true;

    public SimpleSQLiteCommand(SQLiteConnection conn, string commandText)
    {
        connHandle = conn;
        var result = (SQLiteResult)raw.sqlite3_prepare_v2(conn.Handle, commandText, out stmt);
        if (result != SQLiteResult.OK)
            throw new SQLiteException(result, conn.LastErrorMessage);
    }

    private sqlite3_stmt Statement => disposed ? throw new ObjectDisposedException(GetType().Name) : stmt;

    public void AddArgument(string? value) => BindParameter(paramIdx++, value);

    public void AddArgument(int value) => BindParameter(paramIdx++, value);

    public void AddArgument(long value) => BindParameter(paramIdx++, value);

    public void AddArguments(string? first, string? second)
    {
        AddArgument(first);
        AddArgument(second);
    }

    public void AddArguments(IEnumerable<string?> values)
    {
        foreach (var value in values)
            AddArgument(value);
    }

    public void AddArguments(IEnumerable<int> values)
    {
        foreach (var value in values)
            AddArgument(value);
    }

    /// <param name="index">From 1.</param>
    public void BindParameter(int index, string? value)
    {
        var result = (SQLiteResult)(value is null ? raw.sqlite3_bind_null(Statement, index) : raw.sqlite3_bind_text(Statement, index, value));
        if (result != SQLiteResult.OK)
            FailToBind(result, $"Unable to bind parameter {value} at {index}. SQLite Error {result}");
    }

    /// <inheritdoc cref="BindParameter(int, string)"/>
    public void BindParameter(int index, int value) => BindParameter(index, (long)value);

    /// <inheritdoc cref="BindParameter(int, string)"/>
    public void BindParameter(int index, long value)
    {
        var result = (SQLiteResult)raw.sqlite3_bind_int64(Statement, index, value);
        if (result != SQLiteResult.OK)
            FailToBind(result, $"Unable to bind parameter {value} at {index} SQLite Error {result}");
    }

    private void FailToBind(SQLiteResult result, string message)
    {
        var status = result;
        Reset(ref status);
        throw new SQLiteException(result, message);
    }

    public SQLiteResult ExecuteNonQuery()
    {
        SQLiteResult result;
        while (SingleStep(out result))
        {
        }
        Reset(ref result);
        return result;
    }

    public SQLiteResult ExecuteQuery(out string? value) => ReadLast(out value, static row => row.TextAt(0));

    public SQLiteResult ExecuteQuery(out int value) => ReadLast(out value, static row => row.IntAt(0));

    public SQLiteResult ExecuteQuery(out long value) => ReadLast(out value, static row => row.LongAt(0));

    public SQLiteResult ExecuteQuery(ICollection<string> resultList)
    {
        ArgumentNullException.ThrowIfNull(resultList);
        return ReadAll(() => resultList.Add(TextAt(0)!));
    }

    public SQLiteResult ExecuteQuery(ICollection<int> resultList)
    {
        ArgumentNullException.ThrowIfNull(resultList);
        return ReadAll(() => resultList.Add(IntAt(0)));
    }

    /// <summary>Throws at a key that the map has already.</summary>
    public SQLiteResult ExecuteQuery(IDictionary<string, string> map)
    {
        ArgumentNullException.ThrowIfNull(map);
        return ReadAll(() => map.Add(TextAt(0)!, TextAt(1)!));
    }

    /// <summary>Of rows with the same key, the last counts.</summary>
    public SQLiteResult ExecuteQuery(IDictionary<string, int> map)
    {
        ArgumentNullException.ThrowIfNull(map);
        return ReadAll(() => map[TextAt(0)!] = IntAt(1));
    }

    /// <inheritdoc cref="ExecuteQuery(IDictionary{string, string})"/>
    public SQLiteResult ExecuteQuery(IDictionary<int, string> map)
    {
        ArgumentNullException.ThrowIfNull(map);
        return ReadAll(() => map.Add(IntAt(0), TextAt(1)!));
    }

    private SQLiteResult ReadLast<T>(out T? value, Func<SimpleSQLiteCommand, T> read)
    {
        value = default;
        SQLiteResult result;
        while (SingleStep(out result))
            value = read(this);
        Reset(ref result);
        return result;
    }

    private SQLiteResult ReadAll(Action readRow)
    {
        SQLiteResult result;
        while (SingleStep(out result))
            readRow();
        Reset(ref result);
        return result;
    }

    /// <summary>Whether there is a row. A file that another program holds gives Busy once the connection's patience has run out.</summary>
    public bool SingleStep(out SQLiteResult result)
    {
        result = (SQLiteResult)raw.sqlite3_step(Statement);
        reset = false;
        return result is SQLiteResult.OK or SQLiteResult.Row;
    }

    /// <summary>Makes it ready for the next arguments.</summary>
    /// <param name="status">Replaced if this fails, as it does after a step that failed.</param>
    public void Reset(ref SQLiteResult status)
    {
        var statement = Statement;
        paramIdx = 1;
        if (reset)
            return;

        reset = true;
        var result = (SQLiteResult)raw.sqlite3_reset(statement);
        if (result == SQLiteResult.OK)
            return;
        status = result;

        // Whoever writes to a full disk does without the file, or says so.
        var message = $"Cannot reset {GetType().Name}, returned status {result} ({connHandle.LastErrorMessage})";
        if (result.IsRefusal())
            Log.Warning(message);
        else
            Log.Error(message);
    }

    public virtual void Dispose()
    {
        disposed = true;
        stmt.Dispose();
        GC.SuppressFinalize(this);
    }

    protected string? TextAt(int column) => raw.sqlite3_column_text(stmt, column).utf8_to_string();

    protected int IntAt(int column) => raw.sqlite3_column_int(stmt, column);

    protected long LongAt(int column) => raw.sqlite3_column_int64(stmt, column);
}
