/*
 * Holds cards with the mouse or a finger and checks how they move, where they land, and which
 * endings of a drag must play nothing. Each test starts at the lead that PlayingTest deals. Most
 * call StartAnimatedDrag, which leaves the card in the air, then let time run and end the drag in
 * their own way. An unchanged Game.Choice is the sign that nothing was played.
 */
using marro;
using ravirorade.match.input;
using ravirorade.settings;
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Tricks.Matches;
using Tricks.Table;
using zyv.core;
using zyv.core.match;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;
using Spot = Stage.Drawing.Spot;

namespace Tests.Playing;

public class CarriedCardTests : PlayingTest
{
    /// <summary>
    /// A place on the screen away from the drop targets, so a release here plays nothing.
    /// </summary>
    private static readonly Vector2 EmptyTable = new(1100, 200);

    [Test]
    public void A_dragged_card_lies_above_all_grows_and_leans_into_its_way_then_rests_and_paints_nothing()
    {
        var card = StartAnimatedDrag("M8", EmptyTable);
        Assert.That(card.Look.Picture.SortingOrder, Is.EqualTo(TableLayers.Dragged));
        Assert.That(Finder.FindOrThrow<WylManager>().IsWylEnabled, Is.False);

        // The card first catches up with the pointer, so the lean measured next comes from the 200
        // pixels to the left alone.
        Host.RunSeconds(0.5f);
        Host.MoveMouse(EmptyTable - new Vector2(200, 0));
        Assert.That(card.t.LocalRotation.Euler.Z, Is.InRange(2, 6));

        Host.RunSeconds(1);
        Assert.That((card.t.LocalScale.X, card.t.LocalRotation), Is.EqualTo((1.06f, Quaternion.Identity)));
        Assert.That(Vector2.Distance(OnScreen(card), Mouse.Position), Is.LessThan(0.5f));
        // Clears the wish left over from the movement, so the next call tells only of the three
        // frames in which the card rests.
        Host.TakeWishToDraw();
        Host.RunFrames(3);
        Assert.That(Host.TakeWishToDraw(), Is.False);
    }

    [TestCase("K7", "", "Ring")]
    [TestCase("M8", "B3", "Decree")]
    [TestCase("M8", "K5", "Deck")]
    [TestCase("M8", "K7", "Deck")]
    public void An_accepted_card_flies_on_from_where_it_was_dropped(string dragged, string before, string target)
    {
        Play(before);
        // 50 pixels from the middle of the target (30 and 40 aside), so a flight that began at the
        // middle instead of at the drop would be noticed.
        var drop = ((Spot)InputPlayer.Target).Find(Host) + new Vector2(-30, -40);
        var card = StartAnimatedDrag(dragged, drop);
        Host.RunSeconds(0.5f);
        Assert.That(InputPlayer.Target.transform.Parent!.Name, Is.EqualTo(target));

        Host.ReleaseMouse();
        Game.RunUntil(() =>
        {
            // Checked at each poll: within 1 pixel of the drop while the card waits, and within 60
            // in the first frame seen flying. A jump back to the hand in between would fail.
            Assert.That(Vector2.Distance(OnScreen(card), drop), Is.LessThan(card.IsFlying ? 60 : 1));
            Assert.That(card.Look.IsActiveAndEnabled);
            return card.IsFlying;
        });
        Pointing.RunToChoice();
        // A position request left by the drag would still lay claim to the card after it was
        // played.
        Assert.That(card.positions.Select(request => request.Requester), Has.None.InstanceOf<CarriedCard>());
    }

