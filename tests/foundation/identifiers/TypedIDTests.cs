/*
 * Checks identifiers that wrap a GUID: how they are parsed, compared, hashed, sorted, generated
 * and converted. EntityID and GameID stand for the different kinds, and TypedID is the common type
 * through which they are compared. Most expectations derive from one constant text whose bytes all
 * differ, so a mixed-up field would show.
 */
using Vesk.utils.ids;

namespace Tests.identifiers;

public class TypedIDTests
{
    private const string Text = "0a1b2c3d-4e5f-6071-8293-a4b5c6d7e8f9";

    /// <summary>
    /// Braces, parentheses, missing dashes, outer spaces and the hexadecimal form all end as the
    /// same lower-case dashed text.
    /// </summary>
    [TestCase("{0A1B2C3D-4E5F-6071-8293-A4B5C6D7E8F9}")]
    [TestCase("(0a1b2c3d-4e5f-6071-8293-a4b5c6d7e8f9)")]
    [TestCase("0a1b2c3d4e5f60718293a4b5c6d7e8f9")]
    [TestCase("  0a1b2c3d-4e5f-6071-8293-a4b5c6d7e8f9 ")]
    [TestCase("{0x0a1b2c3d,0x4e5f,0x6071,{0x82,0x93,0xa4,0xb5,0xc6,0xd7,0xe8,0xf9}}")]
    public void Every_form_of_a_guid_reads_as_the_same_identifier(string form)
    {
        var id = new EntityID(form);

        Assert.That(id.ToString(), Is.EqualTo(Text));
        Assert.That(id, Is.EqualTo(new EntityID(Text)));
    }

    [TestCase(null, typeof(ArgumentNullException))]
    [TestCase("", typeof(FormatException))]
    [TestCase("12ab", typeof(FormatException))]
    public void What_is_no_guid_makes_no_identifier(string? text, Type error) =>
        Assert.That(() => GameID.CreateID(text!), Throws.TypeOf(error));

    [Test]
    public void The_guid_alone_decides_equality_whatever_the_kind()
    {
        // Both are declared as TypedID so that == is resolved on the common type and compares
        // different kinds.
        TypedID entity = new EntityID(Text), game = new GameID(Text);
        TypedID? none = null;

        Assert.That(entity == game && entity.Equals((object)game) && entity.GetHashCode() == game.GetHashCode());
        Assert.That(none == null && entity != none && none != entity && !entity.Equals(none));
        Assert.That(EntityID.Empty.Equals(GameID.Empty));
        // The constructor without arguments makes a fresh identifier; the empty one comes from
        // Empty.
        Assert.That(new EntityID(), Is.Not.EqualTo(new EntityID()));
    }

    [Test]
    public void Fresh_identifiers_are_random_GUIDs_that_never_repeat_on_any_thread()
    {
        var texts = ParallelEnumerable.Range(0, 5000).Select(_ => new EntityID().ToString()).ToList();

        Assert.That(texts.Distinct().Count(), Is.EqualTo(texts.Count));
        // The 4 marks a random GUID, and the digit 8, 9, a or b after the next dash marks its
        // standard variant.
        Assert.That(texts, Has.All.Match("^.{8}-.{4}-4.{3}-[89ab]"));
    }

    /// <summary>
    /// The first field is XORed with the two short fields joined (4e5f and 6071), then with the
    /// byte a4 in the top position joined to the last byte f9. The other bytes don't count, so
    /// identifiers differing only there collide. unchecked is needed because 0xa4000000 doesn't fit
    /// a positive int.
    /// </summary>
    [Test]
    public void Hashes_are_built_from_the_fixed_fields() =>
        Assert.That(new EntityID(Text).GetHashCode(), Is.EqualTo(0x0a1b2c3d ^ 0x4e5f6071 ^ unchecked((int)0xa4000000 | 0xf9)));

    [Test]
    public void Identifiers_sort_like_their_texts()
    {
        // The values sit on both sides of the sign bit. A signed comparison would put 80000000
        // before 7fffffff, and 8000 before 7fff in the second field.
        string[] texts = ["7fffffff-0000-0000-0000-000000000000", "80000000-0000-0000-0000-000000000000",
            "80000000-7fff-0000-0000-000000000000", "80000000-8000-0000-0000-000000000000"];
        var ids = texts.Reverse().Select(text => new EntityID(text)).ToList();

        ids.Sort();

        Assert.That(ids.Select(id => id.ToString()), Is.EqualTo(texts));
    }

    [Test]
    public void Conversions_take_null()
    {
        Assert.That((Guid)(TypedID?)null, Is.EqualTo(Guid.Empty));
        Assert.That((string?)(TypedID?)null, Is.Null);
    }
}
