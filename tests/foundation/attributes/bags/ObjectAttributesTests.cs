/*
 * Checks ObjectAttributes as layers: an entity lies over an archetype, and a read falls through to
 * the archetype where the entity has set nothing. Layer builds a fresh pair before each test, so a
 * test may change or freeze either one. HasAttribute tells only of the layer it is asked on, while
 * GetAttributeValue looks through the layers, and the tests compare the two to see where a value
 * comes from.
 */
using Vesk.attributes;
using Vesk.utils.localization;

namespace Tests.attributes.bags;

public class ObjectAttributesTests
{
    private ObjectAttributes archetype = null!;
    private ObjectAttributes entity = null!;

    [SetUp]
    public void Layer()
    {
        // The archetype holds points 5 and level 1; the entity starts with nothing of its own.
        archetype = new ObjectAttributes().Has(JYAttributes.Points, 5).Has(JYAttributes.Level, 1);
        entity = new(archetype);
    }

    [Test]
    public void An_entity_shows_its_archetypes_value_until_it_sets_its_own()
    {
        Assert.That((Points(entity), entity.HasAttribute(JYAttributes.Points)), Is.EqualTo((5, false)));

        entity.SetAttribute(JYAttributes.Points, 7);
        Assert.That((Points(entity), Points(archetype), entity.HasAttribute(JYAttributes.Points)), Is.EqualTo((7, 5, true)));

        entity.RemoveAttribute(JYAttributes.Points);
        Assert.That((Points(entity), entity.HasAttribute(JYAttributes.Points)), Is.EqualTo((5, false)));
    }

    [Test]
    public void An_attribute_set_to_nothing_hides_the_layers_below()
    {
        // Null counts as a value that was set: it hides the archetype's 5, so the fallback of 4
        // comes back. Only RemoveAttribute lets the lower layer show again.
        entity.SetAttribute(JYAttributes.Points, null);

        Assert.That(entity.GetAttributeValue(JYAttributes.Points, 4), Is.EqualTo(4));
    }

    [Test]
    public void Setting_begins_anew()
    {
        entity.SetAttribute(JYAttributes.Points, 7);
        var points = (MutableAttribute<int?>)entity.GetAttribute(JYAttributes.Points);
        points.ModValue = 1;

        // Setting updates the attribute fetched before, and resets it whole: the original goes
        // from 7 to 8 and the modifier of 1 is gone.
        entity.SetAttribute(JYAttributes.Points, 8);

        Assert.That((points.Value, points.OriginalValue, points.ModValue), Is.EqualTo((8, 8, (int?)null)));
    }

    [Test]
    public void Whoever_asked_for_an_attribute_before_it_was_set_sees_its_value_come()
    {
        var layer = new ObjectAttributes();
        var points = layer.GetAttribute(JYAttributes.Points);
        // Asking made an empty attribute, so the count is 1, but HasAttribute stays false until a
        // value is set.
        Assert.That((layer.HasAttribute(JYAttributes.Points), layer.Count()), Is.EqualTo((false, 1)));

        // The value must land in the attribute already handed out; a new one would leave its
        // holder with null.
        layer.SetAttribute(JYAttributes.Points, 7);

        Assert.That((points.Value, layer.Count()), Is.EqualTo((7, 1)));
    }

    [Test]
    public void An_unregistered_attribute_is_refused_and_leaves_no_trace()
    {
        var unregistered = new AttributeDefinition<int?>(-1);

        Assert.That(() => entity.SetAttribute(unregistered, 1), Throws.TypeOf<InvalidCastException>());
        Assert.That(entity.HasAttribute(unregistered), Is.False);
    }

    [Test]
    public void Flattened_the_nearest_layer_wins()
    {
        entity.SetAttribute(JYAttributes.Points, 7);

        var flat = entity.SerializeAttributes();
        // Comes after flattening, so the 7 below shows that the result keeps the values of that
        // moment. Level 1 is taken from the archetype.
        entity.SetAttribute(JYAttributes.Points, 8);

        Assert.That(flat.ToDictionary(attribute => attribute.Name, attribute => attribute.Value), Is.EquivalentTo(new Dictionary<int, object>
        {
            [JYAttributes.Points.Key] = 7,
            [JYAttributes.Level.Key] = 1,
        }));
    }

    [Test]
    public void Reading_never_changes_a_frozen_layer()
    {
        archetype.Freeze();
        var other = new ObjectAttributes(archetype);

        // Neither layer has a name. Since the archetype is frozen, nothing can be added to it, and
        // the answer is an empty attribute that can't be changed and that other entities over this
        // archetype get too.
        var name = entity.GetAttribute(CoreAttributes.Name);

        Assert.That((name.Value, name is IMutableAttribute), Is.EqualTo(((LocalizableText?)null, false)));
        Assert.That(other.GetAttribute(CoreAttributes.Name.Key), Is.SameAs(name));
        Assert.That(other.GetAttribute(-1), Is.TypeOf<MissingAttribute>());
        // Still just points and level: unlike a layer that isn't frozen, this one gained no empty
        // attribute from being asked.
        Assert.That(archetype.Count(), Is.EqualTo(2));
        Assert.That(Points(entity), Is.EqualTo(5));
    }

    [Test]
    public void A_frozen_layer_refuses_changes_but_its_entities_dont()
    {
        archetype.Freeze();

        entity.SetAttribute(JYAttributes.Points, 7);

        Assert.That(() => archetype.SetAttribute(JYAttributes.Points, 7), Throws.InvalidOperationException);
        Assert.That(() => archetype.RemoveAttribute(JYAttributes.Points), Throws.InvalidOperationException);
        // The entity's own 7 lies over the frozen archetype, which keeps its 5.
        Assert.That((Points(entity), Points(archetype)), Is.EqualTo((7, 5)));
    }

    [Test]
    public void A_layer_rebuilt_from_a_save_owns_its_attributes()
    {
        // No archetype is passed on, so level, which the entity only showed from below, now
        // belongs to the rebuilt layer itself.
        var rebuilt = new ObjectAttributes((SerializableAttributes)entity.SerializeAttributes()!);

        Assert.That(rebuilt.HasAttribute(JYAttributes.Level) && Points(rebuilt) == 5);
    }

    private static int Points(ObjectAttributes layer) => layer.GetAttributeValue(JYAttributes.Points, 0);
}
