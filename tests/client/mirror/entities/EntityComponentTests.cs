/*
 * Tests EntityComponent without a mirror around it: where AddChild puts a child that is already
 * there, and what a move does to the lists and versions of those involved. Entity builds the trees
 * from the leaves up.
 */
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.match;

namespace Tests;

public sealed class EntityComponentTests
{
    /// <summary>
    /// The position counts before a is taken out. At 2 stands c, so a lands before c, giving "b a
    /// c"; null or a position past the end, such as 9, puts it last.
    /// </summary>
    [TestCase(null, "b c a")]
    [TestCase(0, "a b c")]
    [TestCase(2, "b a c")]
    [TestCase(9, "b c a")]
    public void A_child_that_is_added_again_comes_before_the_one_that_had_the_position(int? position, string expected)
    {
        var pile = Entity("pile", Entity("a"), Entity("b"), Entity("c"));

        pile.AddChild(pile.Children[0], position);

        Assert.That(string.Join(' ', pile.Children.Select(child => child.GetOne<NameLookup>().Name)), Is.EqualTo(expected));
    }

    [Test]
    public void A_move_changes_the_card_and_both_piles_and_may_not_close_a_circle()
    {
        var card = Entity("card");
        var (hand, trick) = (Entity("hand", card), Entity("trick"));
        var table = Entity("table", hand, trick);
        var before = new[] { card, hand, trick }.ToDictionary(entity => entity, entity => entity.Version);

        trick.AddChild(card);

        Assert.That(before.All(pair => pair.Key.Version != pair.Value));
        Assert.That((hand.Children.Count, trick.Children.Single()), Is.EqualTo((0, card)));
        // By now card lies in trick and trick in table, so table below card would close a circle.
        Assert.That(() => card.AddChild(table), Throws.Exception.Message.EqualTo($"Entity can't be the ancestor of its own parent. {table.EntityID}:table"));
    }

    private static EntityComponent Entity(string name, params EntityComponent[] children)
    {
        var entity = new DataComposition(new BasicName(name)).Add(new EntityComponent(new EntityID(), null, new MutableAttributes()));
        foreach (var child in children)
            entity.AddChild(child);
        return entity;
    }
}
