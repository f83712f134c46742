/*
 * Plays undisturbed matches of each kind through PlayToTheEnd, which compares mirror, piles and
 * pool with the rules' result, and checks that sequences without a move cost no frame.
 */
using tricks.vesk;

namespace Tests;

public class WholeMatchesTests : PlainTableTest
{
    [TestCase(MatchKind.AgainstTheComputer, TricksSequenceNames.AssignTricksWinner)]
    [TestCase(MatchKind.TwoPeople, "PassToPlayer")]
    [TestCase(MatchKind.Gifts, TricksSequenceNames.AssignTricksWinner)]
    [TestCase(MatchKind.ChangingHand, TricksSequenceNames.SortHand)]
    public void Mirror_and_piles_follow_a_match_of_several_rounds(MatchKind kind, string typicalSequence)
    {
        Lay(kind, victoryScore: 10);

        // Proves that the match contains what its case is about; a missing sequence would give -1.
        Assert.That(Match.IndexOf(typicalSequence), Is.Positive);
        PlayToTheEnd();
    }

    [Test, Explicit("Takes minutes. Run it after a change to sequences, piles or flights.")]
    public void So_do_they_in_hundreds_of_games_at_any_pace([Values] MatchKind kind)
    {
        float[] frameLengths = [1 / 60f, 1 / 30f, 1 / 7f, 1, 1];
        for (var seed = 0; seed < 60; seed++)
        {
            Lay(kind, seed, victoryScore: 21);
            (Host.FrameLength, Host.SkipsAnimations) = (frameLengths[seed % 5], seed % 5 == 4);
            Assert.That(() => PlayToTheEnd(), Throws.Nothing, $"Seed {seed}");
        }
    }

    [Test]
    public void What_lies_between_two_moves_takes_no_frame()
    {
        Lay(MatchKind.TwoPeople);
        // The widest gap between neighbouring moves: 3, 5 and 20 would give 5 and 20.
        var (first, next) = Match.Moves().Zip(Match.Moves().Skip(1)).MaxBy(pair => pair.Second - pair.First);
        SkipTo(first + 1);

        EnqueueUpTo(next);

        Assert.That(next - first, Is.GreaterThan(10));
        Assert.That(Queue.Active, Is.False);
    }
}
