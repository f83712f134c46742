/*
 * Tests a client-side mirror of an entity tree through PlainEntities. MakeMirror builds a fresh
 * table for every test, with two piles, Hand and Trick, and four cards. The tests change it by
 * entity ID and compare its text with Table, which has the spelling that the constructor parses
 * and ToString writes. Log lines that an operation must leave are read from Logged.
 */
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.match;

namespace Tests;

public sealed class EntitiesTests : ClientTest
{
    private const string Table = "Hand: a b c, Trick: d";

    private PlainEntities mirror = null!;

    [SetUp]
    public void MakeMirror() => mirror = new PlainEntities(Table.Split(", "));

    [Test]
    public void A_state_and_a_copy_of_its_mirror_keep_order_and_attributes_but_share_nothing()
    {
        // The level is 3 when the copy is made; the change to 4 and the removal of a come later
        // and must not reach it.
        mirror.ModifyAttribute(Id("b"), Level(3));
        var copy = new PlainEntities(mirror.Playmat!);
        mirror.ModifyAttribute(Id("b"), Level(4));
        mirror.Remove(Id("a"));

        Assert.That(copy.ToString(), Is.EqualTo(Table));
        Assert.That(copy["b"].GetAttribute(JYAttributes.Level).Value, Is.EqualTo(3));
        Assert.That(copy["b"].GetPath(), Is.EqualTo("Playmat.Hand.b."));
    }

    [Test]
    public void What_lies_below_an_entity_that_was_not_introduced_is_left_out()
    {
        var secret = PlainEntities.Tree("Secret", PlainEntities.Tree("a"));
        // Null attributes mark an entity as not introduced, so its child is dropped: of Playmat,
        // Secret and a, only the first two are counted.
        secret.Attributes = null;

        Assert.That(new PlainEntities(PlainEntities.Tree("Playmat", secret)).All, Has.Count.EqualTo(2));
        Assert.That(Logged.Single(), Does.Contain($"Unintroduced entity '{secret.EntityID}' has children"));
    }

    [Test]
    public void Adding_an_entity_again_moves_it_only_if_a_parent_is_named_and_keeps_its_owner()
    {
        // With no parent named, a stays where it is in Hand.
        mirror.Add(Id("a"), null, null);
        Assert.That(mirror.ToString(), Is.EqualTo(Table));

        // Position 0 puts a before d. The new owner differs from the existing one, null, which is
        // kept while the mismatch is logged.
        var again = mirror.Add(Id("a"), new AccountID(Guid.NewGuid()), Id("Trick"), 0);

        Assert.That(mirror.ToString(), Is.EqualTo("Hand: b c, Trick: a d"));
        Assert.That(again.OwningPlayerID, Is.Null);
        Assert.That(Logged.Single(), Does.Contain("mismatched owningPlayerID"));
    }

    [Test]
    public void A_removed_pile_takes_its_cards_with_it()
    {
        // Both components are fetched before the removal, because the lookup by name throws once
        // they are gone.
        var (hand, card) = (mirror["Hand"], mirror["a"]);

        mirror.Remove(hand.EntityID);
        // Removing the same ID a second time has to be harmless.
        mirror.Remove(hand.EntityID);

        Assert.That(mirror.All.Select(pair => pair.Value.EntityName), Is.EquivalentTo(["Playmat", "Trick", "d"]));
        Assert.That((hand.Parent, card.Parent, mirror.ToString()), Is.EqualTo((null as EntityComponent, null as EntityComponent, "Trick: d")));
    }

    [Test]
    public void An_entity_with_a_new_id_keeps_its_place_its_children_and_its_attributes()
    {
        var (oldID, newID) = (Id("Hand"), new EntityID());
        mirror.ModifyAttribute(oldID, Level(3));

        mirror.MapEntityID(oldID, newID);

        Assert.That(mirror.ToString(), Is.EqualTo(Table));
        Assert.That(mirror[newID].GetAttribute(JYAttributes.Level).Value, Is.EqualTo(3));
        Assert.That(mirror.TryGetValue(oldID, out _), Is.False);
    }

    [Test]
    public void Attributes_change_only_while_an_entity_is_introduced_and_never_move_its_version()
    {
        var card = mirror["a"];
        // The attribute object is fetched once and read to the end, so the mirror must change this
        // object and not put another in its place.
        var (level, version) = (card.GetAttribute(JYAttributes.Level), card.Version);
        mirror.ModifyAttribute(card.EntityID, Level(3));
        Assert.That(level.Value, Is.EqualTo(3));

        // Empty attributes clear the 3 to null, yet leave the version alone.
        mirror.Introduce(card.EntityID, "a", new ReadOnlyAttributes());
        Assert.That((level.Value, card.Version), Is.EqualTo((null as int?, version)));

        // After the reset the card counts as not introduced, so level 4 is refused and logged. The
        // two calls together raise the version by one.
        mirror.ResetAttributes(card.EntityID);
        mirror.ModifyAttribute(card.EntityID, Level(4));
        Assert.That((level.Value, card.Version), Is.EqualTo((null as int?, version + 1)));
        Assert.That(Logged.Single(), Does.Contain("Attribute modified before entity introduced"));
    }

    [Test]
    public void An_operation_on_what_is_not_there_fails_and_changes_nothing()
    {
        // The version is taken first, so that the last assertion can show that the failed calls
        // changed neither tree nor version.
        var (stranger, version) = (new EntityID(), mirror.All.Version);

        Assert.That(() => mirror.Add(new EntityID(), null, stranger), Throws.Exception.Message.EqualTo($"Non-existent parent: {stranger}"));
        Assert.That(() => mirror.Introduce(stranger, "x", new ReadOnlyAttributes()), Throws.Exception.Message.Contains("before it was added"));
        Assert.That(() => mirror.MapEntityID(stranger, new EntityID()), Throws.Exception.Message.Contains("does not exist"));
        Assert.That(() => mirror.ResetAttributes(stranger), Throws.Exception.Message.Contains("does not exist"));
        Assert.That((mirror.ToString(), mirror.All.Version), Is.EqualTo((Table, version)));
    }

    private static IAttribute Level(int value)
    {
        var level = new MutableAttributes().GetAttribute(JYAttributes.Level);
        level.Value = value;
        return level;
    }

    /// <summary>
    /// Throws if the name is missing or occurs twice.
    /// </summary>
    private EntityID Id(string name) => mirror[name].EntityID;
}
