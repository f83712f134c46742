/*
 * Stored text is turned into an attribute and back, and must come out unchanged. The parsing lies
 * in the base columns; Names and Flag add only a key and the factory that wraps the parsed value.
 */
using Vesk.attributes;
using zyv.core.sqlite;

namespace Tests.Settings.Database;

public sealed class TableColumnTests
{
    /// <summary>
    /// Empty text is an empty list, where a plain Split would give one empty item. Between two
    /// commas an empty item is kept, hence 3.
    /// </summary>
    [TestCase("", 0)]
    [TestCase("Swan", 1)]
    [TestCase("Swan,,Witch", 3)]
    public void A_list_is_cut_at_every_comma_and_joined_again(string stored, int items)
    {
        TableColumn column = new Names();
        var attribute = column.SQLToValue(stored);
        Assert.That(attribute.Value, Has.Length.EqualTo(items));
        Assert.That(column.ValueToSQL(attribute), Is.EqualTo(stored));
    }

    /// <summary>
    /// The comparison minds case: bool.Parse would accept "true", here it gives null.
    /// </summary>
    [TestCase("True", true)]
    [TestCase("False", false)]
    [TestCase("true", null)]
    public void Only_the_two_words_that_are_written_are_read_as_truth_values(string stored, bool? value)
    {
        TableColumn column = new Flag();
        var attribute = column.SQLToValue(stored);
        Assert.That(attribute.Value, Is.EqualTo(value));
        // Null has lost the text it came from, so there is nothing to compare.
        if (value is not null)
            Assert.That(column.ValueToSQL(attribute).ToString(), Is.EqualTo(stored));
    }

    private sealed class Names : StringListTableColumn
    {
        public override int AttributeEnum => 1;
        protected override IMutableAttribute Factory(string[] value) => new MutableAttribute<string[]>(AttributeEnum, value, null, null);
    }

    private sealed class Flag : BoolTableColumn
    {
        public override int AttributeEnum => 2;
        protected override IMutableAttribute Factory(bool? value) => new MutableAttribute<bool?>(AttributeEnum, value, null, null);
    }
}
