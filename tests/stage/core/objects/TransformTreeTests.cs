/*
 * Checks how a transform changes its parent and its place among siblings, and who hears of it in
 * which order. Diary and Ears write to the same Happened list, which TakeHappened reads as one
 * text and empties, so an expected string fixes both the calls and their order.
 */
using Stage;

namespace Tests.Objects;

public sealed class TransformTreeTests : StageTest
{
    [Test]
    public void Moving_below_an_inactive_object_deactivates_and_both_parents_hear_of_it()
    {
        var card = new SceneObject("card") { new Diary(Happened, "card"), new Ears(Happened) };
        var hand = new SceneObject("hand") { new Ears(Happened), card }.EnterScene();
        var pile = new SceneObject("pile", active: false) { new Ears(Happened) }.EnterScene();
        // Components of an object that enters inactive are created at its first activation, so the
        // pile is switched on and off once for its Ears to hear anything. TakeHappened then drops
        // what this caused.
        pile.IsActive = true;
        pile.IsActive = false;
        TakeHappened();

        card.transform.SetParent(pile.transform);
        Assert.That(TakeHappened(), Is.EqualTo("card deactivated, hand's children changed, pile's children changed, card's parent changed"));
        Assert.That(hand.transform.Children, Is.Empty);
    }

    [Test]
    public void The_place_among_siblings_can_be_set()
    {
        var hand = new SceneObject { new SceneObject("a"), new SceneObject("b"), new SceneObject("c") }.EnterScene();
        // Each step works on the order left by the one before: a b c becomes b c a, then c b a,
        // then c a b.
        hand.transform.Children[0].MoveLast();
        hand.transform.Children[1].MoveFirst();
        hand.transform.Children[2].Index = 1;
        Assert.That(hand.transform.Children.Select(child => child.Name), Is.EqualTo(new[] { "c", "a", "b" }));
    }

    [Test]
    public void An_object_can_not_move_below_itself()
    {
        var hand = new SceneObject("hand") { new SceneObject("card") }.EnterScene();
        Assert.That(() => hand.transform.SetParent(hand.transform.Children[0]),
            Throws.InvalidOperationException.With.Message.EqualTo("\"card\" lies below \"hand\" and can't become its parent."));
    }

    private sealed class Ears(List<string> happened) : Component, IOnChildrenChanged, IOnParentChanged
    {
        public void OnChildrenChanged() => happened.Add($"{Name}'s children changed");

        public void OnParentChanged() => happened.Add($"{Name}'s parent changed");
    }
}
