/*
 * Tests a group command that flies cards from pile to pile along copies of a path. A test sets
 * Flights, lays the table, builds a command through Group or by hand, starts it and steps the
 * host's frames. The mirror holds where the cards belong and the views show where they are, so a
 * test closes by asserting that the table has come to rest. Lay, Group, Start and the frame
 * helpers are inherited from FlightTest, and Override supplies the attributes that bend a flight's
 * start or end.
 */
using marro;
using marro.drisk;
using Stage;
using Vesk.attributes;
using Vesk.utils.ids;

namespace Tests;

public class ObelGroupCommandTests : FlightTest
{
    /// <summary>
    /// Each move is a card and a zero-based slot, applied in turn. With x y in Trick, "a0 b0 a3"
    /// gives a x y, then b a x y, then b x y a, so a's first slot is given up. In the sorting cases
    /// slot 3 is the last of four: c3 a3 d3 b3 turns a b c d into c a d b.
    /// </summary>
    [TestCase("Hand", "Trick", "b2", 0, TestName = "A card flies to the end of another pile")]
    [TestCase("Hand", "Trick", "a0 b0 c0", 0, TestName = "Cards aim at the slots to which later ones push them")]
    [TestCase("Hand", "Trick", "d9 a1", 0, TestName = "A slot past the end is the last")]
    [TestCase("Hand", "Trick", "a0 b3 c1", 0.7f, TestName = "A card that lands early does not lay the half-filled pile out")]
    [TestCase("Hand", "Trick", "a0 b0 a3", 0, TestName = "A card that is moved twice flies to its last slot")]
    [TestCase("Hand", "Hand", "c3 a3 d3 b3", 0, TestName = "A hand is sorted by moving each card to its end")]
    [TestCase("Hand", "Hand", "c3 a3 d3 b3", 0.4f, TestName = "A hand is sorted card by card")]
    public void Cards_fly_from_where_they_lie_to_where_the_pile_lays_them(string from, string to, string moves, float stagger)
    {
        Flights.Stagger = stagger;
        Lay("Hand: a b c d, Trick: x y");

        RunSmoothly(4 * FramesOfAFlight, () => Start(Group(from, to, moves)));

        AssertAtRest();
    }

    [Test]
    public void The_group_ends_when_its_cards_have_unblocked_and_they_land_by_themselves()
    {
        Lay("Hand: a, Trick:");
        var group = Start(Group("Hand", "Trick", "a0"));

        // Three frames before half a flight the group still runs, and one frame after it the group
        // is done, so the two checks bracket the moment of unblocking.
        Host.RunFrames(FramesOfAFlight / 2 - 3);
        Assert.That(group.Completed, Is.False);
        // The card's current position request names the path copy as its requester, so the flight
        // holds the card and can outlive the group.
        Assert.That(Card("a").currentPosition!.Requester, Is.SameAs(PathCopies.Single()));
        Assert.That(PathCopies.Single().Name, Is.EqualTo("Straight_Path_Play_" + Card("a").Name));

        Host.RunFrames(4);
        // The group is complete while its path copy still exists, as nothing waits for the
        // landing.
        Assert.That((group.Completed, PathCopies.Count), Is.EqualTo((true, 1)));

        Host.RunFrames(FramesOfAFlight);
        AssertAtRest();
    }

    [Test]
    public void A_stagger_pauses_after_each_card_and_after_the_last()
    {
        (Flights.Path, Flights.Stagger) = (Straight(unblockAt: 0), 0.2f);
        // The path unblocks at once, so only the stagger takes time: a leaves at 0 s, b at 0.2 s
        // and the group ends at 0.4 s. The checks at 0.3 s and 0.5 s lie on either side of that
        // end.
        Lay("Hand: a b, Trick:");

        var group = Start(Group("Hand", "Trick", "a0 b1"));
        Assert.That(Shown, Is.EqualTo("Hand: b, Trick: a"));
        Host.RunSeconds(0.3f);
        Assert.That((Shown, group.Completed), Is.EqualTo(("Hand:, Trick: a b", false)));
        Host.RunSeconds(0.2f);
        Assert.That(group.Completed);
    }

