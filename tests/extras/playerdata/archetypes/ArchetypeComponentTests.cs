/*
 * Tests that an ArchetypeComponent is a view of attributes owned by its maker, and that its
 * serializable form survives a trip through JSON. The first test changes the attributes after the
 * component and its clone exist and reads them back through both.
 */
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.archetypes;
using zyv.core.data;

namespace Tests;

public sealed class ArchetypeComponentTests : ClientTest
{
    private readonly ArchetypeID id = new("00000000-0000-0000-0000-000000000007");

    [Test]
    public void An_archetype_and_its_copy_show_what_their_maker_changes_later()
    {
        var attributes = new MutableAttributes();
        var archetype = new ArchetypeComponent(id, attributes);
        // The clone shares the attributes instead of copying them, so the name set below shows in
        // both.
        var copy = (ArchetypeComponent)archetype.Clone();
        var composition = new DataComposition(archetype);

        attributes.GetAttribute(CoreAttributes.ScreenName).Value = "Owl";
        Assert.That(archetype.GetAttribute(CoreAttributes.ScreenName).Value, Is.EqualTo("Owl"));
        Assert.That(copy.GetAttribute(CoreAttributes.ScreenName.Key).Value, Is.EqualTo("Owl"));
        // The conversion gives back the very composition that the archetype was put into, not a
        // new one.
        Assert.That((DataComposition?)archetype, Is.SameAs(composition));
        Assert.That($"{copy}", Is.EqualTo($"[zyv.core.archetypes.ArchetypeComponent: {id}]"));

        // Clearing the archetype empties the shared attributes, so the copy loses its name too and
        // reads null.
        archetype.Clear();
        Assert.That(((ReadOnlyAttributes?)copy)!.GetAttribute(CoreAttributes.ScreenName).Value, Is.Null);
    }

    [Test]
    public void An_archetype_comes_over_the_wire()
    {
        // ToArchetypeComponent runs on the deserialized record, so the ID and the name must both
        // have been written to the text and read from it.
        var sent = new SerializableArchetypeComponent { ArchetypeID = id };
        sent.attributes.GetAttribute(CoreAttributes.ScreenName).Value = "Owl";

        var received = JSON.Deserialize<SerializableArchetypeComponent>(JSON.ToJSON(sent))!.ToArchetypeComponent();

        Assert.That(received.ArchetypeID, Is.EqualTo(id));
        Assert.That(received.GetAttribute(CoreAttributes.ScreenName).Value, Is.EqualTo("Owl"));
    }
}
