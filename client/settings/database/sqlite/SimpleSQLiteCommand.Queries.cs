namespace zyv.core.sqlite;

// Running the statement to its end. A single value is that of the last row; maps lead from the first column to the second.
public partial class SimpleSQLiteCommand
{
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
}
