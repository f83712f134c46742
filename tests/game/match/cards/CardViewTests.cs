/*
 * Checks how cards look on the real table: which faces show, which state a card wears and which
 * lies above which. The tests deal chosen hands, run to a choice, let the table settle and then
 * read the look of the cards in sight. Animations are skipped unless a test turns them on, which
 * those need that watch cards in flight. The first test has a component look at each drawn frame
 * instead and reports through the log, which the teardown reads.
 */
using System.Collections;
using marro;
using ravirorade.match.hints;
using Stage;
using Stage.Drawing;
using Tricks.Matches;
using Tricks.Table;
using tricks.vesk.enums;
using static ravirorade.utils.ZOVConstants;

namespace Tests;

public sealed class CardViewTests : WatchedTableTest
{
    /// <summary>
    /// Sorted, so the text doesn't depend on where the cards lie in the hand.
    /// </summary>
    private static string Hand => string.Join(", ", Seats.localPlayer.handView.views.Cast<CardView>().Select(card => $"{NameOf(card)} {card.Look.State}").Order());

    [Test]
    public void In_no_frame_of_a_round_with_every_power_does_a_card_of_the_deck_or_the_opponent_show_its_face_but_to_turn_it_down()
    {
        Host.SkipsAnimations = false;
        var (flewCovered, flewOpen) = (new HashSet<string?>(), new HashSet<string?>());
        var (seen, turnedInto) = (new HashSet<CardView>(), new HashSet<string?>());
        // Set up before the game starts, so the deal is watched too, and made to outlive the
        // change of scene to the table.
        new SceneObject("Spy") { new EveryPicture(Look) }.EnterScene().SurviveSceneChanges();

        StartAtChoice(Dealt("B3 B5 B7 K2 K4 M2", "K3 K5 K7 M3 M5 M7", deckType: TricksDeckType.GiftsReplaceTreasures));
        while (Game.Rules.RoundNumber() == 1)
            Game.Play(1);

        // Exact sets also prove that the spy saw these flights; had it seen nothing, no error
        // would be logged and the test would pass for no reason.
        Assert.That(flewCovered, Is.EquivalentTo(["Deck", "Hand"]));
        Assert.That(flewOpen, Is.EquivalentTo(["Hand", "Decree", "PlayArea", "TakenTricks"]));
        Assert.That(turnedInto, Is.EquivalentTo(["Deck", "Hand"]));

        void Look()
        {
            foreach (var card in CardsInSight)
            {
                var pile = card.data!.Parent!;
                if (pile == Seats.deckPileView.data || pile == Seats.opponentPlayer.handView.data)
                {
                    // An open face is allowed in these two piles just for a card in flight that
                    // was already open at the last look, as when one from the hand goes under the
                    // deck. A card that opens there is an error.
                    var isTurning = card is { IsFlying: true, Look.Face: not null } && seen.Contains(card);
                    if (isTurning)
                        turnedInto.Add(pile.EntityName);
                    if ((card.Look.Face is not null && !isTurning) || card.Look.Get<BoxCollider>()!.enabled)
                        Log.Error($"{NameOf(card)} is open in {pile.GetPath()}");
                }
                if (card.IsFlying)
                    (card.Look.IsCovered ? flewCovered : flewOpen).Add(pile.EntityName);
            }
            // Replaced at each look, not added to, so a card that was covered in between loses its
            // leave to be open.
            seen = [.. CardsInSight.Where(card => card.Look.Face is not null)];
        }
    }

    [Test]
    public void A_pile_covers_and_uncovers_its_cards_within_the_call()
    {
        StartAtChoice(Dealt("B2 K4", "B4 K2"));
        Settle();
        var hand = Seats.localPlayer.handView.Get<PileManner>()!;

        // No frame runs between this and the check, so a change that waited for the next one would
        // fail. The decree M6 lies in another pile and stays open.
        hand.ShowsFaces = false;
        Assert.That(CardsInSight.Where(card => card.Look.Face is not null).Select(NameOf), Is.EqualTo(["M6"]));

        hand.ShowsFaces = true;
        Assert.That(CardsInSight.Where(card => card.Look.Face is not null).Select(NameOf), Is.EquivalentTo(["M6", "B2", "K4"]));
    }

