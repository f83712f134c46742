/*
 * Measures how long cards are under way between one choice and the next, and checks where they
 * land and what is heard of them. The usual order is StartAtChoice, Settle and Animate, after
 * which a play is timed with TimeUntil. Tests of the deal itself call Animate before the game
 * starts, and those of the gathering go through RunToLastChoiceOfRound. Views change piles when a
 * flight begins, so a count tells of the start and IsFlying of the landing.
 */
using Stage;
using Stage.Drawing;
using Tricks;
using Tricks.Matches;
using Tricks.Motion;
using tricks.vesk.enums;

namespace Tests;

/// <summary>The pace of the table, in game time. Leaves films and stills in artifacts/pictures.</summary>
public sealed class CardFlightsTests : WatchedTableTest
{
    private const int CardsLeftInDeck = 6;

    private static int CardsInHands => Seats.localPlayer.handView.views.Count + Seats.opponentPlayer.handView.views.Count;

    /// <summary>
    /// Three frame rates share the same limits, so a pace that depends on the number of frames
    /// instead of the time would fall outside them.
    /// </summary>
    [TestCase(30)]
    [TestCase(60)]
    [TestCase(144)]
    public void Gathering_takes_under_a_second_and_a_deal_under_two(int framesPerSecond)
    {
        RunToLastChoiceOfRound();
        // Set after the round has been played, so that only the measured part runs at this rate.
        Host.FrameLength = 1f / framesPerSecond;
        Game.Answer(Game.Choice!.AvailableSelections[0]);

        // The time until here is left out, since it belongs to the last trick and not to the
        // gathering.
        TimeUntil(IsGathering);
        var gathering = TimeUntil(() => CardsInHands > 0);
        // The first card is in a hand by now, so a card still flying to the deck would mean that
        // the deal overlaps the gathering.
        Assert.That(Seats.deckPileView.views.Cast<CardView>().Where(card => card.IsFlying), Is.Empty, "The deal has begun too early.");
        // The decree is the end of the deal, so its landing stops the clock.
        var deal = TimeUntil(() => Seats.decreePileView.views is [CardView { IsFlying: false }]);

        TestContext.Out.WriteLine($"gathering {gathering:0.00} s, deal {deal:0.00} s");
        Assert.That(gathering, Is.InRange(0.5, 1));
        Assert.That(deal, Is.InRange(1, 2));
    }

    [TestCase(null)]
    [TestCase("K2 K4 K6 M8 M9 B10")]
    public void A_dealt_card_flies_to_its_place_in_the_full_hand_and_stays_there(string? promised)
    {
        // Called before the start, because the flights of the deal are what is tested here.
        Animate();
        var landed = new Dictionary<CardView, Vector3>();
        Game.WhileWaiting = _ =>
        {
            // TryAdd keeps the first place where a card was seen at rest. If the hand moved up
            // later to make room, that place would differ from the final one.
            foreach (var card in CardsInSight.Where(card => card.parent is HandView && !card.IsFlying))
                landed.TryAdd(card, card.t.Position);
        };

        StartAtChoice(promised is null ? Solo() : Dealt(promised, "B1 B2 B3 B4 B5 B6"));
        Settle();

        var own = landed.Where(pair => pair.Key.parent == Seats.localPlayer.handView).ToList();
        Assert.That(own, Has.Count.EqualTo(promised is null ? 13 : 6));
        // The farthest card decides, so one that shifted after landing is enough to fail.
        Assert.That(own.Max(pair => Vector3.Distance(pair.Value, pair.Key.t.Position)), Is.LessThan(0.01f));
    }

    [Test]
    public void Nobody_hears_that_the_tutorial_stacks_its_deck()
    {
        Animate();
        Game.Start(Tutorial());

        TimeUntil(() => Seats.decreePileView.views is [CardView { IsFlying: false }]);

        // One deal sound is expected for each card in the two hands, and no lift, which would give
        // away the stacking.
        Assert.That((TimesHeard(GameSounds.CardDeal), TimesHeard(GameSounds.CardLift)), Is.EqualTo((CardsInHands, 0)));
    }

    [Test]
    public void A_drawn_card_has_landed_before_it_can_be_chosen_and_each_flight_is_heard()
    {
        // M6 is the decree, which leaves M8 as the card that B5 draws.
        StartAtChoice(Dealt("B5 K2 K4", "B4 K8 K10", deck: "M6 M8"));
        Settle();
        Animate();
        var heardBefore = TimesHeard(GameSounds.CardLand);

        Play("B5");
        Game.RunToChoice();

        Assert.That(Card("M8").IsFlying, Is.False);
        // The two landings are those of B5 on the table and of M8 in the hand.
        Assert.That(TimesHeard(GameSounds.CardLand) - heardBefore, Is.EqualTo(2));
    }

