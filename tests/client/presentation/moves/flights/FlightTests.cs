/*
 * Disturbs flights in mid-air and checks that cards, commands and views recover. A test starts a
 * move, runs a few frames, interferes (with a second move, a drag, a despawn, a scene change or
 * the like) and lets the remaining time pass. Move chooses between the two kinds of command, so
 * that both go through the same steps. Rig and RigProvider stand in for a real path where a test
 * has to decide by itself when the flight completes.
 */
using marro;
using marro.drisk;
using Stage;
using Stage.UI;
using zyv.core;

namespace Tests;

/// <summary>What may happen to a card while it flies, whichever command has sent it.</summary>
public class FlightTests : FlightTest
{
    [Test]
    public void A_card_that_is_sent_on_turns_round_where_it_is([Values] bool byMoveCommand)
    {
        Lay("Hand: a, Trick:, Taken:");
        Pile("Taken").t.LocalPosition = new Vector3(500, 0, 0);
        var first = Start(Move(byMoveCommand, "Hand", "Trick", "a0"));
        Host.RunFrames(10);

        RunSmoothly(2, () => Start(Move(byMoveCommand, "Trick", "Taken", "a0")));
        // The second move ends the first command and leaves a single path copy, so two flights
        // never pull at the same card.
        Assert.That((first.Completed, PathCopies.Count), Is.EqualTo((true, 1)));
        Assert.That(Card("a").t.Position.X, Is.GreaterThan(20));

        RunSmoothly(FramesOfAFlight);
        AssertAtRest();
    }

    [Test]
    public void A_card_that_leaves_while_it_makes_room_does_not_come_back()
    {
        // Making room takes two seconds here, so b is still shifting within Hand when the second
        // group takes it away five frames later.
        SecondaryMoves.Path = Straight(unblockAt: 0, seconds: 2);
        Lay("Hand: a b, Trick:");

        RunSmoothly(5, () => Start(Group("Hand", "Trick", "a0")));
        RunSmoothly(3 * FramesOfAFlight, () => Start(Group("Hand", "Trick", "b1")));

        AssertAtRest();
    }

    [TestCase(0.3f)]
    [TestCase(1.5f)]
    public void Cards_in_the_air_make_room_for_those_that_follow(float secondsToMakeRoom)
    {
        SecondaryMoves.Path = Straight(unblockAt: 0, secondsToMakeRoom);
        // Only Deck becomes a HiddenPile; the null leaves the other pile to Lay.
        Lay("Deck: a b c d e, Hand:", name => name == "Deck" ? new HiddenPile() : null);

        // A new card sets out every seven frames for the next slot, so the row grows while earlier
        // cards are in the air and their slots move under them.
        foreach (var move in "a0 b1 c2 d3 e4".Split(' '))
            RunSmoothly(7, () => Start(Group("Deck", "Hand", move)));
        RunSmoothly(2 * FramesOfAFlight);

        AssertAtRest();
    }

    [Test]
    public void A_flight_follows_a_table_that_moves_turns_and_grows_under_it()
    {
        Lay("Hand: a, Trick: x");
        Start(Group("Hand", "Trick", "a1"));
        Host.RunFrames(10);

        // Shifts, enlarges and turns the destination in one go while the card is on its way, so a
        // target worked out at the start would be wrong in all three respects.
        new LocalTransform(new Vector3(-300, 350, 0), Vector3.One * 1.5f, Quaternion.FromEuler(0, 0, 40)).ApplyToTransform(Pile("Trick").t);
        Host.RunFrames();
        // 10 + 1 + (FramesOfAFlight - 13) frames leave two to go: the path copy must still exist,
        // yet scale and rotation must almost match the changed pile.
        RunSmoothly(FramesOfAFlight - 13);
        Assert.That(PathCopies, Is.Not.Empty);
        Assert.That(Card("a").t.WorldScale.X, Is.EqualTo(1.5f).Within(0.03f));
        Assert.That(Card("a").t.Rotation.Euler.Z, Is.EqualTo(40).Within(1));

        RunSmoothly(3);
        AssertAtRest();
    }

