using System.Globalization;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.archetypes;

namespace zyv.core.sqlite.archetypes;

/// <summary>
/// A row for each archetype, and a column for each attribute that a game keeps of them. The game's own table lists these
/// columns; all else follows from that.
/// </summary>
/// <remarks>The commands that find archetypes have their arguments already, unless they say otherwise.</remarks>
public abstract class ArchetypeTable(string tableName) : Table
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

    /// <summary>Takes the ID.</summary>
    public ArchetypeSQLiteCommand GetSelectArchetypeCommand(SQLiteConnection? conn, IArchetypeFactory factory) => Select(conn, factory, $" WHERE {ID}=?", []);

    public ArchetypeSQLiteCommand GetSelectAllCommand(SQLiteConnection? conn, IArchetypeFactory factory) => Select(conn, factory, "", []);

    public SimpleSQLiteCommand GetAllArchetypeIDsCommand(SQLiteConnection? conn) =>
        new(SQLiteConnection.Require(conn), $"SELECT {ID} FROM {TableName}");

    public SimpleSQLiteCommand GetOtherArchetypeIDsCommand(SQLiteConnection? conn, ICollection<ArchetypeID> archetypeIDs)
    {
        var query = new SimpleSQLiteCommand(SQLiteConnection.Require(conn), $"SELECT {ID} FROM {TableName} WHERE {ID} NOT IN ({Places(archetypeIDs.Count)})");
        query.AddArguments(archetypeIDs.Select(static id => id.ToString()));
        return query;
    }

    public ArchetypeSQLiteCommand GetArchetypesForIDsCommand(SQLiteConnection? conn, IArchetypeFactory factory, ICollection<ArchetypeID> archetypeIDs) =>
        Select(conn, factory, $" WHERE {ID} IN ({Places(archetypeIDs.Count)})", archetypeIDs.Select(static id => id.ToString()));

    public ArchetypeSQLiteCommand GetArchetypesWithAttributeCommand(SQLiteConnection? conn, IArchetypeFactory factory, int key) =>
        Select(conn, factory, $" WHERE {Column(key)} NOTNULL", []);

    /// <summary>Those that have one of the values.</summary>
    public ArchetypeSQLiteCommand GetMatchingArchetypesCommand(SQLiteConnection? conn, IArchetypeFactory factory, int key, string[] values) =>
        Select(conn, factory, $" WHERE {Column(key)} IN ({Places(values.Length)})", values);

    /// <summary>Those that have a value, and none of these. Without values it is all archetypes.</summary>
    public ArchetypeSQLiteCommand GetArchetypesWithoutAttributeCommand(SQLiteConnection? conn, IArchetypeFactory factory, int key, string[] values) =>
        Select(conn, factory, $" WHERE {Column(key)} NOT IN ({Places(values.Length)})", values);

    private string Column(int key) => Quoted(NameOf(getTableColumnForAttributeKey(key).AttributeEnum));

    private ArchetypeSQLiteCommand Select(SQLiteConnection? conn, IArchetypeFactory factory, string condition, IEnumerable<string> arguments)
    {
        var columns = string.Join(", ", columnNames.Select(Quoted));
        var query = new ArchetypeSQLiteCommand(SQLiteConnection.Require(conn), $"SELECT {columns} FROM {TableName}{condition}", factory);
        query.SetParameterMapping(orderedTableColumns);
        query.AddArguments(arguments);
        return query;
    }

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

    protected virtual TableColumn getTableColumnForAttributeKey(int key) =>
        orderedTableColumns.FirstOrDefault(column => column.AttributeEnum == key)
            ?? throw new KeyNotFoundException($"{TableName} has no column for the attribute {key}.");

    /// <summary>Takes a value for each column.</summary>
    protected override SimpleSQLiteCommand getInsertCommand(SQLiteConnection conn) => Insert(conn, columnNames);

    protected override SimpleSQLiteCommand getSelectCommand(SQLiteConnection conn) => new(conn, $"SELECT {ID} FROM {TableName} WHERE {ID}=?");

    protected override SimpleSQLiteCommand getExistsCommand(SQLiteConnection conn) =>
        new(conn, $"SELECT EXISTS(SELECT 1 FROM {TableName} WHERE {ID}=? LIMIT 1)");

    protected override SimpleSQLiteCommand getDeleteCommand(SQLiteConnection conn) => new(conn, $"DELETE FROM {TableName} WHERE {ID}=?");

    private static string NameOf(int key) => key.ToString(CultureInfo.InvariantCulture);

    /// <summary>Without quotes, SQLite takes a key for a number: each row would hold the key itself.</summary>
    private static string Quoted(string name) => $"\"{name}\"";

    private static string Places(int count) => string.Join(", ", Enumerable.Repeat('?', count));

    private SimpleSQLiteCommand Insert(SQLiteConnection conn, IReadOnlyList<string> names) =>
        new(conn, $"INSERT OR REPLACE INTO {TableName} ({string.Join(", ", names.Select(Quoted))}) VALUES ({Places(names.Count)})");
}
