/*
 * Plays matches on the table scene and compares what its views show with what the rules hold. Most
 * tests build a setup, call StartAtChoice, move on with Game.Play or Game.Answer and end in
 * AssertTableAgreesWithRules, which checks the shared pieces itself and leaves each seat to
 * AssertSide. Others look at one moment of an animation: they call Animate and then step frames
 * until a condition holds. Faces, WordsOn and PaidTo turn views and rules into values that can be
 * compared.
 */
using System.Text.RegularExpressions;
using marro;
using ravirorade.utils;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks;
using Tricks.Matches;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.entities;
using static tricks.vesk.enums.TricksDeckType;
using static tricks.vesk.enums.TricksScoreChart;

namespace Tests;

public sealed class TableViewsTests : WatchedTableTest
{
    /// <summary>
    /// Each entry of the chart reads as tricks, a colon and points: 4:1 pays one point for four
    /// tricks, and 10+:0 pays nothing from ten on. An entry with a slash, such as 10+:0/12, holds
    /// two amounts.
    /// </summary>
    [TestCase(TricksDeckType.Standard, TricksScoreChart.Standard, 13, "0–3:6 4:1 5:2 6:3 7–9:6 10+:0")]
    [TestCase(ExtraSuit, OnlyHumble, 13, "0–3:6 4+:0")]
    [TestCase(GiftsReplaceTreasures, OnlyHumbleDefeated, 13, "0–3:6 4:1 5:2 6:3 7+:0")]
    [TestCase(TricksDeckType.Standard, OnlyDefeatedVictorious, 13, "0–3:0 4:1 5:2 6:3 7–9:6 10+:9")]
    [TestCase(TricksDeckType.Standard, OnlyVictorious, 13, "0–6:0 7–9:6 10+:0/12")]
    [TestCase(OnlyOneThroughSeven, Meek, 7, "0–1:6 2:2 3:3 4–5:6 6+:0")]
    [TestCase(TricksDeckType.Standard, HumbleBonus, 13, "0–3:12 4:1 5:2 6:3 7–9:6 10+:0")]
    [TestCase(TricksDeckType.Standard, DarkWoods, 13, "0–3:9 4–6:6 7:3 8:2 9:1 10+:0")]
    [TestCase(OnlyOneThroughFive, MeekHeroic, 5, "0:6 1:1 2:2 3–4:6 5:0")]
    public void With_every_deck_and_chart_the_table_agrees_with_the_rules_at_each_choice_into_the_second_round(
        TricksDeckType deck, TricksScoreChart chart, int cards, string scores)
    {
        // The seed comes from the chart, so a failing case deals the same cards when it is run
        // again.
        var setup = Solo(seed: (int)chart + 1);
        (setup.DeckType, setup.scoreChart, setup.numCardsToDeal) = (deck, chart, cards);
        StartAtChoice(setup);
        // The marks * and ◆ show where the two players stand on the chart. They are stripped here,
        // so that the bare chart can be compared.
        Assert.That((Table.Ring.Sockets.Count, Regex.Replace(Table.Scores.AsText(), "[◆*]", "")), Is.EqualTo((cards, scores)));

        var random = new Random(1);
        // The game already waits at a choice, so the first check comes before the first play. The
        // loop ends once the round number is no longer 1, and the check after it covers the newly
        // dealt second round.
        do
        {
            AssertTableAgreesWithRules();
            AssertOfferIsShown();
            Game.Play(1, random);
        }
        while (Game.Rules.RoundNumber() == 1);
        AssertTableAgreesWithRules();
    }

    [Test]
    public void Cards_that_turn_into_others_show_their_new_faces_in_their_new_order()
    {
        var setup = Solo();
        setup.RuleSet = [TricksRuleSet.LostInTheWoodsHeroic];
        StartAtChoice(setup);

        for (var choice = 0; choice < 4; choice++)
        {
            Game.Play(1);
            AssertTableAgreesWithRules();
        }
    }

