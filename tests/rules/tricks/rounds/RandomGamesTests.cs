/*
 * Plays two hundred seeded games to their end, once with and once without listeners, and compares
 * a description of the points and rounds of each. Equal results show that sending messages does
 * not disturb the course of a game. Play also checks that a finished game leaves no action waiting
 * and all 33 cards in the deck.
 */
using tricks.vesk;
using tricks.vesk.networking;

namespace Tests.Rounds;

/// <summary>Whole games between players who answer at random.</summary>
public class RandomGamesTests
{
    [Test]
    public void A_seed_gives_the_same_game_whether_or_not_anybody_watches()
    {
        var watched = new string[200];
        var unwatched = new string[200];
        // Each run has its own tables and writes to its own index, so the arrays need no lock.
        Parallel.For(0, 200, seed =>
        {
            watched[seed] = Play(1 + seed, listens: true);
            unwatched[seed] = Play(1 + seed, listens: false);
        });

        Assert.That(unwatched, Is.EqualTo(watched));
        // If games did not depend on their seed, the comparison above would prove little.
        Assert.That(watched.Distinct().Count(), Is.EqualTo(200));
    }

    private static string Play(int seed, bool listens)
    {
        var table = new TricksTable(TricksTable.Setup(seed), listens).Start();
        Assert.That(table.Error.Succeeded);
        Assert.That(table.Match.GetThread("match").IsEmpty, table.Match.GetThread("match").DebugInfo());
        Assert.That(table.Match.TricksPlaymat.Deck.Children, Has.Count.EqualTo(33));
        Assert.That(table.SentOf<TricksGameResults>().Count(), Is.EqualTo(listens ? 1 : 0));
        return string.Join("; ", table.Match.Players.Select(RoundsOf));
    }

    private static string RoundsOf(TricksPlayer player) => player.Points() + ": " + string.Join(
        ", ", player.EachRoundResults().Select(round => $"{round.Key} {round.Value.tricksWon} {round.Value.treasuresTaken} {round.Value.swapsMade}"));
}
