/*
 * Checks a preview in which copies of chosen cards fly to a pile while the real cards stay where
 * they are. Preview builds the context: which children of the hand to copy, where they go, and
 * that the cards of the target pile are hidden meanwhile. The tests follow the copies to the
 * normal end, to an end without delay and to an early Dispose, after which nothing may be left
 * over.
 */
using marro;
using Stage;

namespace Tests;

public class PathPreviewMoveCommandTests : FlightTest
{
    /// <summary>
    /// A copy shares its data with a real view, but the view manager knows the real one for that
    /// data; that is how the two are told apart.
    /// </summary>
    private List<UnitView> Copies => [.. Scenes.FindAll<UnitView>().Where(view => Views.ViewFor(view.data!) != view)];

    [SetUp]
    public void LayTable() => Lay("Hand: a b c, Trick: x y");

    [Test]
    public void Copies_fly_and_lie_in_place_of_the_piles_cards_until_the_delay_is_over()
    {
        // The hand has three cards, so index 7 is logged and skipped, and the other two still fly.
        var preview = Start(new PathPreviewMoveCommand(Preview(2, 7, 0)));
        Assert.That(Errors.Single(), Does.Contain("[PathPreviewMoveCommand] Could not create view! Data for index 7 is out of range!"));

        RunSmoothly(FramesOfAFlight + 5);
        // The copies lie in the order of the indices, 2 before 0, and not in that of the hand.
        // With two in the row, a is half a card distance right of the middle.
        Assert.That(Copies.OrderBy(copy => copy.t.Position.X).Select(copy => copy.data!.EntityName), Is.EqualTo(["c", "a"]));
        Assert.That(Copies.Single(copy => copy.data == Mirror["a"]).t.Position, Close.To(CardDistance / 2, RowDistance, 0));
        Assert.That((Card("x").gameObject.IsActive, preview.Completed), Is.EqualTo((false, false)));

        Host.RunSeconds(0.5f);
        Assert.That((Card("x").gameObject.IsActive, preview.Completed, Pile("Hand").register), Is.EqualTo((true, true, true)));
        AssertAtRest(expectedErrors: 1);
    }

    [Test]
    public void Without_a_delay_a_copy_that_is_still_flying_goes_when_it_lands()
    {
        var context = Preview(0);
        context.postDelay = 0;
        var preview = Start(new PathPreviewMoveCommand(context));

        Host.RunUntil(() => preview.Completed);
        // The command completes while its copy is still in the air; the copy must then go by
        // itself.
        Assert.That(Copies, Has.Count.EqualTo(1));

        Host.RunSeconds(1);
        AssertAtRest();
    }

    [Test]
    public void A_preview_that_is_stopped_leaves_nothing_behind()
    {
        // With 1.2 s between cards the third would leave at about 2.4 s, so Dispose at 1.5 s comes
        // before all three are on their way.
        Flights.Stagger = 1.2f;
        var preview = Start(new PathPreviewMoveCommand(Preview(0, 1, 2)));
        Host.RunSeconds(1.5f);

        preview.Dispose();
        Host.RunSeconds(1);

        AssertAtRest();
    }

    /// <summary>
    /// Index 0 now counts in the named pile, so x is shown instead of a. A pile that does not exist
    /// gives no copies, and the preview is over at once.
    /// </summary>
    [TestCase("Trick", "x")]
    [TestCase("Nowhere", "")]
    public void The_copies_may_show_the_cards_of_another_pile(string source, string shown)
    {
        var context = Preview(0);
        context.dataSourcePath = source;

        var preview = Start(new PathPreviewMoveCommand(context));

        Assert.That(string.Concat(Copies.Select(copy => copy.data!.EntityName)), Is.EqualTo(shown));
        Assert.That(preview.Completed, Is.EqualTo(shown == ""));
    }

    private PathPreviewContext Preview(params int[] children) =>
        new() { startView = Pile("Hand"), destinationPath = "Trick", childIndices = children, hidePile = true };
}