    [TestCase("dropped beside the target")]
    [TestCase("a key is pressed")]
    [TestCase("a finger takes over")]
    [TestCase("the finger is lost")]
    public void A_card_glides_back_and_plays_nothing_when(string ending)
    {
        // Noted before the drag, while the card still lies in the hand.
        var (choice, home) = (Game.Choice, Card("M8").transform.Position);
        var (card, ring) = (Card("M8").GetAbove<CardView>()!, ((Spot)Table.Ring).Find(Host));
        if (ending == "the finger is lost")
        {
            Host.SkipsAnimations = false;
            Host.PutFinger(Card("M8"));
            Host.MoveFinger(ring);
        }
        else
        {
            // Only the drop beside the target ends over the empty table. The other endings happen
            // over the ring, where an ordinary release would play the card, so it is the ending
            // itself that has to prevent this.
            StartAnimatedDrag("M8", ending == "dropped beside the target" ? EmptyTable : ring);
        }
        Host.RunSeconds(0.5f);

        if (ending == "a key is pressed")
            Host.Press(Key.Right);
        else if (ending == "the finger is lost")
            Host.Do(new DeviceEvent(DeviceAction.FingerLost) { Place = ring });
        else if (ending == "a finger takes over")
            Host.Do(new(DeviceAction.FingerPressed) { Place = EmptyTable }, new(DeviceAction.MouseReleased) { Place = ring });
        else
            Host.ReleaseMouse();
        // After two frames the drag is over but the card is still on its way, and 0.3 seconds
        // later it is home. Together the checks tell a glide from a jump.
        Host.RunFrames(2);
        Assert.That(DraggableCard.CurrentlyDraggedCard, Is.Null);
        Assert.That(Vector3.Distance(card.t.Position, home), Is.GreaterThan(1));

        Host.RunSeconds(0.3f);
        Assert.That(Vector3.Distance(card.t.Position, home), Is.LessThan(0.01f));
        Assert.That((Game.Choice, card.currentPosition!.MoveLayer), Is.EqualTo((choice, MoveLayers.Default)));
        Assert.That(Finder.FindOrThrow<WylManager>().IsWylEnabled);
    }

    [TestCase("Escape is pressed", false)]
    [TestCase("another window gets the keys", false)]
    [TestCase("the settings open", true)]
    public void A_held_card_goes_back_and_its_release_plays_nothing_once(string what, bool opensSettings)
    {
        var (choice, home) = (Game.Choice, Card("M8").transform.Position);
        var card = StartAnimatedDrag("M8", ((Spot)Table.Ring).Find(Host));

        if (what == "Escape is pressed")
            Host.Press(Key.Escape);
        else if (what == "another window gets the keys")
            Host.Focus(false);
        else
            Finder.FindOrThrow<SettingsButtonBehaviour>().Event_Show();
        Host.RunSeconds(0.5f);
        Assert.That(Vector3.Distance(card.t.Position, home), Is.LessThan(0.01f));

        // The button was down all along and the pointer is still over the ring, so this late
        // release must not count as a drop.
        Host.ReleaseMouse();
        Host.RunSeconds(0.5f);
        Assert.That((Game.Choice, Game.Prompts.Any()), Is.EqualTo((choice, opensSettings)));
    }

    [Test]
    public void A_save_leaves_a_held_card_in_the_air()
    {
        StartAnimatedDrag("M8", EmptyTable);
        Finder.FindOrThrow<VeskMatch>().SaveGame();
        // The spinner shows that saving has begun. Unlike the opening of the settings, this prompt
        // must not end the drag.
        Game.RunUntil(() => Scenes.FindAll<GenericPrompter>().Any(prompter => prompter.CurrentPrompt is Spinner));
        Host.RunSeconds(1);

        Assert.That(DraggableCard.CurrentlyDraggedCard, Is.Not.Null);
    }

    [Test]
    public void A_card_that_is_still_held_when_the_next_offer_opens_does_not_decline_that()
    {
        Host.Drag(Card("B3"), EmptyTable, release: false);
        // Plays B3 past the pointer, which still holds it, and so opens the exchange.
        Game.Answer(Id("B3"));
        Game.RunToChoice();
        var exchange = Game.Choice;

        Host.RunFrames(3);
        Host.MoveMouse(Table.Decree);
        Host.ReleaseMouse();
        Host.RunFrames(3);
        // The release over the decree, the target of the new offer, may neither exchange nor
        // decline: the same choice is open and can still be declined.
        Assert.That((Game.Choice, exchange!.MayAdvance), Is.EqualTo((exchange, true)));
    }

    [Test]
    public void Leaving_in_the_midst_of_a_drag_leaves_no_card_behind()
    {
        Host.Drag(Card("M8"), Table.Ring, release: false);
        Game.Leave();
        Host.ReleaseMouse();
        // The dragged card is held statically, so it could outlast the table and disturb the next
        // one.
        Assert.That(DraggableCard.CurrentlyDraggedCard, Is.Null);
    }

    /// <summary>
    /// Projected to the screen, to be comparable with pointer positions.
    /// </summary>
    private static Vector2 OnScreen(CardView card) => Camera.Main!.WorldToScreenPoint(card.t.Position).XY;

    private CardView StartAnimatedDrag(string card, Vector2 to)
    {
        // Set before the drag begins, so that its movement takes time and can be observed.
        Host.SkipsAnimations = false;
        Host.Drag(Card(card), to, release: false);
        return Card(card).GetAbove<CardView>()!;
    }
}
