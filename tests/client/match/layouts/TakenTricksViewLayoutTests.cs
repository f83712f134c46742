/*
 * Checks that TakenTricksViewLayout puts taken cards into its slots two by two and hides them
 * there. LayTricks builds a pile with three slots, and Slots reads the name of each card's parent,
 * in pile order.
 */
using marro;
using Stage;
using tricks.match;

namespace Tests.match.layouts;

public sealed class TakenTricksViewLayoutTests : FlightTest
{
    private string Slots => string.Join(' ', Pile("Tricks").views.Select(card => card.t.Parent!.Name));

    [Test]
    public void The_two_cards_of_a_trick_vanish_in_one_slot_whether_they_fly_there_or_were_there_first()
    {
        LayTricks("Tricks: a b c, Play: d e");
        Assert.That(Slots, Is.EqualTo("first first second"));

        RunSmoothly(2 * FramesOfAFlight, () => Start(Group("Play", "Tricks", "d3 e4")));

        // Slots go by index in pairs: c at index 2 was alone in the second, so d at index 3 joins
        // it and e at index 4 opens the third.
        Assert.That(Slots, Is.EqualTo("first first second second third"));
        Assert.That(Pile("Tricks").views.Where(card => card.gameObject.IsActive), Is.Empty);
        AssertAtRest();
    }

    [Test]
    public void A_trick_without_a_slot_is_an_error_and_lies_on_the_pile_itself()
    {
        LayTricks("Tricks: a b c d e f g");

        // Three slots hold six cards. The seventh, g, finds none, so its parent is the pile Tricks
        // itself and one error is logged.
        Assert.That(Slots, Does.EndWith("third Tricks"));
        Assert.That(Errors.Single(), Does.Contain("more views than Tricks Slots"));
    }

    private void LayTricks(string table)
    {
        Transform[] slots = [Slot("first", 0), Slot("second", 50), Slot("third", 100)];
        Lay(table, name => name == "Tricks" ? new SceneObject { new TakenTricksViewLayout { slots = slots } }.EnterScene().Add<LayoutPileView>() : null);

        static Transform Slot(string name, float x) => new SceneObject(name) { new Transform { LocalPosition = new Vector3(x, 0, 0) } }.EnterScene().transform;
    }
}
