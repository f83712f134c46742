/*
 * Pins the JSON text of an Archetype, names and order included, with an empty attribute set
 * written as an empty array.
 */
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.data;

namespace Tests;

public sealed class ArchetypeTests : StageTest
{
    [Test]
    public void An_archetype_is_written_with_its_wire_names() => Assert.That(
        JSON.ToJSON(new Archetype(new ArchetypeID(Guid.Empty), new ReadOnlyAttributes()), false),
        Is.EqualTo($$"""{"archetypeID":"{{Guid.Empty}}","attributes":[]}"""));
}
