using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.match;

namespace Tests;

public sealed class EntityComponentTests
{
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

    private static EntityComponent Entity(string name, params EntityComponent[] children)
    {
        var entity = new DataComposition(new BasicName(name)).Add(new EntityComponent(new EntityID(Guid.NewGuid()), null, new MutableAttributes()));
        foreach (var child in children)
            entity.AddChild(child);
        return entity;
    }
}
