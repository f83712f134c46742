/*
 * Pins which members of a class are written and read, and in what order. Base and Derived combine
 * properties, fields, private members and a hidden name; Made and Place add a class without an
 * empty constructor and a struct. The write test fixes the order, and the read test shows that the
 * order of the text doesn't matter.
 */
using Vesk.json;

namespace Tests.json.plans;

public class MembersTests
{
    public class Base
    {
        [JsonName("second")] public int Second = 2;
        [JsonName("first")] public int First { get; set; } = 1;
        [JsonName("shared")] public string Hidden { get; set; } = "base";
        /// <summary>
        /// Private to Base, so it takes no part when a Derived is written or read; Unseen makes
        /// that visible.
        /// </summary>
        [JsonName("private")] private int unseen = 9;

        public int Unseen => unseen;
    }

    public class Derived : Base
    {
        [JsonName("z")] public string? Z { get; private set; } = "z";
        [JsonName("a")] public string? A { get; } = "a";
        /// <summary>
        /// Computed and without storage: it is written, but a value in the text is ignored.
        /// </summary>
        [JsonName("length")] public int Length => Z?.Length ?? 0;
        [JsonName("kept")] private readonly int kept = 3;
        /// <summary>
        /// Hides the property of the same JSON name, so only this one is written and filled while
        /// the one in Base keeps "base".
        /// </summary>
        [JsonName("shared")] public new string Hidden = "derived";

        public int Kept => kept;
    }

    public class Made(string text)
    {
        [JsonName("text")] public string Text { get; } = text.Trim();
    }

    public struct Place
    {
        [JsonName("X")] public int X;
        [JsonName("Y")] public int? Y;
    }

    /// <summary>
    /// Properties come before fields, and within both the derived class before its base: z, a,
    /// length, first, then kept, shared, second.
    /// </summary>
    [Test]
    public void Members_come_in_the_order_of_the_source_and_the_derived_class_goes_first() =>
        Assert.That(
            JSON.ToJSON(new Derived()),
            Is.EqualTo("""{"z":"z","a":"a","length":1,"first":1,"kept":3,"shared":"derived","second":2}"""));

    [Test]
    public void Members_are_filled_in_any_order_setter_or_not()
    {
        // Read-only members such as A and kept are filled as well, and unknown ones are skipped.
        // 'second' is missing and keeps its initial 2. Length gives 0 rather than 77 because Z is
        // null by then.
        var read = JSON.Deserialize<Derived>(
            """{"shared":"new","kept":30,"unknown":[{"name":"nobody"}],"length":77,"private":90,"a":"AA","z":null,"first":10}""")!;

        Assert.That((read.A, read.Z, read.Kept, read.Hidden, read.First, read.Second), Is.EqualTo(("AA", (string?)null, 30, "new", 10, 2)));
        Assert.That((read.Length, read.Unseen, ((Base)read).Hidden), Is.EqualTo((0, 9, "base")));
    }

    /// <summary>
    /// The spaces around the text survive, which shows that the constructor with its Trim isn't
    /// run.
    /// </summary>
    [Test]
    public void A_class_needs_no_constructor_without_arguments() =>
        Assert.That(JSON.Deserialize<Made>("""{"text":" kept "}""")!.Text, Is.EqualTo(" kept "));

    [Test]
    public void A_struct_travels_as_well()
    {
        // A null Y is left out, but a Y of 0 is a value and stays.
        var text = """[{"X":-1},{"X":0,"Y":0}]""";

        Assert.That(JSON.ToJSON(JSON.Deserialize<Place?[]>(text)), Is.EqualTo(text));
    }
}
