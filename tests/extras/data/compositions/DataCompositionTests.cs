/*
 * Changes each part of a cloned DataComposition and checks that the source still reads as before,
 * then pins the JSON text of an archetype.
 */
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.data;

namespace Tests;

public sealed class DataCompositionTests : StageTest
{
    [Test]
    public void A_clone_goes_its_own_way()
    {
        var data = new DataComposition(new BasicName("Ada"), new BasicDescription("Leads"), new ListData<int>([1]), new SelectedData(null));
        // Subscribed before cloning, so a handler carried over to the clone would be heard when
        // the clone's selection changes.
        data.GetOne<SelectedData>().OnSelectionChanged += _ => Happened.Add("selected");

        var clone = data.Clone();
        clone.GetOne<BasicName>().SetName("Bo");
        clone.GetOne<BasicDescription>().SetDescriptionWithoutLocalization("Follows");
        clone.GetOne<ListData<int>>().List.Add(2);
        clone.GetOne<SelectedData>().Selected = data;

        // Each cloned part must point to the clone, as one that still named the source would tie
        // the two together.
        Assert.That(clone.Select(part => part.Composition), Is.All.SameAs(clone));
        Assert.That(string.Join('|', data),
            Is.EqualTo("BasicName - 'Ada'|BasicDescription: Leads ()|[ListData`1: List=Int32\n1]|[SelectedData: Selected = ]"));
        Assert.That(Happened, Is.Empty);
    }

    [Test]
    public void An_archetype_is_written_with_its_wire_names() => Assert.That(
        JSON.ToJSON(new Archetype(new ArchetypeID(Guid.Empty), new ReadOnlyAttributes()), false),
        Is.EqualTo($$"""{"archetypeID":"{{Guid.Empty}}","attributes":[]}"""));
}
