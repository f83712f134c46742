/*
 * Follows rounds from the deal to the scores and checks the messages sent, the summary, who leads,
 * the praise and a game cut short. Deal fixes the cards, Start runs to the first question, and
 * Play answers questions in the order in which they are asked. The last card of a hand is not
 * asked for, so a played text usually ends one trick before the round does. The exact lists of
 * lines also fix the order of the messages, so a new or moved message fails them.
 */
using tricks.vesk.enums;
using tricks.vesk.networking.effects;
using Vesk.messages.effect;

namespace Tests.Rounds;

public class RoundActionTests
{
    /// <summary>
    /// The cards arrive in the order of the sorted hand, not in that of the text. The decree card
    /// passes through the deck first.
    /// </summary>
    [Test]
    public void What_the_clients_are_told_of_the_beginning_of_a_round() =>
        Assert.That(new TricksTable(TricksTable.Deal("K4 K2", "K6 B8", deck: "M6")).Start().Lines(), Is.EqualTo(
        [
            "SerializedGameState",
            "Playmat Dealer = Bob",
            "Playmat Leader = Ann",
            "K2 to Ann.Hand 0",
            "K4 to Ann.Hand 1",
            "B8 to Bob.Hand 0",
            "K6 to Bob.Hand 1",
            "M6 to Deck 0",
            "M6 to Decree 0",
            "PlayDecree at Decree",
            "Playmat TurnMoment = PickingLeadCard",
            "Playmat PlayCardMoment = Start",
            "Playmat PassedToPlayerID = Ann",
            "Playmat NonSelectionPromptText = 'OpponentDeciding'",
            "to Ann: PickLeadCard [K2 K4]",
        ]));

    [Test]
    public void What_the_clients_are_told_of_its_end()
    {
        // K4 takes the first trick, then the last cards fall by themselves and K8 beats K6. One
        // trick each is worth 6 points.
        var table = new TricksTable(TricksTable.Deal("K2 K8", "K4 K6", deck: "M6")).Start().Play("K2 K4");

        // Keeps the lines after the end of the last trick up to the first one about the next
        // dealer. The deck still holds 28 cards, so the five that return take places 28 to 32.
        Assert.That(table.Lines().SkipWhile(line => !line.EndsWith("EndRound")).Skip(1).TakeWhile(line => !line.Contains("Dealer")), Is.EqualTo(
        [
            "Ann Points = 6",
            "Ann PointsEarnedLastRound = 6",
            "Ann EachRoundResults = [1: 1 tricks]",
            "Bob Points = 6",
            "Bob PointsEarnedLastRound = 6",
            "Bob EachRoundResults = [1: 1 tricks]",
            "EndOfRoundEffect",
            "Ann Tricks = 0",
            "Bob Tricks = 0",
            "Ann QuorlSwapsMadeThisRound = 0",
            "Bob QuorlSwapsMadeThisRound = 0",
            "Ann CardsPlayedThisRound = []",
            "Bob CardsPlayedThisRound = []",
            "K6 to Deck 28",
            "K8 to Deck 29",
            "K2 to Deck 30",
            "K4 to Deck 31",
            "M6 to Deck 32",
            "Shuffled",
            "Playmat OnTurn = 4",
            "Playmat RoundNumber = 2",
            "Playmat TurnMoment = StartRound",
        ]));
    }

    [Test]
    public void The_summary_of_a_round_keeps_treasures_apart_from_the_points_for_tricks()
    {
        // Ann gives B2 for M8, which makes B trumps. K3 and K7 win her two tricks and both sevens;
        // then B4 trumps M8, and Bob also takes the last trick.
        var table = new TricksTable(TricksTable.Deal("K3 K7 B2 M10", "K2 M7 B4 B6", deck: "M8")).Start().Play("K3 B2 K2  K7 M7  M8 B4");

        var summary = table.SentOf<EffectPlayed>().Select(played => played.EffectMessage).OfType<EndOfRoundEffect>().Single();

        Assert.That(
            summary.playerEntries!.Select(entry =>
                $"{entry.playerName}: {entry.tricksWon} for {entry.endOfRoundPoints}, {entry.treasuresTaken} taken, {entry.swapsMade} swapped, {table.Name(entry.cardsPlayed)}"),
            Is.EqualTo(["Ann: 2 for 6, 2 taken, 1 swapped, [K3 K7 M8 M10]", "Bob: 2 for 6, 0 taken, 0 swapped, [K2 M7 B4 B6]"]));
        // The 6 points for tricks and the 2 Treasures, which the summary lists separately.
        Assert.That(table.First.Points(), Is.EqualTo(8));
    }

