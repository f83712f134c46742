/*
 * Checks trees of entities: a move from one parent to another, the refusal of a circle, and the
 * search for an attribute upwards through the parents. Entity builds the trees from the bottom up,
 * because a parent takes its children when it is made.
 */
using tricks.vesk;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.match;
using zyv.core.util;

namespace Tests;

public sealed class EntityComponentTests
{
    [Test]
    public void A_move_changes_the_card_and_both_piles_and_may_not_close_a_circle()
    {
        var card = Entity("card");
        var (hand, trick) = (Entity("hand", card), Entity("trick"));
        var table = Entity("table", hand, trick);
        var before = new[] { card, hand, trick }.ToDictionary(entity => entity, entity => entity.Version);

        // Nothing removes the card from the hand first. AddChild alone has to deal with the old
        // pile as well as the new one, so all three versions must differ from those noted before.
        trick.AddChild(card);

        Assert.That(before.All(pair => pair.Key.Version != pair.Value));
        Assert.That(table.GetAbilities(), Is.Empty);
        Assert.That(table.GetSecondGroup().Single(), Is.SameAs(card));
        // The card lies in the trick and the trick on the table, so the table below the card would
        // close a circle. The message names the entity that was to be added.
        Assert.That(() => card.AddChild(table), Throws.Exception.Message.EqualTo($"Entity can't be the ancestor of its own parent. {table.EntityID}:table"));
    }

    [Test]
    public void An_attribute_is_found_on_the_nearest_entity_that_has_a_value()
    {
        TricksStartUp.Run();
        var attributes = new MutableAttributes();
        var player = new EntityComponent(new EntityID(Guid.NewGuid()), null, attributes);
        var card = Entity("card");
        player.AddChild(Entity("hand", card));
        // Card, hand and player each have attributes, but none has a value yet, and then the
        // result is null.
        Assert.That(card.GetAttributeInParent(JYAttributes.Level), Is.Null);

        // The value is set two levels above the card, so the search has to pass the hand, which
        // has none.
        attributes.GetAttribute(JYAttributes.Level).Value = 3;
        Assert.That(card.GetAttributeInParent(JYAttributes.Level)?.Value, Is.EqualTo(3));
    }

    private static EntityComponent Entity(string name, params EntityComponent[] children)
    {
        var entity = new DataComposition(new BasicName(name)).Add(new EntityComponent(new EntityID(Guid.NewGuid()), null, new MutableAttributes()));
        foreach (var child in children)
            entity.AddChild(child);
        return entity;
    }
}
