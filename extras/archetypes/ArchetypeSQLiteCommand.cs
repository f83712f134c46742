using Stage;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.archetypes;

namespace zyv.core.sqlite.archetypes;

/// <summary>Makes an archetype of each row: the first column is the ID, the others hold an attribute each.</summary>
public class ArchetypeSQLiteCommand(SQLiteConnection conn, string commandText, IArchetypeFactory factory) : SimpleSQLiteCommand(conn, commandText)
{
    private readonly Dictionary<int, TableColumn> parameterMapping = [];

    /// <summary>Says once what the columns after the ID hold.</summary>
    public void SetParameterMapping(IEnumerable<TableColumn> columns)
    {
        foreach (var (index, column) in columns.Index())
            parameterMapping.Add(index + 1, column);
    }

    public SQLiteResult ExecuteQuery(ICollection<ArchetypeComponent> resultList)
    {
        ArgumentNullException.ThrowIfNull(resultList);
        return ForEachRow(resultList.Add, nameof(ExecuteQuery));
    }

    /// <summary>Of several rows, the last counts.</summary>
    public SQLiteResult ExecuteSingleQuery(out ArchetypeComponent? archetype)
    {
        ArchetypeComponent? last = null;
        var result = ForEachRow(row => last = row, nameof(ExecuteSingleQuery));
        archetype = last;
        return result;
    }

    private static IMutableAttribute? Read(TableColumn column, string text)
    {
        try
        {
            return column.SQLToValue(text);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            Log.Error($"Couldn't convert {text} to {column.SQLType} for param {column.AttributeEnum} {exception}");
            return null;
        }
    }

    private SQLiteResult ForEachRow(Action<ArchetypeComponent> take, string operation)
    {
        var result = SQLiteResult.OK;
        try
        {
            while (SingleStep(out result))
                take(ReadRow(operation));
        }
        finally
        {
            // Columns and factory are the game's own and may throw, and a command that is kept must run again.
            Reset(ref result);
        }
        return result;
    }

    private ArchetypeComponent ReadRow(string operation)
    {
        List<IMutableAttribute> attributes = [];
        foreach (var (position, column) in parameterMapping)
        {
            if (column.SQLType is not ("TEXT" or "INTEGER" or "REAL"))
                Log.Error($"Unhandled SQL type {column.SQLType} in {operation}");
            else if (TextAt(position) is { Length: > 0 } text && Read(column, text) is { } attribute)
                attributes.Add(attribute);
        }
        return factory.Create(new ArchetypeID(TextAt(0)!), new MutableAttributes(attributes));
    }
}