    [Test]
    public void A_flight_ends_in_its_slot_although_the_window_has_changed_its_size()
    {
        Lay("Hand: a, Trick:");
        new SceneObject("Camera", Camera.MainTag) { new Transform { LocalPosition = new Vector3(0, 0, -700) }, new Camera { Far = 2000 } }.EnterScene();
        // The plane distance of 700 matches the camera's z of -700, and the fitted reference size
        // makes the canvas scale with the window.
        var canvas = new Canvas { ReferenceSize = new Vector2(1280, 800), Scaling = CanvasScaling.Fit, Mode = CanvasMode.Camera, PlaneDistance = 700 };
        var table = new SceneObject("Table") { canvas }.EnterScene().transform;
        // The piles keep their local pose and so take on the canvas's scale, which is how a change
        // of the window reaches them.
        Pile("Hand").t.SetParent(table, keepWorldPose: false);
        Pile("Trick").t.SetParent(table, keepWorldPose: false);
        Host.RunFrames();
        var slotBefore = Pile("Trick").t.Position;
        Start(Group("Hand", "Trick", "a0"));
        Host.RunFrames(10);

        // Half the reference width rescales the canvas in mid-flight. The assertion on slotBefore
        // proves that the slot has really moved in the world.
        Host.Screen.Width = 640;
        Host.RunFrames(FramesOfAFlight - 12);

        Assert.That(Vector3.Distance(slotBefore, Pile("Trick").t.Position), Is.GreaterThan(50));
        Assert.That(PathCopies, Is.Not.Empty);
        // Position and scale are compared in local terms, since the slot's world position is no
        // longer the one at which the flight was aimed.
        Assert.That(Card("a").t.LocalPosition.Length, Is.LessThan(10));
        Assert.That(Card("a").t.LocalScale.X, Is.EqualTo(1).Within(0.05f));
        RunSmoothly(3);
        AssertAtRest();
    }

    [Test]
    public void A_card_that_is_held_elsewhere_flies_unseen_and_is_let_go_into_its_flight()
    {
        Lay("Hand: a, Trick:");
        var finger = new SceneObject { new Transform { LocalPosition = new Vector3(300, 0, 0) } }.EnterScene().transform;
        // A request in the ClickAndDrag layer wins over the flight's, so the card stays at the
        // finger while the flight runs on unseen.
        var drag = new UnitPosition().Init(this, LocalTransform.IdentityTransform, finger, MoveLayers.ClickAndDrag);
        Card("a").AddPosition(drag);
        Host.RunFrames();

        RunSmoothly(1, () => Start(Group("Hand", "Trick", "a0")));
        Assert.That(Card("a").t.Position, Close.To(300, 0, 0));

        // Removing the drag's request hands the card to the flight wherever that has got to, and
        // the change has to be smooth.
        RunSmoothly(FramesOfAFlight, () => Card("a").RemovePosition(drag));
        AssertAtRest();
    }

    [Test]
    public void A_flight_whose_card_is_despawned_ends_there([Values] bool byMoveCommand, [Values("a", "b")] string card)
    {
        // The stagger makes the two card cases differ: a has been sent when its view is despawned,
        // while b still waits for its turn.
        Flights.Stagger = 0.2f;
        Lay("Hand: a b, Trick:");
        var move = Start(Move(byMoveCommand, "Hand", "Trick", "a0 b1"));
        Host.RunFrames(2);

        // The pool hands the same view out again at once.
        var view = Card(card);
        view.poolable.Despawn();
        Mirror.Remove(Mirror[card].EntityID);
        Pile("Hand").CreateViews([AddToMirror("new", "Hand")], null);
        // The view now shows another entity. A flight or a waiting turn that kept hold of it would
        // carry the new card off to Trick.
        Assert.That(Card("new"), Is.SameAs(view));

        Host.RunSeconds(2);
        Assert.That(move.Completed);
        Pile("Trick").LayoutViews();
        Host.RunFrames();
        AssertAtRest();
    }

    [Test]
    public void Clearing_the_views_in_mid_flight_leaves_a_table_that_plays_on([Values] bool byMoveCommand, [Values] bool whileMakingRoom)
    {
        Flights.Stagger = 0.2f;
        // The flag changes only when the secondary path unblocks, at 1 instead of 0, so the views
        // are cleared with that path either blocking or not.
        SecondaryMoves.Path = Straight(unblockAt: whileMakingRoom ? 1 : 0);
        Lay("Hand: a b c, Trick: x");
        var move = Start(Move(byMoveCommand, "Hand", "Trick", "a0 b0"));
        Host.RunFrames(2);

        Views.Clear();
        // Clearing must hand back every position request, those of cards in flight included.
        Assert.That(RequestsOut, Is.Zero);
        // Brings views back for what the mirror holds, after which the old command must finish
        // without disturbing them.
        Views.OnDeserialize();
        Host.RunFrames();
        RunSmoothly(2 * FramesOfAFlight);
        Assert.That(move.Completed);
        AssertAtRest();

        // The moves so far leave b a x in Trick and c in Hand, so a1 puts a behind c. It shows
        // that the rebuilt views can fly again.
        RunSmoothly(4 * FramesOfAFlight, () => Start(Group("Trick", "Hand", "a1")));
        AssertAtRest();
    }

