/*
 * Checks that StackModifiers are equal by their source, and how a reward describes itself as text.
 */
using products.rewards;
using Vesk.attributes;
using Vesk.stackmodifiers;
using Vesk.utils.ids;

namespace Tests.attributes.engine;

public class EngineRecordsTests
{
    [Test]
    public void Modifiers_of_one_source_are_the_same_modifier()
    {
        var source = new EntityID();
        var points = new StackModifierItem { Attribute = JYAttributes.Points.Key, Amount = 2 };
        var modifier = new StackModifier { Source = source, Modifiers = [points, new() { Attribute = JYAttributes.Points.Key }] };

        // Remove searches by equality. The modifier given has only an equal source, rebuilt from
        // its text, and no items, yet it is found.
        Assert.That(new List<StackModifier> { modifier }.Remove(new() { Source = new(source.ToString()) }));
        // Both items are for points; the first one is returned.
        Assert.That(modifier.GetModifierForAttribute(JYAttributes.Points), Is.SameAs(points));
        Assert.That(modifier.GetModifierForAttribute(JYAttributes.Level), Is.Null);
    }

    [Test]
    public void A_reward_names_its_class() =>
        Assert.That(new NoReward { RewardAmount = -3, Flavor = "gold" }.ToString(), Is.EqualTo("[RewardDefinition] Type NoReward, RewardType , Amount -3, Flavor gold"));
}
