using ravirorade.vesk.data;
using tricks.vesk.enums;
using Vesk.data;
using static tricks.vesk.enums.TricksSuits;

namespace tricks.vesk.tutorialScripts;

/// <summary>The cards with which every word of the first tutorial comes true.</summary>
public static class TricksTutorial1Deal
{
    /// <summary>Makes a game of one person against the computer the first tutorial.</summary>
    public static TricksMatchInitData AsFirstTutorial(this TricksMatchInitData setup)
    {
        if (setup.tricksPlayers is not { Count: 2 } seats || seats[0].isHuman == seats[1].isHuman)
            throw new ArgumentException("The tutorial is for one person and the computer. Seat both first.");
        var (learner, computer) = seats[0].isHuman ? (seats[0], seats[1]) : (seats[1], seats[0]);

        learner.startingCards = [.. Cards(Bells, 1), .. Cards(Moons, 1, 3, 4, 5), .. Cards(Keys, 3, 4, 5, 6, 7, 8, 9, 11)];
        computer.startingCards = [.. Cards(Bells, 2, 4, 6, 8, 10, 11), .. Cards(Moons, 2, 6, 9, 10, 11), .. Cards(Keys, 1, 10)];
        // The decree card, and what the Woodcutter draws.
        setup.deckStacking = [new(7, Moons), new(2, Keys)];
        // Whoever counts as the last dealer leads.
        (learner.isFirstDealer, computer.isFirstDealer) = (false, true);

        setup.scenarioName = TricksTutorial1Script.ScenarioName;
        (setup.options ??= [])[JYGameOptions.MatchType] = ZOVMatchTypes.TutorialType;
        return setup;
    }

    private static IEnumerable<StartingCard> Cards(TricksSuits suit, params int[] ranks) => ranks.Select(rank => new StartingCard(rank, suit));
}
