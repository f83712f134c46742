/*
 * Plays with a DraggableCard through simulated clicks and drags, and reads from Outcome what was
 * answered. LayCards puts card a in the hand at the left and card e on the table at the right,
 * with the event system, camera and ray caster that pointer input passes through. Each test then
 * offers a choice and moves the pointer.
 */
using marro;
using Networking.selection.messages;
using ravirorade.match.input;
using Stage;
using Stage.Drawing;
using Stage.Events;
using zyv.core;

namespace Tests.Responding;

/// <summary>The card as it comes, without targets. How ours behaves is tested at the game's table.</summary>
public class DraggableCardTests : ResponderTest
{
    private UnitView inHand = null!;
    private UnitView onTable = null!;

    [SetUp]
    public void LayCards()
    {
        Services.Add(new DragTargetManager());
        new SceneObject("Events") { new EventSystem(), new PlainInputModule() }.EnterScene();
        new SceneObject("Camera", Camera.MainTag) { new Transform { LocalPosition = new Vector3(0, 0, -10) }, new Camera(), new ColliderRayCaster() }
            .EnterScene();
        (inHand, onTable) = (Lay('a', x: -3), Lay('e', x: 3));
        Host.RunFrames(2);
    }

    [Test]
    public void A_click_chooses_a_card_unless_that_lies_in_the_hand()
    {
        // Both cards are on offer, so the choice stays open after the first click because of where
        // card a lies, not because it can't be chosen.
        Offer(Asking(Step("ae")));
        Host.Click(inHand);
        Assert.That(Outcome, Is.EqualTo("open"));
        Host.Click(onTable);
        Assert.That(Outcome, Does.Contain("[e]"));
    }

    /// <summary>
    /// The two heights, as shares of the screen's height, enclose the limit: a drop at 0.29 leaves
    /// the card visible and unplayed, one at 0.31 plays and hides it.
    /// </summary>
    [TestCase(0.29f, false)]
    [TestCase(0.31f, true)]
    public void A_drop_above_the_gutter_plays_the_card_which_is_then_hidden_until_it_is_moved(float height, bool isPlayed)
    {
        Offer(Asking(Step("ae")));
        Host.Drag(inHand, Host.ScreenSize * new Vector2(0.5f, height));
        Assert.That((Outcome.Contains("[a]"), inHand.gameObject.IsActiveInHierarchy), Is.EqualTo((isPlayed, !isPlayed)));
        // Played or not, the card is back at its place's x of -3, not where it was dropped.
        Assert.That(inHand.t.Position.X, Is.EqualTo(-3));

        inHand.AddPosition(new UnitPosition().Init(this, LocalTransform.IdentityTransform, inHand.t.Parent, MoveLayers.Moving));
        Assert.That(inHand.gameObject.IsActiveInHierarchy);
    }

    [Test]
    public void A_card_that_brings_a_choice_is_chosen_as_it_is_lifted_and_the_drop_picks_its_target_or_takes_it_back()
    {
        Offer(new SelectionWithTargetsRequired { TargetMap = { [Id('a')] = [Step("e")], [Id('b')] = [] } });
        Host.Drag(inHand, Host.ScreenSize / 2);
        // The drop in the middle of the screen hit no target, so the choice of a is undone and
        // both a and b can be picked again.
        Assert.That((Outcome, Letters(Picking.AvailableSelections)), Is.EqualTo(("open", "ab")));

        Host.Drag(inHand, onTable);
        Assert.That(Outcome, Does.Contain("entityID:a").And.Contain("[e]"));
    }

    private UnitView Lay(char letter, float x)
    {
        var (view, box) = (new UnitView(), new BoxCollider { Size = new Vector3(2, 3, 0) });
        new SceneObject("Place")
        {
            // The boxes are 2 wide and centred on x = -3 and x = 3, so they cover -4 to -2 and 2
            // to 4 and a pointer can't hit both.
            new Transform { LocalPosition = new Vector3(x, 0, 0) },
            new SceneObject("Card") { view, box, new PlaymatPhysicsInput(), new DraggableCard { collider = box } },
        }.EnterScene();
        view.Init(Mirror[Id(letter)], null);
        return view;
    }
}
