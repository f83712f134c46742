/*
 * Checks how a class is picked by its tags and built with the caller's arguments. The nested
 * classes below are the candidates, so adding one or changing its tags can alter which class the
 * cases expect.
 */
using zyv.core.data;

namespace Tests;

public sealed class FlavoredClassFactoryTests : StageTest
{
    /// <summary>
    /// Pick repeats one tag and so counts 1 against the 2 of PickOrDrop. Look reaches Heir through
    /// its abstract base, which cannot be built itself. The comparison heeds case, and no tags give
    /// null.
    /// </summary>
    [TestCase("Pick", typeof(PickOrDrop))]
    [TestCase("Drop,Other", typeof(PickOrDrop))]
    [TestCase("Look", typeof(Heir))]
    [TestCase("pick", null)]
    [TestCase("", null)]
    public void One_tag_in_common_is_enough_and_the_class_with_more_distinct_tags_wins(string tags, Type? expected) =>
        Assert.That(FlavoredClassFactory.Create<Answer>(tags.Split(',', StringSplitOptions.RemoveEmptyEntries), "4 of Keys")?.GetType(), Is.EqualTo(expected));

    [Test]
    public void A_class_of_another_family_is_never_chosen() => Assert.That(FlavoredClassFactory.Create<IDisposable>(["Pick"], "4 of Keys"), Is.Null);

    [Test]
    public void Arguments_that_no_constructor_takes_or_that_it_refuses_fail_the_caller()
    {
        Assert.That(() => FlavoredClassFactory.Create<Answer>(["Pick"], 4, 5), Throws.TypeOf<MissingMethodException>().With.Message.Contain("(Int32, Int32)"));
        // The constructor's own exception must arrive as it is, not wrapped by reflection.
        Assert.That(() => FlavoredClassFactory.Create<Answer>(["Pick"], ""), Throws.ArgumentException);
    }

    public abstract class Answer
    {
        protected Answer(IComparable card) => ArgumentException.ThrowIfNullOrEmpty(card.ToString());
    }

    [FlavoredClass("Pick", "Pick", "Pick")]
    public sealed class Pick(IComparable card) : Answer(card);

    [FlavoredClass("Pick", "Drop")]
    public sealed class PickOrDrop(IComparable card) : Answer(card);

    [FlavoredClass("Look")]
    public abstract class Looking(IComparable card) : Answer(card);

    public sealed class Heir(IComparable card) : Looking(card);
}
