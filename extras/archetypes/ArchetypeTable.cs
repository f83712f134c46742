using System.Globalization;
using Vesk.attributes;
using Vesk.utils.ids;

namespace zyv.core.sqlite.archetypes;

/// <summary>
/// A row for each archetype, and a column for each attribute that a game keeps of them. The game's own table lists these
/// columns; all else follows from that.
/// </summary>
public abstract partial class ArchetypeTable(string tableName) : Table
{
    private const string ID = "id";

    public override int Version => 1;

    public override string TableName => tableName;

    public override string Fields => string.Join(", ",
        [$"{ID} TEXT NOT NULL PRIMARY KEY", .. orderedTableColumns.Select(static column => $"{Quoted(NameOf(column.AttributeEnum))} {column.SQLType}")]);

    /// <summary>One for each attribute. Raise <see cref="Version"/> whenever they change.</summary>
    protected abstract IReadOnlyList<TableColumn> orderedTableColumns { get; }

    /// <summary>The ID, then the keys of the attributes in the order of <see cref="orderedTableColumns"/>.</summary>
    protected virtual IReadOnlyList<string> columnNames => [ID, .. orderedTableColumns.Select(static column => NameOf(column.AttributeEnum))];

    protected virtual TableColumn getTableColumnForAttributeKey(int key) =>
        orderedTableColumns.FirstOrDefault(column => column.AttributeEnum == key)
            ?? throw new KeyNotFoundException($"{TableName} has no column for the attribute {key}.");

    /// <summary>Takes a value for each column.</summary>
    protected override SimpleSQLiteCommand getInsertCommand(SQLiteConnection conn) => Insert(conn, columnNames);

    protected override SimpleSQLiteCommand getSelectCommand(SQLiteConnection conn) => new(conn, $"SELECT {ID} FROM {TableName} WHERE {ID}=?");

    protected override SimpleSQLiteCommand getExistsCommand(SQLiteConnection conn) =>
        new(conn, $"SELECT EXISTS(SELECT 1 FROM {TableName} WHERE {ID}=? LIMIT 1)");

    protected override SimpleSQLiteCommand getDeleteCommand(SQLiteConnection conn) => new(conn, $"DELETE FROM {TableName} WHERE {ID}=?");

    /// <summary>Has its arguments: what is set of the attributes. The other columns stay empty.</summary>
    internal SimpleSQLiteCommand GetInsertCommand(SQLiteConnection? conn, ArchetypeID archetypeID, ReadOnlyAttributes attributes)
    {
        List<string> names = [ID];
        List<string> values = [archetypeID.ToString()];
        foreach (var attribute in attributes)
        {
            if (attribute.Value is null)
                continue;
            names.Add(NameOf(attribute.Name));
            values.Add(AsStored(attribute));
        }
        if (names.Count == 1)
            throw new ArgumentException("None of its attributes has a value.");

        var insert = Insert(SQLiteConnection.Require(conn), names);
        insert.AddArguments(values);
        return insert;
    }

    /// <summary>The text that stands for an attribute's value in its column.</summary>
    internal string AsStored(IAttribute attribute) =>
        Convert.ToString(getTableColumnForAttributeKey(attribute.Name).ValueToSQL(attribute), CultureInfo.InvariantCulture)!;

    private static string NameOf(int key) => key.ToString(CultureInfo.InvariantCulture);

    /// <summary>Without quotes, SQLite takes a key for a number: each row would hold the key itself.</summary>
    private static string Quoted(string name) => $"\"{name}\"";

    private static string Places(int count) => string.Join(", ", Enumerable.Repeat('?', count));

    private SimpleSQLiteCommand Insert(SQLiteConnection conn, IReadOnlyList<string> names) =>
        new(conn, $"INSERT OR REPLACE INTO {TableName} ({string.Join(", ", names.Select(Quoted))}) VALUES ({Places(names.Count)})");
}