    [Test]
    public void A_resumed_game_lies_as_it_was_left_and_its_tricks_are_gathered_from_their_own_sockets()
    {
        StartAtChoice(Solo());
        Game.Play(7);
        Host.RunFrames(5);
        // Taken before the restart, after a few frames in which the labels can catch up with the
        // last play.
        var before = Words();

        Game.Restart();
        StartAtChoice(Solo());

        AssertTableAgreesWithRules();
        AssertOfferIsShown();
        // A freshly dealt table would agree with its rules as well. Only the comparison with the
        // earlier words shows that the same game came back.
        Assert.That(Words(), Is.EqualTo(before));
        foreach (var (side, seat) in new[] { (TableSide.You, Seats.localPlayer), (TableSide.Opponent, Seats.opponentPlayer) })
        {
            var cards = seat.takenTricksPileView.views;
            // Two cards make a trick, so the index is halved: cards 0 and 1 belong to the first
            // socket of their side, cards 2 and 3 to the second.
            Assert.That(cards.Select(card => card.t.Parent), Is.EqualTo(cards.Select((_, index) => Table.Ring.PipsOf(side)[index / 2].Anchor)));
        }

        // Of the prompt only the question: a verdict before it is not saved.
        static List<string> Words() => [.. Table.gameObject.GetAllBelow<Label>().Select(label => label == Table.Prompt ? label.Text.Split(". ")[^1] : label.Text)];
    }

    [Test]
    public void When_two_people_change_seats_everything_on_the_table_changes_with_them()
    {
        var setup = TricksTable.Deal("K4 B7 B2", "K2 B4 M1", matchType: "PassAndPlay");
        StartAtChoice(setup);
        Game.Answer(Game.Rules.Players[0].Hand.Children.Single(card => Cards.Text(card) == "K4").EntityID);
        Game.Play(1);
        AssertTableAgreesWithRules();
        // Remembered before the trick ends, because the far seat holds other data afterwards.
        // SameAs then demands that this very object has moved to the near seat.
        var other = Seats.opponentPlayer.data;

        Game.Answer(Game.Rules.Players[0].Hand.Children.Single(card => Cards.Text(card) == "B2").EntityID);
        Game.RunToChoice();

        Assert.That(Seats.localPlayer.data, Is.SameAs(other));
        AssertTableAgreesWithRules();
    }

    [Test]
    public void A_treasure_rings_when_it_is_won_and_not_again_when_the_game_is_resumed()
    {
        var setup = Dealt("B7 K2 K4", "B4 K8 K10");
        StartAtChoice(setup);
        Play("B7");
        Game.RunToChoice();
        Assert.That((Table.PlateOf(TableSide.You).Points.Text, TimesHeard(GameSounds.LastPoint)), Is.EqualTo(("1", 1)));

        Game.Restart();
        StartAtChoice(setup);
        // The point must still be on the plate, while the count of sounds is zero: restoring a
        // score must not ring as winning it does.
        Assert.That((Table.PlateOf(TableSide.You).Points.Text, TimesHeard(GameSounds.LastPoint)), Is.EqualTo(("1", 0)));
    }

    [Test]
    public void From_the_deal_on_the_turn_is_shown_with_whoever_will_lead([Values(1, 2)] int people)
    {
        StartAtChoice(TricksTable.Deal("B8 B10", "B2 B4", people: people, matchType: people == 1 ? "Solo" : "PassAndPlay"));
        // One person makes no choice here, since this is Play(0). With two people one choice is
        // made first, and the answer below is the next person's.
        Game.Play(people - 1);
        Animate();
        Game.Answer(Game.Choice!.AvailableSelections[0]);
        var leader = Game.Rules.Players[1].EntityID;
        TimeUntil(() => Seats.deckPileView.data!.Moment() == TricksTurnMoments.StartRound && Seats.localPlayer.handView.views.Count == 2);
        // Remembers whether the leader sits near, so that the wait below can notice a change of
        // seats.
        var wasNear = Seats.localPlayer.EntityId() == leader;

        // The condition doubles as the check: each time it is asked and the wait is not over, the
        // pointer must already show the leader's turn. The wait ends with a choice, a card in the
        // far play area or a change of seats.
        TimeUntil(() =>
        {
            if (Game.Choice is not null || Seats.opponentPlayer.playAreaView.views.Count > 0 || wasNear != (Seats.localPlayer.EntityId() == leader))
                return true;
            Assert.That(Table.Ring.Pointer.GetBool(TrickMeterCurrentPlayerRotationRenderer.PlayerTurnActive), Is.EqualTo(!wasNear));
            return false;
        });
    }

