/*
 * Plays whole games between computers and checks that they end, repeat for a seed and depend on
 * the level. Play builds a setup, lets the caller change it, runs the match to its end and returns
 * it. CardsOf turns a match into text, so that two games can be compared card by card.
 */
using tricks.vesk;
using tricks.vesk.enums;
using Vesk;

namespace Tests.Opponent;

/// <summary>Whole games between computer opponents. The benchmark "opponents" plays many more.</summary>
public class OpponentGamesTests
{
    private const int Novice = 1;
    private const int Hard = 3;
    private const int OtherHard = 4;

    /// <summary>
    /// The index gives both levels: game 7 sets level 2 against level 1 with the seed 8. The 25
    /// pairs get 80 games each, and Play itself asserts that they end.
    /// </summary>
    [Test]
    public void Every_level_plays_every_other_to_the_end() =>
        Parallel.For(0, 2000, game => Play(game % 5, game / 5 % 5, seed: 1 + game));

    [Test]
    public void Hard_beats_Novice()
    {
        var wins = ParallelEnumerable.Range(1, 1000).Count(seed =>
        {
            var match = Play(Hard, Novice, seed);
            // Above zero means that the first seat, here Hard, ranks higher. The seeds are fixed,
            // so the count doesn't vary by chance from run to run.
            return match.WinnerOrdering.Compare(match.Players[0], match.Players[1]) > 0;
        });

        // Equal players would get this far once in a hundred and fifty tries.
        Assert.That(wins, Is.GreaterThanOrEqualTo(540));
    }

    [Test]
    public void A_seed_repeats_a_game_card_by_card([Range(0, 3)] int level)
    {
        var games = Enumerable.Range(1, 10).Select(seed => CardsOf(Play(level, Hard, seed))).ToList();

        // The second seat has another level number here but must play the same cards as Hard.
        Assert.That(Enumerable.Range(1, 10).Select(seed => CardsOf(Play(level, OtherHard, seed))), Is.EqualTo(games));
        // Without this, a game that ignored its seed would pass as well.
        Assert.That(games, Is.Unique);
    }

    [TestCase(TricksScoreChart.Meek, TricksDeckType.OnlyOneThroughSeven, 7)]
    [TestCase(TricksScoreChart.MeekHeroic, TricksDeckType.OnlyOneThroughFive, 5)]
    [TestCase(TricksScoreChart.DarkWoods, TricksDeckType.ExtraSuit, 13)]
    [TestCase(TricksScoreChart.OnlyDefeatedVictorious, TricksDeckType.GiftsReplaceTreasures, 0)]
    public void It_plans_every_round_whatever_the_chart_and_the_deck(TricksScoreChart chart, TricksDeckType deck, int cards)
    {
        for (var seed = 1; seed <= 40; seed++)
        {
            var match = Play(Hard, Hard, seed, setup => (setup.scoreChart, setup.DeckType, setup.numCardsToDeal) = (chart, deck, cards));

            foreach (var player in match.Players)
            {
                var tricks = player.EachRoundResults().Values.Select(round => round.tricksWon);
                // The profile must hold one entry for each round, in order, with the tricks really
                // won. A round without a plan would make the lists differ in length.
                Assert.That(player.aiProfile.expectationErrors.Select(round => round.actual), Is.EqualTo(tricks));
            }
        }
    }

    [Test]
    public void An_unknown_level_is_logged_and_plays_as_Normal()
    {
        // Level 9 must play the same cards as level 2, and the log may hold the error only once
        // for the whole game.
        Assert.That(CardsOf(Play(9, Hard, seed: 1)), Is.EqualTo(CardsOf(Play(2, Hard, seed: 1))));
        Assert.That(LoggedErrors.Take(), Is.EqualTo(new[] { "Unknown AI Level 9" }));
    }

    [Test]
    public void Its_thoughts_are_put_into_words_only_for_a_reader_and_change_nothing([Values] bool isRead)
    {
        var (match, computers) = (new ListeningMatch { AILogging = isRead }, new QueuedRunner());
        // The runner is set before the match starts, so the computers' work waits in the queue
        // until RunAll.
        match.Runner = computers;
        match.Configure(Setup(Hard, Hard, seed: 1));
        match.Start();
        computers.RunAll();

        Assert.That(CardsOf(match), Is.EqualTo(CardsOf(Play(Hard, Hard, seed: 1))));
        Assert.That(match.Thoughts, isRead ? Has.Some.Match("^<color=brown>AI selecting with goals Victorious, Win, 7 for .*</color>$") : Is.Empty);
    }

    private static TricksMatchInitData Setup(int firstLevel, int secondLevel, int seed)
    {
        var setup = TricksTable.Setup(seed);
        (setup.tricksPlayers![0].aiLevel, setup.tricksPlayers[1].aiLevel) = (firstLevel, secondLevel);
        return setup;
    }

    private static TricksMatch Play(int firstLevel, int secondLevel, int seed, Action<TricksMatchInitData>? change = null)
    {
        var setup = Setup(firstLevel, secondLevel, seed);
        change?.Invoke(setup);

        var match = new TricksTable(setup, listens: false).Start().Match;
        // A game can be over while actions are still waiting, so the thread must be empty too. The
        // seed in the message lets a failure be repeated.
        Assert.That(match.IsGameOver() && match.GetThread("match").IsEmpty, $"The game with the seed {seed} didn't end.");
        return match;
    }

    /// <summary>
    /// Cards are listed by player and then by round, not in the order in which the two took turns.
    /// </summary>
    private static string CardsOf(TricksMatch match) => string.Join(", ",
        from player in match.Players
        from round in player.EachRoundResults().Values
        from card in round.cardsPlayed!
        select match.Entities[card]);

    private sealed class ListeningMatch : TricksMatch
    {
        public List<string> Thoughts { get; } = [];

        /// <summary>
        /// Returning no actions keeps the listening from adding anything to the game.
        /// </summary>
        public override IEnumerable<Vesk.actions.Action> AILog(TricksPlayer player, string text)
        {
            Thoughts.Add(text);
            return [];
        }
    }
}
