/*
 * Checks the setup of a match and throws an ArgumentException with a readable reason at the first
 * problem. Simple rules come first: two seats, different accounts, known enum values. Then the
 * number of cards dealt is held against the score chart, the deck and the certain starting cards.
 * Last it asks whether either player could win at all.
 */
using tricks.vesk.enums;

namespace tricks.vesk;

/// <summary>Finds out before a game begins that it couldn't be played to its end.</summary>
internal static class SetupCheck
{
    public static void ThrowIfUnplayable(TricksMatchInitData setup)
    {
        if (setup.tricksPlayers is not [var first, var second] players)
            throw new ArgumentException("A match needs two players. Add them with AddTricksPlayer.");
        if (first.accountID == second.accountID)
            throw new ArgumentException($"Both players have the account {first.accountID}. Each needs one of their own.");

        // An enum variable can hold a number that has no name. These checks come before the chart
        // and win conditions are used below. An unknown DeckType is caught by StartingDeckCards,
        // which throws by itself.
        RequireKnown(setup.scoreChart);
        RequireKnown(first.winCondition);
        RequireKnown(second.winCondition);

        var cards = setup.CardsPerPlayer;
        if (TricksScoreChartUtils.MostTricks(setup.scoreChart) is var highest && cards > highest)
            throw new ArgumentException($"The score chart {setup.scoreChart} ends at {highest} tricks, but each player is dealt {cards} cards.");

        // One more is the decree card.
        var deck = setup.DeckType.StartingDeckCards().Count;
        // The 15 cards of OnlyOneThroughFive allow 7 for each player, as 2 × 7 + 1 = 15. With 8
        // each it would take 17.
        if (players.Count * cards + 1 > deck)
            throw new ArgumentException($"The deck {setup.DeckType} has {deck} cards, too few to deal {cards} to each player.");

        if (players.Find(player => player.startingCards.Count > cards) is { } seat)
            throw new ArgumentException($"{seat.name} is to start with {seat.startingCards.Count} certain cards, but is dealt only {cards}.");

        // Throws only if both players are stuck. One who can still win is enough for a game.
        if (WhyNeverWins(first, setup) is { } reason && WhyNeverWins(second, setup) is { } other)
            throw new ArgumentException($"Nobody can win this game. The first player {reason}. The second {other}.");
    }

    /// <summary>
    /// Gives the end of a sentence that begins with the player, or null if nothing here rules out a
    /// win.
    /// </summary>
    private static string? WhyNeverWins(TricksPlayerMatchInitData seat, TricksMatchInitData setup)
    {
        var needsTreasures = seat.winCondition is TricksWinCondition.AlsoRequire5Treasures or TricksWinCondition.AlsoRequire7Treasures;
        // Where tricks pay nothing, the opponent earns nothing, and that is enough for this condition.
        var needsPoints = seat.startingPoints < setup.victoryScore && seat.winCondition != TricksWinCondition.AlsoOpponentEarned0Points;
        // With OnlyVictorious this is 7. If 6 cards are dealt and the deck has no Treasures, a
        // player who still needs points can't get any.
        var fewest = setup.scoreChart.FewestTricksThatPay();

        if (needsTreasures && !HasTreasures(setup.DeckType))
            return $"needs Treasures, but the deck {setup.DeckType} has none";
        if (needsPoints && setup.CardsPerPlayer < fewest && !HasTreasures(setup.DeckType))
            return $"gets no points: {setup.scoreChart} pays from {fewest} tricks on, with {setup.CardsPerPlayer} cards dealt and no Treasures";
        return null;
    }

    private static bool HasTreasures(TricksDeckType deck) => deck.StartingDeckCards().Any(card => card is (_, _, RankCards.Treasure));

    private static void RequireKnown<T>(T rule) where T : struct, Enum
    {
        if (!Enum.IsDefined(rule))
            throw new ArgumentException($"There is no {typeof(T).Name} {rule}.");
    }

    /// <summary>
    /// The 0 for other charts switches the points check off, since no number of cards dealt lies
    /// below it.
    /// </summary>
    private static int FewestTricksThatPay(this TricksScoreChart chart) => chart switch
    {
        TricksScoreChart.OnlyVictorious => 7,
        TricksScoreChart.OnlyDefeatedVictorious => 4,
        _ => 0,
    };
}