    [Test]
    public void Without_a_path_or_with_animations_skipped_the_group_ends_in_its_first_step([Values] bool hasPath)
    {
        if (hasPath)
            (Host.SkipsAnimations, Flights.Stagger) = (true, 1);
        else
            Flights.Path = SecondaryMoves.Path = null;
        Lay("Hand: a b c, Trick: x");

        // Completed is read with no frames run in between, so even the stagger of one second must
        // not delay a group whose animations are skipped.
        Assert.That(Start(Group("Hand", "Trick", "a0 c2")).Completed);

        Host.RunFrames();
        AssertAtRest();
    }

    [Test]
    public void A_destination_override_flies_the_card_onto_that_entitys_anchor([Values] bool hasAnchor)
    {
        Lay("Played: a, Winner:, Taken: x");
        var anchor = Pile("Winner").t;
        // The anchor stands away from its pile, so the distance check below can tell a flight to
        // the anchor from one to the pile's own transform.
        if (hasAnchor)
            anchor = Pile("Winner").gameObject.Add(new Anchors()).Add(new Vector3(-250, 50, 0));
        // Taken is pushed far off, so that a card near the anchor cannot be one that is merely
        // close to its slot.
        Pile("Taken").t.LocalPosition += new Vector3(900, 0, 0);
        Host.RunFrames();
        var group = Group("Played", "Taken", "a1");
        group.HandleAttributes("Play", Override(CoreAttributes.AnimationDestinationOverrides, "a", "Winner"));

        // Three frames before the end the card is still bound for the override; the five frames
        // that follow must bring it to rest in Taken. The override bends the flight but not the
        // pile that owns the card.
        RunSmoothly(FramesOfAFlight - 3, () => Start(group));
        Assert.That(Vector3.Distance(Card("a").t.Position, anchor.Position), Is.LessThan(30));

        Host.RunFrames(5);
        AssertAtRest();
    }

    [Test]
    public void A_source_override_starts_the_card_at_that_entity()
    {
        Lay("Deck: a, Hand:, Giver:");
        var group = Group("Deck", "Hand", "a0");
        group.HandleAttributes("Play", Override(CoreAttributes.AnimationSourceOverrides, "a", "Giver"));

        Start(group);
        Host.RunFrames();
        // After a single frame the card can only be this near to Giver if its flight began there
        // and not in Deck.
        Assert.That(Vector3.Distance(Card("a").t.Position, Pile("Giver").t.Position), Is.LessThan(15));

        RunSmoothly(FramesOfAFlight);
        AssertAtRest();
    }

    [Test]
    public void New_cards_stay_hidden_until_their_turn_and_lie_where_the_mirror_has_them()
    {
        Flights.Stagger = 0.2f;
        Lay("Hand: x");
        var group = new ObelGroupCommand("Gift", null, Pile("Hand"), null, Mirror["Hand"].EntityID);
        // The mirror already has a and b in Hand, so slot -1 is passed instead of an index. The
        // card x, which has a view from the start, goes through the same command.
        foreach (var card in new[] { AddToMirror("a", "Hand"), AddToMirror("b", "Hand"), Mirror["x"] })
            group.AddToCommand(card.EntityID, -1);

        Start(group);
        Host.RunFrames();
        // The first card's turn comes at once, while b is held back by the stagger and must not
        // show in the pile before it.
        Assert.That((Card("a").gameObject.IsActive, Card("b").gameObject.IsActive), Is.EqualTo((true, false)));

        RunSmoothly(2 * FramesOfAFlight);
        AssertAtRest();
    }

    [Test]
    public void A_card_that_has_no_view_gets_one_in_the_pile_that_it_leaves()
    {
        Lay("Deck:, Hand: x");
        // This adds a to the mirror only, so the command finds no view for it and has to have one
        // made.
        AddToMirror("a", "Deck");

        Start(Group("Deck", "Hand", "a0"));
        Host.RunFrames();
        Assert.That(Card("a").t.Position.Y, Is.LessThan(15));

        RunSmoothly(FramesOfAFlight);
        AssertAtRest();
    }

