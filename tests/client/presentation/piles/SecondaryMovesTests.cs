/*
 * Checks how the cards of a pile make room for arrivals and close up after departures. HeldPaths
 * hands out a HeldPath for these secondary moves only, and that path notes its goal but never
 * moves by itself. A test can therefore start a step of the pile, read the goals with Gliding, and
 * let the cards arrive with Land. Host.RunFrames drives the routines in between.
 */
using System.Collections;
using marro;
using Stage;
using zyv.core;

namespace Tests;

public sealed class SecondaryMovesTests : TableTest
{
    private const string Table = "Hand: a b, Deck: c d";

    private ContainerView hand = null!;

    [SetUp]
    public void LayTable()
    {
        UsePaths(new HeldPaths());
        Lay(Table);
        hand = Pile("Hand");
    }

    /// <summary>
    /// Cards lie 100 apart around the centre. With one arrival the places are -100, 0, 100, so slot
    /// 0 leaves 0 and 100 to a and b; with two arrivals they are -150, -50, 50, 150, and slots 0
    /// and 2 leave -50 and 150.
    /// </summary>
    [TestCase("a 0, b 100", 0)]
    [TestCase("a -100, b 100", 1)]
    [TestCase("a -100, b 0", 99)]
    [TestCase("a -50, b 150", 0, 2)]
    public void The_cards_of_a_row_glide_to_where_they_will_lie_and_the_move_waits_until_they_unblock(string expected, params int[] slots)
    {
        // The arriving cards still lie in Deck, so newSize has to count the two in the hand plus
        // those to come.
        var arrival = new MoveContext([.. Pile("Deck").views.Take(slots.Length)], [.. slots], Pile("Deck"), hand) { newSize = 2 + slots.Length };

        var waiting = hand.StartRoutine(hand.OnPrepareToReceiveEntities(arrival));
        Host.RunFrames(3);
        Assert.That((Gliding(), waiting.IsDone), Is.EqualTo((expected, false)));
        Assert.That(Card("a").currentPosition!.MoveLayer, Is.EqualTo(MoveLayers.SecondaryMove));

        Land();
        Assert.That(waiting.IsDone);
        Assert.That(string.Join(", ", hand.views.Select(view => $"{view.data!.EntityName} {view.t.Position.X}")), Is.EqualTo(expected));
        // The arrivals themselves haven't changed piles, and the requests are back to two for each
        // of the four cards.
        Assert.That((Shown, RequestsOut), Is.EqualTo((Table, 8)));
    }

    [Test]
    public void Room_is_made_for_a_card_that_the_pile_has_only_just_created()
    {
        var fresh = hand.CreateView(Mirror.Add(new(), null, Mirror["Hand"].EntityID, 0));
        Assert.That(After(hand.OnPrepareToReceiveEntities(new MoveContext([fresh], [0], null, hand) { newSize = 3 })), Is.EqualTo("a 0, b 100"));
    }

    [Test]
    public void A_move_within_the_pile_neither_makes_room_nor_closes_a_gap()
    {
        // Source and destination are the same pile, which is what makes both steps do nothing.
        var sorting = new MoveContext([Card("a")], [1], hand, hand) { newSize = 2 };
        Assert.That(After(hand.OnPrepareToReceiveEntities(sorting)) + After(hand.OnEntitiesRemoved(sorting)), Is.Empty);
    }

    [Test]
    public void Without_a_path_the_cards_take_their_places_and_the_move_loses_no_frame()
    {
        Views.pathGroup!.DestroyNow();
        Card("a").UnparentAndDespawn();

        // MoveNext is called by hand because a false from the very first call shows that the step
        // costs no frame.
        Assert.That(hand.OnEntitiesRemoved(new MoveContext([], [], hand, Pile("Deck"))).MoveNext(), Is.False);
        Host.RunFrames();
        Assert.That(Card("b").t.Position, Close.To(0, 0, 0));
        Assert.That(Logged, Is.Empty);
    }

    private static string Gliding() => string.Join(", ", Scenes.FindAll<HeldPath>().Select(path => path.Goal));

    private string After(IEnumerator step)
    {
        hand.StartRoutine(step);
        Host.RunFrames();
        return Gliding();
    }

    private void Land()
    {
        foreach (var path in Scenes.FindAll<HeldPath>())
        {
            // Unblocking comes before completion, and the frames after the loop let the waiting
            // routine notice it and end.
            path.OnUnblock?.Invoke();
            path.OnComplete?.Invoke();
        }
        Host.RunFrames(3);
    }

    /// <summary>Stays where it is until the test lets it land.</summary>
    private sealed class HeldPath : PathAnimator
    {
        public string Goal { get; private set; } = "";

        public override void InitWithContext(UnitView unitView, UnitPosition unitPosition, LocalTransform destLocalTransform) =>
            Goal = $"{unitView.data!.EntityName} {destLocalTransform.position.X}";

        public override void Play() { }
    }

    private sealed class HeldPaths : PathProvider
    {
        /// <summary>
        /// The copies made from this template are what Gliding finds; the template's own empty goal
        /// doesn't turn up in the expected lines.
        /// </summary>
        private readonly HeldPath template = new SceneObject().Add<HeldPath>();

        public override void Init() { }

        public override void AddPathToContext(MoveContext context) => context.SetPath(context.sequenceName == "SecondaryMove" ? template : null, 0);
    }
}