    [Test]
    public void The_card_that_was_led_keeps_its_tag_until_the_trick_is_taken([Values("B2", "B10")] string lead)
    {
        StartAtChoice(Dealt("B2 B10 K4", "B4 K8 K10"));
        Animate();
        // Both tags are fetched before the play, as the far one must stay dark throughout, not
        // just at the end.
        var (card, own, opponents) = (Card(lead), Table.PlaceOf(TableSide.You).LeadTag, Table.PlaceOf(TableSide.Opponent).LeadTag);

        Play(lead);
        TimeUntil(() => own.IsActive);
        Assert.That(card.IsFlying, Is.False);
        // The check runs before each step, so it covers the stretch from the landing until the
        // card leaves the near play area.
        for (; card.parent == Seats.localPlayer.playAreaView; Host.RunFrames())
            Assert.That((own.IsActive, opponents.IsActive), Is.EqualTo((true, false)));

        // Now the card flies off with its trick. The near tag may go out at any time in this
        // flight, so it is checked only after the landing.
        for (; card.IsFlying; Host.RunFrames())
            Assert.That(opponents.IsActive, Is.False);
        Assert.That(own.IsActive, Is.False);
    }

    [Test]
    public void A_power_is_told_once_its_card_has_landed()
    {
        StartAtChoice(Dealt("B3 K2 K4", "B4 K8 K10"));
        Animate();
        var (card, power) = (Card("B3"), Table.PlaceOf(TableSide.You).Power);

        Play("B3");
        TimeUntil(() => card.IsFlying);
        Host.RunSeconds(0.2f);
        // The card is still on its way after 0.2 seconds, so a text that came with the play
        // instead of the landing would be caught here.
        Assert.That(power.Text, Is.Empty);
        Settle();
        Assert.That(power.Text, Is.Not.Empty);
    }

    [Test]
    public void The_computer_keeps_its_whole_name_in_the_smallest_window()
    {
        // The window shrinks before the start, so the table is laid out for the small size from
        // the beginning.
        Host.Screen.Resize(800, 500, fullScreen: false);
        StartAtChoice(Solo());

        var name = Table.PlateOf(TableSide.Opponent).PlayerName;
        Assert.That((name.Text, name.Layout.IsTruncated), Is.EqualTo(("Computer", false)));
    }

    [Test]
    public void A_name_appears_as_it_was_typed()
    {
        var setup = Solo();
        // The name holds a style tag and a format placeholder. If either were interpreted, the
        // text would no longer equal what was typed.
        setup.tricksPlayers![0].name = "<b>{0}";
        StartAtChoice(setup);

        var name = Table.PlateOf(TableSide.You).PlayerName;
        Assert.That((name.Text, name.IsRaw), Is.EqualTo(("<b>{0}", true)));
    }

    [Test]
    public void Nothing_is_painted_while_the_table_waits()
    {
        Animate();
        StartAtChoice(Solo());
        Game.Play(2);
        // Gives the animations of the last play time to end. The window then settles too, so that
        // its first painting is not counted.
        Host.RunSeconds(2);
        using var window = new MemoryWindow(Host);
        window.Settle();

        for (var frame = 0; frame < 60; frame++)
        {
            Host.RunFrames();
            window.Refresh();
            Assert.That(window.PixelsPainted, Is.Zero, $"in frame {frame}");
        }
    }

