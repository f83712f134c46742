/*
 * Exercises DataComposition as a set of parts that are found by type, owned by one composition and
 * copied in two ways. Each test builds its own composition and reads it back through lookups or by
 * walking it. Parts take part in this too: once attached, a part can search and extend the
 * composition that holds it.
 */
using zyv.core.data;

namespace Tests;

public sealed class DataCompositionTests : StageTest
{
    [Test]
    public void Parts_are_found_by_base_class_and_the_first_wins()
    {
        var (scroll, first, second) = (new ScrollPositionData(true), new BasicName("Ada"), new BasicName("Bo"));
        var data = new DataComposition(scroll, null, first);
        // The attached part hands the newcomer to its composition, where it lands behind first;
        // GetOne therefore still answers first.
        scroll.Add(second);

        Assert.That(scroll.GetOne<NameLookup>(), Is.SameAs(first));
        Assert.That(data.GetMany<VersionedDataComponent>(), Is.EqualTo(new[] { first, second }));
        Assert.That(data.Has<ImageLookup>(), Is.False);
        // The null argument is logged and skipped, not thrown, and Single proves that nothing else
        // was logged.
        Assert.That(Logged.Single(), Does.EndWith("Attempt to add a null component"));
    }

    [Test]
    public void Errors_say_what_is_missing()
    {
        var data = new DataComposition();

        Assert.That(() => data.GetOne<BasicName>(), Throws.Exception.Message.EqualTo("Could not Get zyv.core.data.BasicName"));
        Assert.That(() => data.GetMany<BasicName>(), Throws.Exception.Message.EqualTo("Could not find any zyv.core.data.BasicName"));
        // Has answers false for an absent type only on an attached part; a loose one has nothing
        // to search and throws.
        Assert.That(() => new BasicName("").Has<ImageLookup>(), Throws.InvalidOperationException.With.Message.EqualTo("Component not attached."));
    }

    [Test]
    public void A_part_belongs_to_one_composition()
    {
        var name = new DataComposition().Add(new BasicName("Ada"));
        var other = new DataComposition();

        Assert.That(() => other.Add(name), Throws.InvalidOperationException.With.Message.EqualTo("Failed to attach zyv.core.data.BasicName"));
        // The refused part must leave no trace in the second composition.
        Assert.That(other, Is.Empty);
    }

    [Test]
    public void What_is_added_to_a_shallow_clone_belongs_to_the_original()
    {
        var data = new DataComposition();

        // Two clones deep, so ownership has to reach through the whole chain to data.
        var name = data.ShallowClone().ShallowClone().Add(new BasicName("Ada"));

        Assert.That(data.GetOne<NameLookup>(), Is.SameAs(name));
        Assert.That(name.Composition, Is.SameAs(data));
    }

    [Test]
    public void A_clone_goes_its_own_way()
    {
        var data = new DataComposition(new BasicName("Ada"), new BasicDescription("Leads"), new SelectedData(null));
        // Subscribed before cloning: a clone that shared or copied this handler would report
        // "selected" when its own selection changes below.
        data.GetOne<SelectedData>().OnSelectionChanged += _ => Happened.Add("selected");

        var clone = data.Clone();
        clone.GetOne<BasicName>().SetName("Bo");
        clone.GetOne<BasicDescription>().SetDescriptionWithoutLocalization("Follows");
        clone.GetOne<SelectedData>().Selected = data;

        Assert.That(clone.Select(part => part.Composition), Is.All.SameAs(clone));
        Assert.That(string.Join('|', data), Is.EqualTo("BasicName - 'Ada'|BasicDescription: Leads ()|[SelectedData: Selected = ]"));
        Assert.That(Happened, Is.Empty);
    }
}
