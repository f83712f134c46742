/*
 * Builds the SELECT commands that find archetypes; running and disposing them is up to the caller.
 * Queries for whole archetypes go through Select, which joins a condition to one common column
 * list and tells the command what each column holds, while queries for bare IDs need neither.
 * Values are bound to placeholders, but column names are written into the text from numeric keys.
 */
using Vesk.utils.ids;
using zyv.core.archetypes;

namespace zyv.core.sqlite.archetypes;

// Finding archetypes. Unless it says otherwise, a command has its arguments already.
public abstract partial class ArchetypeTable
{
    /// <summary>Takes the ID.</summary>
    public ArchetypeSQLiteCommand GetSelectArchetypeCommand(SQLiteConnection? conn, IArchetypeFactory factory) => Select(conn, factory, $" WHERE {ID}=?", []);

    public ArchetypeSQLiteCommand GetSelectAllCommand(SQLiteConnection? conn, IArchetypeFactory factory) => Select(conn, factory, "", []);

    public SimpleSQLiteCommand GetAllArchetypeIDsCommand(SQLiteConnection? conn) =>
        new(SQLiteConnection.Require(conn), $"SELECT {ID} FROM {TableName}");

    public SimpleSQLiteCommand GetOtherArchetypeIDsCommand(SQLiteConnection? conn, ICollection<ArchetypeID> archetypeIDs)
    {
        // There must be as many placeholders as arguments: three IDs give ?, ?, ?.
        var query = new SimpleSQLiteCommand(SQLiteConnection.Require(conn), $"SELECT {ID} FROM {TableName} WHERE {ID} NOT IN ({Places(archetypeIDs.Count)})");
        query.AddArguments(archetypeIDs.Select(static id => id.ToString()));
        return query;
    }

    /// <summary>
    /// Without IDs the condition is IN (), which SQLite accepts and which matches no row.
    /// </summary>
    public ArchetypeSQLiteCommand GetArchetypesForIDsCommand(SQLiteConnection? conn, IArchetypeFactory factory, ICollection<ArchetypeID> archetypeIDs) =>
        Select(conn, factory, $" WHERE {ID} IN ({Places(archetypeIDs.Count)})", archetypeIDs.Select(static id => id.ToString()));

    /// <summary>
    /// This works because an insertion leaves out attributes without a value, so their columns stay
    /// NULL.
    /// </summary>
    public ArchetypeSQLiteCommand GetArchetypesWithAttributeCommand(SQLiteConnection? conn, IArchetypeFactory factory, int key) =>
        Select(conn, factory, $" WHERE {Column(key)} NOTNULL", []);

    /// <summary>Those that have one of the values.</summary>
    public ArchetypeSQLiteCommand GetMatchingArchetypesCommand(SQLiteConnection? conn, IArchetypeFactory factory, int key, string[] values) =>
        Select(conn, factory, $" WHERE {Column(key)} IN ({Places(values.Length)})", values);

    /// <summary>Those that have a value, and none of these. Without values it is all archetypes.</summary>
    public ArchetypeSQLiteCommand GetArchetypesWithoutAttributeCommand(SQLiteConnection? conn, IArchetypeFactory factory, int key, string[] values) =>
        Select(conn, factory, $" WHERE {Column(key)} NOT IN ({Places(values.Length)})", values);

    private string Column(int key) => Quoted(NameOf(getTableColumnForAttributeKey(key).AttributeEnum));

    /// <summary>
    /// The condition follows the table name directly, so it must be empty or begin with a space.
    /// </summary>
    private ArchetypeSQLiteCommand Select(SQLiteConnection? conn, IArchetypeFactory factory, string condition, IEnumerable<string> arguments)
    {
        var columns = string.Join(", ", columnNames.Select(Quoted));
        var query = new ArchetypeSQLiteCommand(SQLiteConnection.Require(conn), $"SELECT {columns} FROM {TableName}{condition}", factory);
        // Columns are matched by position: the first one listed here must be the second one
        // selected, right after the ID. An override of columnNames has to keep that order.
        query.SetParameterMapping(orderedTableColumns);
        query.AddArguments(arguments);
        return query;
    }
}
