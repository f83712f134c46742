using Tricks.Solo;
using tricks.vesk;
using tricks.vesk.enums;

namespace Tests;

/// <summary>A game for every seed: against the computer, for two or the tutorial, with any deck, score chart, rule set and way to win.</summary>
public static class RandomSetups
{
    /// <summary>The seed tells the kind at a glance: one that ends in 0 is the tutorial, in 1 to 3 a game for two.</summary>
    public static TricksMatchInitData Of(int seed)
    {
        var random = new Random(seed);
        var setup = (seed % 10) switch
        {
            0 => Setups.Tutorial(),
            <= 3 => Varied(Setups.PassAndPlay(), random),
            _ => Varied(Setups.Solo(), random),
        };
        setup.randomSeed = seed;
        return setup;
    }

    private static TricksMatchInitData Varied(TricksMatchInitData setup, Random random)
    {
        setup.victoryScore = (random.OnceIn(4) ? random.OneOf<TricksGameLength>() : TricksGameLength.Short).PointsForGameLength();
        setup.DeckType = random.OneOf<TricksDeckType>();
        setup.RuleSet = random.OnceIn(3) ? [random.OneOf<TricksRuleSet>()] : [];

        // With a small deck, a chart that pays only for many tricks would make a game of hundreds of rounds.
        var cards = Math.Min(13, (setup.DeckType.StartingDeckCards().Count - 1) / 2);
        setup.scoreChart = random.OnceIn(2) ? TricksScoreChart.Standard : random.OneOf<TricksScoreChart>();
        (setup.scoreChart, setup.numCardsToDeal) = setup.scoreChart switch
        {
            TricksScoreChart.Meek => (setup.scoreChart, 7),
            TricksScoreChart.MeekHeroic => (setup.scoreChart, 5),
            TricksScoreChart.OnlyVictorious when cards < 13 => (TricksScoreChart.Standard, cards),
            _ => (setup.scoreChart, cards),
        };

        // Without Treasures this chart pays in one round of thirty.
        if (setup is { scoreChart: TricksScoreChart.OnlyHumble, DeckType: TricksDeckType.GiftsReplaceTreasures })
            setup.victoryScore = 6;

        if (setup.tricksPlayers is [var person, { isHuman: false } computer])
            (person.winCondition, computer.aiLevel) = (random.OneOf<TricksWinCondition>(), random.Next(1, 4));
        return setup;
    }
}