    /// <summary>
    /// Expects a running match with a decree card. It can be called at any choice, and finds the
    /// near player by entity, since people who share a device change seats.
    /// </summary>
    private void AssertTableAgreesWithRules()
    {
        Host.RunFrames(3);
        var rules = Game.Rules;
        var near = rules.Players.Single(player => player.EntityID == Seats.localPlayer.EntityId());
        var (own, opponents) = (near.Tricks(), near.Opponent!.Tricks());

        AssertSide(TableSide.You, Seats.localPlayer, near);
        AssertSide(TableSide.Opponent, Seats.opponentPlayer, near.Opponent);
        // With three tricks against two the pattern becomes ^\*{3}-+◆{2}$, which fits
        // ***--------◆◆ on a ring of 13. At least one socket must still be free.
        Assert.That(Table.Ring.AsText(), Does.Match($@"^\*{{{own}}}-+◆{{{opponents}}}$"));
        // Entries are parted by spaces, so \S* keeps the search for the near player's * within one
        // entry. The far player's ◆ must follow its amount directly, after a colon or, where an
        // entry holds two amounts, a slash.
        Assert.That(Table.Scores.AsText(), Does.Match($@":{PaidTo(near)}\S*\*").And.Match($@"[:/]{PaidTo(near.Opponent)}◆"));
        // The pointer is upright for the near player's turn and upside down for the other's.
        Assert.That(Table.Ring.Pointer.transform.Up.Y, Is.EqualTo(near.AccountID == rules.ActiveAccountID ? 1 : -1).Within(0.001));
        Assert.That(Table.Decree.GetBelow<Chip>()!.Suit, Is.EqualTo(rules.DecreeCard()!.Suit));
        Assert.That(Faces(Seats.decreePileView), Is.EqualTo(Faces(rules.TricksPlaymat.Decree.Children)));
        Assert.That(WordsOn(Table.Deck), Does.Contain(TableWords.Cards(rules.TricksPlaymat.Deck.Children.Count)));
        Assert.That(WordsOn(Table), Does.Contain($"Round {rules.RoundNumber()}"));
    }

    /// <summary>
    /// Needs a current choice. Order does not matter, but a missing hint fails as surely as a
    /// superfluous one.
    /// </summary>
    private void AssertOfferIsShown() => Assert.That(
        CardsInSight.Where(card => card.Hints.Shows(ZOVConstants.ZOVHintFlavors.Selectable)).Select(card => card.EntityId()),
        Is.EquivalentTo(Game.Choice!.AvailableSelections));

    private void AssertSide(TableSide side, TricksPlayerController seat, TricksPlayer player)
    {
        var (plate, place) = (Table.PlateOf(side), Table.PlaceOf(side));
        var played = player.PlayArea.Children.FirstOrDefault();
        var power = played?.GetAttributeValue(TricksAttributes.SpecialCardName, null);

        // Other labels on the plate are allowed; only these have to be there.
        Assert.That(WordsOn(plate), Is.SupersetOf([seat.data!.GetOne<PlayerData>().Name, $"{player.Points()}", "of 21 points", TableWords.Tricks(player.Tricks())]));
        Assert.That(plate.IsLit(), Is.EqualTo(player.AccountID == Game.Rules.ActiveAccountID));
        // The view is expected sorted by suit and then rank, whatever order the rules keep. On the
        // far side each face becomes null, so the number of cards is still compared while no face
        // may show.
        Assert.That(Faces(seat.handView), Is.EqualTo(Faces(player.Hand.Children.OrderBy(card => (card.Suit(), card.Rank()))).Select(face => side == TableSide.You ? face : null)));
        Assert.That(Faces(seat.playAreaView), Is.EqualTo(Faces(player.PlayArea.Children)));
        // A leader without a card on the table has no tag yet, so both conditions are needed.
        Assert.That(place.LeadTag.IsActive, Is.EqualTo(played is not null && Game.Rules.TricksPlaymat.CurrentLeader() == player));
        Assert.That((place.IsTaken, place.Power.Text), Is.EqualTo((played is not null, power is null ? "" : TableWords.PowerInShort(power))));
    }

    /// <summary>
    /// The player goes in beside the number of tricks, since a chart can hold two amounts for the
    /// same number.
    /// </summary>
    private int PaidTo(TricksPlayer player) =>
        TricksScoreChartUtils.PointsPerTricks(Game.Rules.TricksMatchInitData.scoreChart, player.Tricks(), player);

    private static IEnumerable<string> WordsOn(Component piece) => piece.gameObject.GetAllBelow<Label>().Select(label => label.Text);

    /// <summary>
    /// Keeps the order of the pile, and gives null for a card that shows no face.
    /// </summary>
    private static IEnumerable<Sprite?> Faces(ContainerView pile) => pile.views.Select(card => card.GetBelow<CardLook>()!.Face);

    /// <summary>
    /// Builds the expected pictures from suit, rank and special name, in the order given, so that a
    /// comparison with the views also checks the order.
    /// </summary>
    private static IEnumerable<Sprite> Faces(IEnumerable<Entity> cards) =>
        cards.Select(card => CardPictures.Face(card.Suit(), card.Rank(), card.GetAttributeValue(TricksAttributes.SpecialCardName, null)));
}
