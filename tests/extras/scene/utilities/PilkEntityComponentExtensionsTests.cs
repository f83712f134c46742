/*
 * Two lookups on a mirror of plain entities are checked: groups taken from the playmat's children,
 * and an attribute sought upwards through the parents.
 */
using Vesk.attributes;
using zyv.core.util;

namespace Tests;

public sealed class PilkEntityComponentExtensionsTests : ClientTest
{
    [Test]
    public void A_group_is_known_by_its_place_among_the_children()
    {
        // The order of the piles matters: the first is read as the abilities, the second as the
        // second group.
        var mirror = new PlainEntities("Abilities: a", "Second: b c");

        Assert.That(mirror.Playmat!.GetAbilities(), Is.EqualTo([mirror["a"]]));
        Assert.That(mirror.Playmat!.GetSecondGroup(), Is.EqualTo([mirror["b"], mirror["c"]]));
    }

    [Test]
    public void An_attribute_is_found_on_the_nearest_entity_that_has_a_value()
    {
        var mirror = new PlainEntities("Hand: card");
        Assert.That(mirror["card"].GetAttributeInParent(JYAttributes.Level), Is.Null);

        // The level sits on the playmat, so the search climbs from card past Hand to find 3.
        mirror.Playmat!.ModifyAttribute(new ReadOnlyAttribute<int?>(JYAttributes.Level.Key, 3, 3, null));
        Assert.That(mirror["card"].GetAttributeInParent(JYAttributes.Level)?.Value, Is.EqualTo(3));
    }
}