    [Test]
    public void The_computer_thinks_while_the_card_that_was_led_is_still_flying()
    {
        StartAtChoice(Dealt("B2 K2 K4", "B4 B6 K10"));
        Settle();
        Animate();

        Play("B2");
        var untilAnswer = TimeUntil(() => Seats.opponentPlayer.playAreaView.views.Count > 0);

        // The computer thinks for more than half a second. If it began only after the landing,
        // that time would come on top of the whole flight and break the upper limit.
        Assert.That(untilAnswer, Is.GreaterThan(0.5).And.LessThan(Timing.CardFlies.Seconds + 0.5));
    }

    [TestCase(30)]
    [TestCase(60)]
    [TestCase(144)]
    public void Who_leads_a_plain_card_and_wins_the_trick_can_soon_choose_again(int framesPerSecond)
    {
        StartAtChoice(Dealt("B10 K2 K4", "B4 B6 K10"));
        Settle();
        Animate();
        Host.FrameLength = 1f / framesPerSecond;

        Host.Click(InputPlayer.ControlOf(Card("B10").EntityId()!));
        // The hand held three cards at the click, so a choice between exactly two cannot be the
        // old one. The control must also be offered, as a choice may exist before it can be
        // clicked.
        var untilChoice = TimeUntil(() => Game.Choice?.AvailableSelections is [var first, _] && InputPlayer.ControlOf(first) is CardControl { IsOffered: true });

        TestContext.Out.WriteLine($"{untilChoice:0.00} s");
        Assert.That(Seats.localPlayer.takenTricksPileView.views, Has.Count.EqualTo(2));
        Assert.That(untilChoice, Is.LessThan(2.5));
    }

    /// <summary>
    /// B5 appears twice: without a second card the film shows the draw, and with K4 it shows the
    /// card that is put back.
    /// </summary>
    [TestCase("trick", "B10 K2 K4 M2 M4", "B9 K8 K10 M8 M10", "B10", null, 2.4f)]
    [TestCase("exchange", "B3 K2 K4 M2 M4", "B4 K8 K10 M8 M10", "B3", "K4", 0.8f)]
    [TestCase("woodcutter", "B5 K2 K4 M2 M4", "B4 K8 K10 M8 M10", "B5", null, 0.6f)]
    [TestCase("put-back", "B5 K2 K4 M2 M4", "B4 K8 K10 M8 M10", "B5", "K4", 0.45f)]
    [TestCase("gift", "B7 K2 K4 M2 M4", "B4 K8 K10 M8 M10", "B7", "K4", 1.3f)]
    [Explicit("Only makes pictures.")]
    public void Film_a_play(string name, string own, string computers, string card, string? chosen, float seconds)
    {
        StartAtChoice(Dealt(own, computers, deckType: TricksDeckType.GiftsReplaceTreasures));
        Settle();
        if (chosen is not null)
        {
            Play(card);
            Game.RunToChoice();
            Settle();
        }

        Animate();
        Play(chosen ?? card);
        Shoot(name, seconds);
    }

    [Test]
    [Explicit("Only makes pictures.")]
    public void Film_the_gathering_and_the_deal()
    {
        RunToLastChoiceOfRound();
        Game.Answer(Game.Choice!.AvailableSelections[0]);
        TimeUntil(IsGathering);
        Shoot("gathering", 0.8f);
        // Follows directly on the first film, so a change to that length also moves the start of
        // this one.
        Shoot("deal", 1.8f);
    }

    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440)]
    [Explicit("Only makes pictures.")]
    public void Take_a_still(int width, int height)
    {
        (Host.Screen.Width, Host.Screen.Height) = (width, height);
        StartAtChoice(Solo(seed: 4));
        Game.Play(3);
        // Goes on until the computer has a card on the table, so the still shows a trick that
        // waits for an answer.
        while (Seats.opponentPlayer.playAreaView.views.Count == 0)
            Game.Play(1);
        Settle();

        Pictures.Keep($"match-{width}x{height}", Host);
    }

    /// <summary>
    /// A deal leaves six cards in the deck, so the seventh view in the pile is the first one
    /// gathered.
    /// </summary>
    private static bool IsGathering() => Seats.deckPileView.views.Count > CardsLeftInDeck;

    /// <summary>The rules play the last card without asking.</summary>
    private void RunToLastChoiceOfRound()
    {
        StartAtChoice(Solo());
        // Stops with two cards in hand, the last time there is something to choose. Animate
        // follows after the loop, so the round up to here is not slowed by flights.
        while (Seats.localPlayer.handView.views.Count > 2)
            Game.Play(1);
        Animate();
    }
}
