/*
 * Checks how bags of attributes create, replace, copy and refuse their entries. The tests need the
 * static definition table, which a setup fixture fills before they run, because a bag looks there
 * to learn the kind behind a bare key. Most tests keep hold of an attribute from before an
 * operation and look at it afterwards, which tells an attribute updated in place from one that was
 * swapped or copied.
 */
using Vesk.attributes;

namespace Tests.attributes.bags;

public class MutableAttributesTests
{
    /// <summary>
    /// Negative keys that the definition table doesn't hold, one of a value type and one of a
    /// reference type, since typed access treats the two differently.
    /// </summary>
    private static readonly AttributeDefinition<int?> unregistered = new(-1);
    private static readonly AttributeDefinition<List<float>> unregisteredList = new(-2);

    [Test]
    public void Asking_for_an_attribute_makes_it_but_asking_for_its_value_does_not()
    {
        var bag = new MutableAttributes();

        Assert.That(bag.GetAttributeValue(JYAttributes.Points, 7), Is.EqualTo(7));
        Assert.That(bag.HasAttribute(JYAttributes.Points.Key), Is.False);

        Assert.That(bag.GetAttribute(JYAttributes.Points.Key).Value, Is.Null);
        Assert.That(bag, Has.Exactly(1).Items);
        // The attribute exists now but its value is null, so the fallback of 7 is still what comes
        // back.
        Assert.That(bag.GetAttributeValue(JYAttributes.Points, 7), Is.EqualTo(7));

        bag.GetAttribute(JYAttributes.Points).Value = 3;
        Assert.That(bag.GetAttributeValue(JYAttributes.Points, 7), Is.EqualTo(3));
    }

    [Test]
    public void Unregistered_keys_are_passed_over_where_the_kind_is_unknown()
    {
        var bag = new MutableAttributes();

        // The cast picks the overload that doesn't know the kind, which skips the key silently;
        // the typed overload throws for the same attribute.
        bag.SetAttribute((IAttribute)unregistered.Factory(5));
        bag.UpdateWith([unregistered.Factory(5)]);

        Assert.That(bag.GetAttribute(unregistered.Key), Is.TypeOf<MissingAttribute>());
        Assert.That(bag, Is.Empty);
    }

    [Test]
    public void Typed_access_to_unregistered_keys_says_what_is_wrong()
    {
        var bag = new MutableAttributes();

        Assert.That(() => bag.SetAttribute(unregistered.Factory(5)), Throws.TypeOf<InvalidCastException>().With.Message.Contains("isn't registered"));
        Assert.That(() => bag.GetAttribute(unregistered), Throws.TypeOf<InvalidCastException>());
        // For a list, the same request returns an attribute, where the int? definition above fails
        // its cast.
        Assert.That(bag.GetAttribute(unregisteredList), Is.Not.Null);
    }

    [Test]
    public void Replacing_keeps_the_attributes_and_empties_what_the_others_lack()
    {
        var bag = new MutableAttributes([JYAttributes.Points.Factory(1), JYAttributes.Level.Factory(2)], 2);
        var level = bag.GetAttribute(JYAttributes.Level);

        bag.ReplaceWith([JYAttributes.Points.Factory(9)]);

        Assert.That(bag.GetAttribute(JYAttributes.Points).Value, Is.EqualTo(9));
        // The level attribute was fetched before the replacement, so finding it again with a null
        // value shows that it was emptied and not dropped.
        Assert.That((bag.GetAttribute(JYAttributes.Level), level.Value), Is.EqualTo((level, (int?)null)));
    }

    [Test]
    public void Replacing_a_bag_with_itself_or_its_view_loses_nothing()
    {
        var bag = new MutableAttributes([JYAttributes.Points.Factory(1)], 1);

        // Source and target are the same here, so emptying the bag before reading the source would
        // lose the 1.
        bag.ReplaceWith(bag);
        bag.ReplaceWith(bag.AsReadOnly);

        Assert.That(bag.GetAttribute(JYAttributes.Points).Value, Is.EqualTo(1));
    }

    [Test]
    public void A_clone_has_attributes_of_its_own_and_only_registered_ones()
    {
        var points = JYAttributes.Points.Factory(5, 2, 1);
        var bag = new MutableAttributes(new List<IMutableAttribute> { points, unregistered.Factory(5) });

        var clone = bag.Clone();
        // Changed only after cloning: the copy must still hold 5. Single also proves that the
        // unregistered key was left behind.
        points.Value = 6;

        var copy = (IAttribute<int?>)clone.Single();
        Assert.That((copy.Value, copy.OriginalValue, copy.ModValue), Is.EqualTo((5, 2, 1)));
    }

    [Test]
    public void Threads_that_ask_at_once_get_the_same_attribute()
    {
        var keys = JYAttributes.DefinitionsList().Select(definition => definition.Key).ToArray();
        for (var round = 0; round < 50; round++)
        {
            var bag = new MutableAttributes();
            var found = new IAttribute[4][];

            // Four threads ask one new bag for all keys at once, and 50 rounds raise the chance of
            // a clash. An attribute made twice would show as a wrong count or as a difference
            // between the threads' arrays.
            Parallel.For(0, 4, thread => found[thread] = [.. keys.Select(bag.GetAttribute)]);

            Assert.That(bag.Count(), Is.EqualTo(keys.Length));
            Assert.That(found, Has.All.EqualTo(found[0]));
        }
    }

    [Test]
    public void A_serializable_bag_keeps_the_last_of_equal_keys_and_stays_as_it_was()
    {
        var points = JYAttributes.Points.Factory(5);
        var bag = new SerializableAttributes([JYAttributes.Points.Factory(1), unregistered.Factory(1), points]);
        // The bag was built from points 1 and then 5, so the later one wins. This change to 6 must
        // not reach it, as it holds values of its own.
        points.Value = 6;

        Assert.That(bag.TryGetValue(JYAttributes.Points, out var value) && value == 5);
        Assert.That(bag.TryGetValue(JYAttributes.Level, out _), Is.False);
        Assert.That(((IEnumerable<IAttribute>)(MutableAttributes)bag!).Single().Value, Is.EqualTo(5));
        Assert.That(((ReadOnlyAttributes)bag!).GetAttribute(JYAttributes.Points).Value, Is.EqualTo(5));
    }
}
