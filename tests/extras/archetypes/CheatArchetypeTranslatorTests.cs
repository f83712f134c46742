/*
 * Checks that CheatArchetypeTranslator is a live view of the given dictionary, not a copy: what is
 * added or removed through it shows in the archetypes themselves.
 */
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.archetypes;
using zyv.core.data;

namespace Tests;

public sealed class CheatArchetypeTranslatorTests
{
    [Test]
    public void What_a_tool_changes_by_key_is_changed_in_the_archetypes()
    {
        var (owl, fox) = (new ArchetypeID(Guid.NewGuid()), new ArchetypeID(Guid.NewGuid()));
        Dictionary<ArchetypeID, ArchetypeComponent> archetypes = new() { [owl] = Archetype(owl) };
        IDictionary<ArchetypeID, DataComponent> seen = new CheatArchetypeTranslator(archetypes);

        var added = Archetype(fox);
        seen.Add(fox, added);
        Assert.That(archetypes[fox], Is.SameAs(added));
        Assert.That(seen.TryGetValue(fox, out var found) && found == added);
        Assert.That(seen.ToDictionary(), Is.EquivalentTo(archetypes));

        // The view accepts any DataComponent by its type, but the dictionary below holds
        // archetypes, so another kind must be refused when it is set. The owl is still there to be
        // removed afterwards.
        Assert.That(() => seen[owl] = new Stranger(), Throws.TypeOf<InvalidCastException>());
        Assert.That(seen.Remove(owl));
        Assert.That((archetypes.Keys, seen.TryGetValue(owl, out _)), Is.EqualTo((new[] { fox }, false)));
    }

    private static ArchetypeComponent Archetype(ArchetypeID id) => new(id, new MutableAttributes());

    private sealed class Stranger : DataComponent;
}