    [Test]
    public void Cards_wear_signs_only_while_some_of_the_hand_may_not_be_played()
    {
        StartAtChoice(Dealt("B2 K2 K4 M2", "B4 K8 K10 K6"));
        Settle();
        Assert.That(Hand, Is.EqualTo("B2 AtRest, K2 AtRest, K4 AtRest, M2 AtRest"));

        Play("B2");
        Game.RunToChoice();
        Settle();
        Assert.That(Hand, Is.EqualTo("K2 Playable, K4 Playable, M2 NotPlayable"));

        Animate();
        Play("K2");
        // Three frames are far too few for the trick to end, so the signs must go with the play
        // itself, from the played card as well.
        Host.RunFrames(3);
        Assert.That(Hand, Is.EqualTo("K4 AtRest, M2 AtRest"));
        Assert.That(Card("K2").Look.State, Is.EqualTo(CardState.AtRest));
    }

    [Test]
    public void A_card_takes_a_hint_from_the_moment_at_which_the_table_is_laid()
    {
        StartAtChoice(Dealt("B2 K4", "B4 K2"));
        Settle();
        var card = Card("K4").EntityId()!;

        // Lays the table anew and sets the hint before a frame has run, so the new view of K4 has
        // to take it at once.
        Host.Find<ViewManager>()!.Clear();
        Host.Find<ViewManager>()!.OnDeserialize();
        Host.Find<ZOVHintManager>()!.SetHint(card, ZOVHintFlavors.Selectable, true);
        Host.RunFrames();

        Assert.That(Hand, Is.EqualTo("B2 NotPlayable, K4 Playable"));
    }

    [Test]
    public void What_a_lesson_allows_or_speaks_of_lies_above_the_night_until_it_is_over()
    {
        StartAtChoice(Dealt("B2 K4", "B4 K2"));
        Settle();

        // B2 is filtered out and stays below the veil. K4 rises as the card that may be played, M6
        // as the one spoken of.
        Hint(true);
        Assert.That(Hand, Is.EqualTo("B2 NotPlayable, K4 Playable"));
        Assert.That(AboveTheNight(), Is.EquivalentTo(["K4", "M6"]));
        Assert.That(Card("M6").Look.State, Is.EqualTo(CardState.Lit));

        Hint(false);
        Assert.That(Hand, Is.EqualTo("B2 AtRest, K4 AtRest"));
        Assert.That(AboveTheNight(), Is.Empty);

        void Hint(bool isOn)
        {
            Host.Find<ZOVHintManager>()!.SetHint(Card("B2").EntityId()!, ZOVHintFlavors.Filtered, isOn);
            Host.Find<ZOVHintManager>()!.SetHint(Card("M6").EntityId()!, ZOVHintFlavors.Hinted, isOn);
        }

        static IEnumerable<string> AboveTheNight() => CardsInSight.Where(card => card.Look.Picture.SortingOrder > TableLayers.Veil).Select(NameOf);
    }

    [Test]
    public void A_played_card_flies_above_all_others_and_a_beaten_one_slides_under_the_winner()
    {
        StartAtChoice(Dealt("B2 K4 K6", "B4 K2 K8"));
        Settle();
        Animate();
        var card = Card("B2");

        Play("B2");
        Game.RunUntil(() => card.IsFlying);
        // The comparison includes equals, so the card finds itself and a tie with another card
        // would fail.
        Assert.That(CardsInSight.Where(other => other.Look.Picture.SortingOrder >= card.Look.Picture.SortingOrder), Is.EqualTo([card]));

        Game.RunUntil(() => card.parent == Seats.opponentPlayer.takenTricksPileView);
        Assert.That(card.Look.Picture.SortingOrder, Is.LessThan(Card("B4").Look.Picture.SortingOrder));
    }

    [Test]
    public void A_dragged_card_lies_above_everything_until_it_is_let_go()
    {
        StartAtChoice(Dealt("B2 K4", "B4 K2"));
        Settle();
        var card = Card("K4").Look;

        Host.Drag(card, new Vector2(1200, 700), release: false);
        Host.RunFrames();
        Assert.That(card.Picture.SortingOrder, Is.EqualTo(TableLayers.Dragged));

        Host.ReleaseMouse();
        Settle();
        Assert.That(card.Picture.SortingOrder, Is.EqualTo(TableLayers.OwnHand));
    }

    /// <summary>Looks at the scene just as each frame has drawn it.</summary>
    private sealed class EveryPicture(Action look) : Component, IOnStartedRoutine
    {
        public IEnumerator OnStarted()
        {
            while (true)
            {
                yield return Wait.EndOfFrame;
                look();
            }
        }
    }
}
