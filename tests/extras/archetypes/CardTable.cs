/*
 * Defines the table that the archetype tests store their cards in: the attributes and, for all but
 * one of them, a column that turns the value into SQL and the text read back into an attribute.
 * Plain covers types that need just a parser, while the other columns build on the base classes
 * for truth values, text lists and ID lists.
 */
using System.Globalization;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.sqlite;
using zyv.core.sqlite.archetypes;

namespace Tests.Archetypes;

/// <summary>What a small game keeps of its cards.</summary>
internal sealed class CardTable : ArchetypeTable
{
    /// <summary>
    /// The numbers are the keys by which columns and attributes find each other, so they must be
    /// distinct and stay the same for a stored file.
    /// </summary>
    public static readonly AttributeDefinition<string> Title = new(1);
    public static readonly AttributeDefinition<int?> Rank = new(2);
    public static readonly AttributeDefinition<double?> Price = new(3);
    public static readonly AttributeDefinition<bool?> IsRare = new(4);
    public static readonly AttributeDefinition<string[]> Tags = new(5);
    public static readonly AttributeDefinition<ArchetypeID[]> Friends = new(6);

    /// <summary>Has no column.</summary>
    public static readonly AttributeDefinition<string> Painter = new(7);

    private readonly int version;

    public CardTable(int version = 1) : base("Cards") => this.version = version;

    /// <summary>
    /// Chosen by the caller so that a test can reopen a file with a changed version.
    /// </summary>
    public override int Version => version;

    /// <summary>
    /// Parsing is invariant because the tests run in a German culture, where the point groups
    /// digits and 1234.5 would be read as 12345.
    /// </summary>
    protected override IReadOnlyList<TableColumn> orderedTableColumns { get; } =
    [
        new Plain<string>(Title, "TEXT", static text => text),
        new Plain<int?>(Rank, "INTEGER", static text => int.Parse(text, CultureInfo.InvariantCulture)),
        new Plain<double?>(Price, "REAL", static text => double.Parse(text, CultureInfo.InvariantCulture)),
        new Truth(), new Words(), new Cards(),
    ];

    private sealed class Plain<V>(AttributeDefinition<V> definition, string type, Func<string, V> read) : TableColumn<V>
    {
        public int AttributeEnum => definition.Key;
        public string SQLType => type;
        /// <summary>
        /// The cast fails for an attribute of another value type.
        /// </summary>
        public object ValueToSQL(IAttribute attribute) => ValueToSQL((IAttribute<V>)attribute);
        public object ValueToSQL(IAttribute<V> attribute) => attribute.Value!;
        public IMutableAttribute SQLToValue(string text) => definition.Factory(read(text));
    }

    private sealed class Truth : BoolTableColumn
    {
        public override int AttributeEnum => IsRare.Key;
        protected override IMutableAttribute Factory(bool? value) => IsRare.Factory(value);
    }

    private sealed class Words : StringListTableColumn
    {
        public override int AttributeEnum => Tags.Key;
        protected override IMutableAttribute Factory(string[] value) => Tags.Factory(value);
    }

    private sealed class Cards : IDListTableColumn<ArchetypeID>
    {
        public override int AttributeEnum => Friends.Key;
        protected override ArchetypeID Create(string text) => new(text);
        protected override IMutableAttribute Factory(ArchetypeID[] value) => Friends.Factory(value);
    }
}