    [Test]
    public void New_cards_that_wait_for_their_turn_go_with_the_cleared_views()
    {
        Flights.Stagger = 0.2f;
        Lay("Hand:");
        var group = new ObelGroupCommand("Gift", null, Pile("Hand"), null, null);
        group.AddToCommand(AddToMirror("a", "Hand").EntityID, -1);
        group.AddToCommand(AddToMirror("b", "Hand").EntityID, -1);
        Start(group);

        // At this point b is still waiting for its turn, so the command holds a view that is about
        // to go.
        Views.Clear();
        Views.OnDeserialize();
        Host.RunSeconds(0.5f);

        Assert.That(group.Completed);
        // The new view of b must sit under Hand and not be touched by the turn that the old one
        // was waiting for.
        Assert.That(Card("b").parent, Is.SameAs(Pile("Hand")));
        AssertAtRest();
    }

    [Test]
    public void A_change_of_scene_in_mid_flight_ends_the_move_without_an_error([Values] bool byMoveCommand)
    {
        // Lets the managers outlast the loading of Menu, which is registered as a scene without
        // objects.
        Managers.SurviveSceneChanges();
        Scenes.Register("Menu", () => []);
        Flights.Stagger = 0.2f;
        Lay("Hand: a b c, Trick: x");
        var move = Start(Move(byMoveCommand, "Hand", "Trick", "a0 b0"));

        Scenes.Load("Menu");
        Host.RunSeconds(0.5f);

        // The move must complete although its piles go with the scene, so there is no table left
        // to compare with the mirror.
        Assert.That(move.Completed);
        Assert.That(Errors, Is.Empty);
    }

    [Test]
    public void A_card_whose_path_is_destroyed_lands_at_once()
    {
        Lay("Hand: a, Trick:");
        var group = Start(Group("Hand", "Trick", "a0"));

        // With the path gone nothing can report a landing, so the command has to notice the loss
        // itself; two frames are far less than a flight.
        PathCopies.Single().gameObject.Destroy();
        Host.RunFrames(2);

        Assert.That(group.Completed);
        AssertAtRest();
    }

    [Test]
    public void A_rig_is_told_the_move_and_gives_its_rider_up_before_it_is_destroyed()
    {
        UsePaths(new RigProvider());
        Lay("Hand: a, Trick:");
        var group = Start(Group("Hand", "Trick", "a0"));
        Host.RunFrames();
        var rig = (Rig)PathCopies.Single();
        // Configure has handed the rig the command's own context, and the card hangs on the rig
        // because InitWithContext made it the request's parent.
        Assert.That((rig.Context, Card("a").t.Parent), Is.EqualTo((group.Context, rig.transform)));

        // Play does nothing in a Rig, so the test reports completion itself. That must take the
        // card off the rig at once, or DestroyNow on the next line would destroy it as a child.
        rig.OnComplete!();
        rig.gameObject.DestroyNow();
        Host.RunFrames();

        Assert.That(group.Completed);
        AssertAtRest();
    }

    [Test]
    public void Flying_allocates_nothing()
    {
        Lay("Deck: a b, Hand: x");
        Start(Group("Deck", "Hand", "a0"));
        Start(Group("Deck", "Hand", "b0"));

        // Both starts lie outside the measurement, since copying paths may allocate; only the five
        // running frames must not.
        Assert.That(Allocations.Of(() => Host.RunFrames(5)), Is.Zero);
    }

    /// <summary>
    /// Yields either command for the same moves. For the views' command the mirror is changed by
    /// MoveInMirror, which also gives the slot under which each view is added.
    /// </summary>
    private FlightCommand Move(bool byMoveCommand, string from, string to, string cardsAndSlots)
    {
        if (!byMoveCommand)
            return Group(from, to, cardsAndSlots);

        var move = new EntitiesMovedGroupCommand(new MoveContext([], [], Pile(from), Pile(to)));
        foreach (var (card, slot) in MoveInMirror(to, cardsAndSlots))
            move.AddView(slot, Card(card));
        return move;
    }

    private sealed class RigProvider : PathProvider
    {
        public override void Init() { }

        /// <summary>
        /// Builds a fresh rig for each context, with no stagger, so a single card means a single
        /// rig.
        /// </summary>
        public override void AddPathToContext(MoveContext context) => context.SetPath(new SceneObject("Rig").Add<Rig>(), stagger: 0);
    }

    /// <summary>
    /// A path that never moves or completes by itself; it carries the card by becoming the parent
    /// of its request and ignores the destination.
    /// </summary>
    private sealed class Rig : PathAnimator, IConfigurableRootModule
    {
        public MoveContext? Context { get; private set; }

        public void Configure(MoveContext context) => Context = context;

        public override void InitWithContext(UnitView unitView, UnitPosition unitPosition, LocalTransform destLocalTransform) => unitPosition.Parent = transform;

        public override void Play() { }
    }
}