    [Test]
    public void An_unknown_entity_is_dropped_with_its_slot()
    {
        Lay("Hand: a, Trick: x y");
        var group = new ObelGroupCommand("Play", Pile("Hand"), Pile("Trick"), null, null);
        var unknown = new EntityID();
        // The unknown id asks for slot 0, ahead of the real card. Its slot must go with it, so
        // that newSize counts only x, y and a.
        group.AddToCommand(unknown, 0);
        group.AddToCommand(Mirror["a"].EntityID, MoveInMirror("Trick", "a2").Single().Slot);

        RunSmoothly(FramesOfAFlight + 1, () => Start(group));

        Assert.That(Logged.Single(), Does.Contain($"Couldn't get entity for {unknown}"));
        Assert.That(group.Context.newSize, Is.EqualTo(3));
        AssertAtRest();
    }

    [Test]
    public void A_destination_without_a_view_is_looked_up_again_and_otherwise_takes_the_cards_off_the_table([Values] bool appearsInTime)
    {
        Lay("Hand: a b");
        var box = Mirror.Introduce(Mirror.Add(new(), null, Mirror.Playmat!.EntityID).EntityID, "Box", new());
        // The command gets the id of Box but no view for it, and the view is initialised, if at
        // all, only after this constructor. The command must therefore look again when it runs.
        var group = new ObelGroupCommand("Play", Pile("Hand"), null, null, box.EntityID);
        var boxView = new SceneObject("Box").EnterScene().Add(new Row());
        boxView.register = true;
        if (appearsInTime)
            boxView.Init(box, null);
        group.AddToCommand(Mirror["a"].EntityID, MoveInMirror("Box", "a0").Single().Slot);

        RunSmoothly(FramesOfAFlight + 1, () => Start(group));

        // Without a view for Box the group still completes, but a loses its own view. The error is
        // logged in both cases, even if the second look-up succeeds.
        Assert.That((group.Completed, Views.HasViewFor(Mirror["a"])), Is.EqualTo((true, appearsInTime)));
        Assert.That(Errors.Single(), Does.Contain("Destination pile is null for sequence 'Play'"));
        // Once Box has its view, a must turn up in it, because the mirror has had a there all
        // along.
        if (!appearsInTime)
            boxView.Init(box, null);
        Host.RunFrames();
        AssertAtRest(expectedErrors: 1);
    }

    [Test]
    public void A_group_that_fails_or_is_stopped_still_puts_all_its_cards_into_their_pile([Values] bool fails)
    {
        Flights.Stagger = 0.2f;
        Lay("Hand: a b c, Trick: x");
        var group = Group("Hand", "Trick", "a1 b0 c1");
        // Sending b to Playmat is what makes the command fail; a was added before b and c after
        // it, so cards on both sides of the failure are covered.
        if (fails)
            group.HandleAttributes("Play", Override(CoreAttributes.AnimationDestinationOverrides, "b", "Playmat"));

        Start(group);
        Host.RunFrames(2);
        // Disposing after two frames stops the group before the stagger has let all its cards go.
        if (!fails)
            group.Dispose();
        Host.RunSeconds(2);

        AssertAtRest(expectedErrors: fails ? 1 : 0);
    }

    /// <summary>
    /// Maps one card's id to another entity's id, the form in which both the source and the
    /// destination overrides are read.
    /// </summary>
    private MutableAttributes Override(AttributeDefinition<Dictionary<EntityID, EntityID>> attribute, string card, string other)
    {
        var attributes = new MutableAttributes();
        attributes.GetAttribute(attribute).Value = new() { [Mirror[card].EntityID] = Mirror[other].EntityID };
        return attributes;
    }

    /// <summary>
    /// Offers a flight a landing place other than the entity's own transform.
    /// </summary>
    private sealed class Anchors : Component, IEntityFXLocator
    {
        private Transform? anchor;

        public Transform Add(Vector3 place) => anchor = gameObject.Add(new SceneObject { new Transform { LocalPosition = place } }).transform;

        /// <summary>
        /// Answers only to "Play", the name that the test also hands to HandleAttributes; for other
        /// names there is no anchor.
        /// </summary>
        public Transform? GetFXTransform(string fxName) => fxName == "Play" ? anchor : null;
    }
}
