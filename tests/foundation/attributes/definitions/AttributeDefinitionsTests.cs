using Vesk.attributes;
using Vesk.json;
using Vesk.json.exceptions;
using Vesk.utils.ids;

namespace Tests.attributes.definitions;

public class AttributeDefinitionsTests
{
    [Test]
    public void Later_tables_are_ignored()
    {
        var table = AttributeDefinitions.Definitions;

        AttributeDefinitions.Initialize(new AttributeDefinitionTable());

        Assert.That(AttributeDefinitions.Definitions, Is.SameAs(table));
    }

    /// <summary>
    /// Must not run beside other tests, because it takes away the table that they all share.
    /// </summary>
    [Test, NonParallelizable]
    public void Without_a_table_reading_fails_instead_of_losing_everything()
    {
        var table = AttributeDefinitions.Definitions;
        AttributeDefinitions.Definitions = null;
        try
        {
            Assert.That(() => new SerializableAttributes([JYAttributes.Points.Factory(3)]), Throws.TypeOf<MissingSetupException>());
            Assert.That(() => new MutableAttributes().GetAttribute(JYAttributes.Points.Key), Throws.TypeOf<MissingSetupException>());
        }
        finally
        {
            // Restores the table even when an assertion fails; otherwise later tests would meet
            // MissingSetupException too.
            AttributeDefinitions.Definitions = table;
        }
    }

    [Test]
    public void The_table_of_a_game_holds_all_attributes_once()
    {

        // The table joins the attributes of Own with those that it holds for every game. Own's
        // come first, and only they have a name here: the name of CoreAttributes.Name is null.
        var table = new AttributeDefinitionTable(typeof(Own));

        Assert.That(table.First(), Is.SameAs(Own.Rank));
        Assert.That((table.GetName(Own.Rank), table.GetName(CoreAttributes.Name)), Is.EqualTo(("Rank", (string?)null)));
        Assert.That(table.Count(), Is.EqualTo(1 + 42 - 3 + 46));
        Assert.That(table[10140], Is.SameAs(CoreAttributes.Name));
        // A key that has no definition, such as 1, gets the type object instead of an exception.
        Assert.That((table.GetAttributeType(10000), table.GetAttributeType(1)), Is.EqualTo((typeof(ArchetypeID), typeof(object))));
    }

    /// <summary>
    /// Clashing claims 10000, which the shared attributes already use. Building the table fails at
    /// once, and the message names the key.
    /// </summary>
    [Test]
    public void Two_attributes_cannot_share_a_key() =>
        Assert.That(() => new AttributeDefinitionTable(typeof(Clashing)), Throws.ArgumentException.With.Message.Contains("10000"));

    [Test]
    public void Definitions_are_equal_by_key_and_kind()
    {
        var points = new AttributeDefinition<int?>(JYAttributes.Points.Key);

        Assert.That(points.Equals((object)JYAttributes.Points) && points.GetHashCode() == JYAttributes.Points.Key);
        // The key is the same but the kind is bool?, so the two are not equal.
        Assert.That(points, Is.Not.EqualTo(new AttributeDefinition<bool?>(JYAttributes.Points.Key)));
    }

    [Test]
    public void Untyped_values_must_be_of_the_kind()
    {
        IAttributeDefinition points = JYAttributes.Points;

        Assert.That(points.Factory(5, null, null).OriginalValue, Is.EqualTo(5));
        Assert.That(points.Factory(null, null, null).Value, Is.Null);
        // A text isn't converted to a number, even if it could be parsed; null is accepted.
        Assert.That(() => points.Factory("5", null, null), Throws.TypeOf<InvalidCastException>());
    }

    /// <summary>
    /// An unknown number such as 1 still counts as read, but gives null, while a key written as a
    /// JSON string fails.
    /// </summary>
    [TestCase("10000", true, 10000)]
    [TestCase("1", true, null)]
    [TestCase("\"10000\"", false, null)]
    public void A_definition_is_read_from_its_key(string json, bool readable, int? key)
    {
        Assert.That(JSON.TryDeserialize(json, out var definition, typeof(IAttributeDefinition)), Is.EqualTo(readable));
        Assert.That((definition as IAttributeDefinition)?.Key, Is.EqualTo(key));
    }

    [Test]
    public void The_stand_in_of_an_unknown_key_is_made_once()
    {
        var standIn = MissingAttributes.GetAttribute(-7);

        Assert.That(MissingAttributes.GetAttribute(-7), Is.SameAs(standIn));
        // Asking twice for -7 must leave a single entry among the names, which are static.
        Assert.That(MissingAttributes.Names.Count(name => name == -7), Is.EqualTo(1));
    }

    private static class Own
    {
        public static readonly AttributeDefinition<int?> Rank = new(800000);
    }

    private static class Clashing
    {
        public static readonly AttributeDefinition<int?> Rank = new(10000);
    }
}