    [Test]
    public void The_marked_player_leads_first_and_then_the_deal_alternates_whoever_wins([Values(0, 1)] int marked, [Values(1, 2, 3)] int seed)
    {
        var setup = TricksTable.Setup(seed, people: 2);
        // High enough for the game to last through the four rounds watched here.
        setup.victoryScore = 35;
        setup.tricksPlayers![marked].isFirstDealer = true;
        var table = new TricksTable(setup).Start();

        for (var round = 1; round <= 4; round++)
        {
            // In round 1 this is the marked player, whose opponent counts as the dealer;
            // afterwards the two swap every round.
            var leader = table.Match.Players[(marked + round - 1) % 2];
            Assert.That((table.Asked, table.Match.TricksPlaymat.CurrentDealer()), Is.EqualTo((leader, leader.Opponent)));
            while (table.Match.RoundNumber() == round)
                table.PlayAny();
        }
    }

    /// <summary>
    /// A 1 that loses its trick leads the next one, which is why Ann plays B1 right after K1 lost
    /// to K2. In the last case, the M6 of the second swap is the decree card she took with the
    /// first.
    /// </summary>
    [TestCase("K1 B1 M1", "K2 B2 M2", "K1 K2 B1 B2", "Ann lose_all_tricks, Ann play_all_swans")]
    [TestCase("K1 B1 M11", "K2 B2 M2", "K1 K2 B1 B2", "Ann last_trick_monarch")]
    [TestCase("K3 B3 K10", "K2 B2 B4", "K3 K10 K2 B3 M6 B2", "Ann quorl_swap_twice, Bob lose_all_tricks")]
    public void Feats_of_a_round_are_praised_at_its_end(string ann, string bob, string play, string praise) =>
        Assert.That(new TricksTable(TricksTable.Deal(ann, bob)).Start().Play(play).Achievements(), Is.EqualTo(praise.Split(", ")));

    /// <summary>
    /// Twelve tricks out of twelve are not praised as all tricks, but losing every trick is praised
    /// in a round of any length shown here.
    /// </summary>
    [TestCase(13, "Ann win_all_tricks, Bob lose_all_tricks")]
    [TestCase(12, "Bob lose_all_tricks")]
    public void All_tricks_are_thirteen(int cards, string praise)
    {
        var ann = "M2 M4 M6 M8 M10 K2 K4 K6 K8 K10 M7 K7 M9".Split()[..cards];
        // Bob has no M or K, so he can neither follow nor trump, and Ann wins every trick. His 1s
        // stand at the end because a losing 1 takes over the lead, which would upset the
        // alternating order built below.
        var bob = "B2 B4 B6 B8 B10 H2 H4 H6 H8 H10 B11 B1 H1".Split()[..cards];
        var table = new TricksTable(TricksTable.Deal(string.Join(" ", ann), string.Join(" ", bob), "M1", deckType: TricksDeckType.ExtraSuit));

        table.Start().Play(string.Join(" ", ann.Zip(bob, (lead, follow) => $"{lead} {follow}").SkipLast(1)));

        Assert.That(table.Achievements(), Is.EqualTo(praise.Split(", ")));
    }

    [Test]
    public void A_game_that_is_forced_over_finishes_the_trick_and_scores_the_round_as_it_stands()
    {
        var table = new TricksTable(TricksTable.Deal("K2 K4 K6", "B2 B4 B6")).Start();

        table.Match.forceGameOver = true;
        table.Play("K2 B2");

        // Each player still holds two cards, but the round is scored from the one finished trick.
        // The scores are looked up by round number, starting with 1.
        Assert.That(table.Results!.results!.Select(entry => entry.roundScores![1].tricksWon), Is.EqualTo([1, 0]));
        // The unplayed cards return to the deck as well.
        Assert.That(table.Match.TricksPlaymat.Deck.Children, Has.Count.EqualTo(33));
    }
}
