using tricks.vesk;
using tricks.vesk.enums;

namespace Tests.Matches;

public class SetupCheckTests
{
    private static IEnumerable<TestCaseData> Unplayable()
    {
        yield return Case("ends at 7 tricks", setup => (setup.scoreChart, setup.numCardsToDeal) = (TricksScoreChart.Meek, 8));
        yield return Case("dealt 13 cards", setup => (setup.scoreChart, setup.numCardsToDeal) = (TricksScoreChart.Meek, 0));
        yield return Case("ends at 5 tricks", setup => (setup.scoreChart, setup.numCardsToDeal) = (TricksScoreChart.MeekHeroic, 6));
        yield return Case("ends at 13 tricks", setup => setup.numCardsToDeal = 14);
        yield return Case("too few", setup => (setup.DeckType, setup.numCardsToDeal) = (TricksDeckType.OnlyOneThroughFive, 8));
        yield return Case("Bob is to start with 3", setup => (setup.numCardsToDeal, setup.tricksPlayers![1].startingCards) = (2, Cards.Parse("K1 K2 K3")));
        yield return Case("two players", setup => setup.tricksPlayers!.RemoveAt(1));
        yield return Case("Both players", setup => setup.tricksPlayers![1].accountID = setup.tricksPlayers[0].accountID);
        yield return Case("no TricksScoreChart 9", setup => setup.scoreChart = (TricksScoreChart)9);
        yield return Case("no TricksWinCondition 5", setup => setup.tricksPlayers![1].winCondition = (TricksWinCondition)5);
        yield return Case("no such deck", setup => setup.DeckType = (TricksDeckType)99);
        yield return Case("needs Treasures", setup =>
        {
            setup.DeckType = TricksDeckType.GiftsReplaceTreasures;
            setup.tricksPlayers![0].winCondition = TricksWinCondition.AlsoRequire5Treasures;
            setup.tricksPlayers[1].winCondition = TricksWinCondition.AlsoRequire7Treasures;
        });
        yield return Case("pays from 7 tricks on", setup =>
            (setup.scoreChart, setup.DeckType, setup.numCardsToDeal) = (TricksScoreChart.OnlyVictorious, TricksDeckType.OnlyOneThroughFive, 6));
        yield return Case("pays from 4 tricks on", setup =>
            (setup.scoreChart, setup.DeckType, setup.numCardsToDeal) =
                (TricksScoreChart.OnlyDefeatedVictorious, TricksDeckType.OnlyOneThroughFive, 3));

        static TestCaseData Case(string reason, Action<TricksMatchInitData> spoil) => new TestCaseData(reason, spoil).SetArgDisplayNames(reason);
    }

    [TestCaseSource(nameof(Unplayable))]
    public void A_game_that_could_not_be_played_to_its_end_is_refused_with_the_reason(string reason, Action<TricksMatchInitData> spoil)
    {
        var setup = TricksTable.Setup();
        spoil(setup);

        Assert.That(() => new TricksMatch().Configure(setup), Throws.InstanceOf<ArgumentException>().With.Message.Contains(reason));
    }

    [TestCase(TricksScoreChart.OnlyVictorious, TricksDeckType.OnlyOneThroughFive, 7, TricksWinCondition.Standard, 0)]
    [TestCase(TricksScoreChart.OnlyDefeatedVictorious, TricksDeckType.OnlyOneThroughFive, 4, TricksWinCondition.Standard, 0)]
    [TestCase(TricksScoreChart.OnlyVictorious, TricksDeckType.Standard, 6, TricksWinCondition.AlsoRequire7Treasures, 0)]
    [TestCase(TricksScoreChart.Standard, TricksDeckType.OnlyOneThroughFive, 6, TricksWinCondition.AlsoRequire7Treasures, 0)]
    [TestCase(TricksScoreChart.OnlyVictorious, TricksDeckType.OnlyOneThroughFive, 6, TricksWinCondition.AlsoOpponentEarned0Points, 0)]
    [TestCase(TricksScoreChart.OnlyVictorious, TricksDeckType.OnlyOneThroughFive, 6, TricksWinCondition.AlsoNeedOneHumbleRound, 21)]
    public void One_way_to_win_for_one_player_is_enough(
        TricksScoreChart chart, TricksDeckType deck, int cards, TricksWinCondition condition, int points)
    {
        var setup = TricksTable.Setup();
        (setup.scoreChart, setup.DeckType, setup.numCardsToDeal) = (chart, deck, cards);
        (setup.tricksPlayers![0].winCondition, setup.tricksPlayers[0].startingPoints) = (condition, points);

        Assert.That(new TricksTable(setup).Start().Results, Is.Not.Null);
    }

    [TestCase(TricksScoreChart.Meek, TricksDeckType.OnlyOneThroughSeven, 7)]
    [TestCase(TricksScoreChart.MeekHeroic, TricksDeckType.OnlyOneThroughFive, 5)]
    [TestCase(TricksScoreChart.Standard, TricksDeckType.OnlyOneThroughFive, 7)]
    [TestCase(TricksScoreChart.Standard, TricksDeckType.ExtraSuit, 0)]
    public void The_most_that_is_allowed_plays_to_its_end(TricksScoreChart chart, TricksDeckType deck, int cards)
    {
        for (var seed = 1; seed <= 20; seed++)
        {
            var setup = TricksTable.Setup(seed, people: 2);
            (setup.scoreChart, setup.DeckType, setup.numCardsToDeal) = (chart, deck, cards);

            Assert.That(new TricksTable(setup).Start().PlayOn().Results, Is.Not.Null);
        }
    }
}
