/*
 * Checks a single MutableAttribute: its value, original and modifier, and the version that counts
 * their changes. The version starts at 1 and moves by one for each of the three that really
 * changes, so the tests use it to see what an operation touched. The read-only view and the text
 * of a value are checked as well.
 */
using Vesk.attributes;
using Vesk.utils.ids;

namespace Tests.attributes.values;

public class MutableAttributeTests
{
    /// <summary>
    /// With value null and original 5, both become 5; with 5 and 2, each stays as given. The
    /// modifier of 9 is never used to fill a gap.
    /// </summary>
    [TestCase(null, 5, 5, 5)]
    [TestCase(5, null, 5, 5)]
    [TestCase(5, 2, 5, 2)]
    [TestCase(null, null, null, null)]
    public void A_missing_value_or_original_takes_the_others_place(int? value, int? original, int? valueAfter, int? originalAfter)
    {
        var attribute = new MutableAttribute<int?>(1, value, original, 9);

        Assert.That((attribute.Value, attribute.OriginalValue, attribute.ModValue), Is.EqualTo((valueAfter, originalAfter, 9)));
        Assert.That(attribute.Version, Is.EqualTo(1));
    }

    [Test]
    public void Only_a_real_change_moves_the_version()
    {
        var list = new List<int> { 1 };
        var attribute = new MutableAttribute<List<int>>(1, list, null, null);

        list.Add(2);
        // The list has grown, but it is still the same object, so this assignment isn't a change
        // and the version stays at 1.
        attribute.Value = list;
        Assert.That(attribute.Version, Is.EqualTo(1));

        // Equal content in a new list does count as a change, because lists are compared by
        // identity.
        attribute.Value = [1, 2];
        Assert.That(attribute.Version, Is.EqualTo(2));

        // Value and original both become null, which moves the version from 2 to 4. The modifier
        // was null already and adds nothing.
        attribute.Clear();
        Assert.That((attribute.Version, attribute.Value, attribute.OriginalValue), Is.EqualTo((4, (List<int>?)null, (List<int>?)null)));
    }

    [Test]
    public void Setting_from_another_attribute_copies_all_three_values()
    {
        var attribute = new MutableAttribute<int?>(1, 5, 2, 1);

        attribute.Set((IAttribute)new MutableAttribute<int?>(1, 7, null, null));

        Assert.That((attribute.Value, attribute.OriginalValue, attribute.ModValue), Is.EqualTo((7, 7, (int?)null)));
        // Value 5 to 7, original 2 to 7 and modifier 1 to null are three changes, so 1 becomes 4.
        Assert.That(attribute.Version, Is.EqualTo(4));
    }

    [Test]
    public void Attributes_of_another_key_or_kind_are_refused_and_change_nothing()
    {
        var attribute = new MutableAttribute<int?>(1, 5, 2, 1);

        Assert.That(() => attribute.Set(new MutableAttribute<int?>(2, 7, null, null)), Throws.ArgumentException.With.Message.EqualTo("Attribute Names do not match."));
        Assert.That(() => attribute.Set(new MutableAttribute<string>(1, "7", null, null)), Throws.ArgumentException.With.Message.StartsWith("Attribute ValueType for  "));
        Assert.That(() => attribute.Set((IAttribute)null!), Throws.ArgumentNullException);
        // The checks come before the first assignment: after three refusals the value and the
        // version are as they were.
        Assert.That((attribute.Value, attribute.Version), Is.EqualTo((5, 1)));
    }

    [Test]
    public void The_view_is_made_once_and_follows_the_attribute()
    {
        var attribute = new MutableAttribute<int?>(1, null, null, null);
        var view = attribute.AsReadOnly;
        Assert.That(((IAttribute)view).Value, Is.Null);

        // Zero is a real value, not a missing one. The view was taken before this line and must
        // show it, so it reads from the attribute and holds no copy.
        attribute.Value = 0;

        Assert.That(((IAttribute)view).Value, Is.EqualTo(0));
        Assert.That(view.Version, Is.EqualTo(attribute.Version));
        Assert.That(((IAttribute)attribute).AsReadOnly, Is.SameAs(view));
    }

    /// <summary>
    /// The texts are read while this array is built, so the test itself only compares strings. A
    /// null value and a missing attribute both give an empty text.
    /// </summary>
    private static readonly TestCaseData[] texts =
    [
        new(new MutableAttribute<bool?>(1, true, null, null).ValueAsString, "True"),
        new(new MutableAttribute<int?>(1, -3, null, null).ValueAsString, "-3"),
        new(new MutableAttribute<DayOfWeek?>(1, DayOfWeek.Friday, null, null).ValueAsString, "Friday"),
        new(new MutableAttribute<EntityID>(1, EntityID.Empty, null, null).ValueAsString, "00000000-0000-0000-0000-000000000000"),
        new(new MutableAttribute<int?>(1, null, null, null).ValueAsString, ""),
        new(new MissingAttribute(1).AsReadOnly.ValueAsString, ""),
    ];

    [TestCaseSource(nameof(texts))]
    public void Values_have_a_text(string actual, string expected) => Assert.That(actual, Is.EqualTo(expected));
}
