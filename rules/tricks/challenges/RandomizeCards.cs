using tricks.vesk.enums;
using Utils;

namespace tricks.vesk.actions.challenges;

/// <summary>Turns each card into another one out of a pool, and no two into the same as long as the pool lasts.</summary>
/// <param name="validCardsGen">Gives a fresh pool.</param>
public sealed class RandomizeCards(TricksEntity[] toRandomize, Func<StartingCard?[]> validCardsGen, TricksMatch m) : InstantTricksAction(m)
{
    public static StartingCard?[] MatchingSuitButNotEnemyHandCards(TricksMatch match, TricksSuits suit, TricksPlayer enemy) =>
        NotInHandOf(enemy, match.StartingDeckCards.Where(face => face.suit == suit));

    public static StartingCard?[] MatchingRankButNotEnemyHandCards(TricksMatch match, int rank, TricksPlayer enemy) =>
        NotInHandOf(enemy, match.StartingDeckCards.Where(face => face.rank == rank));

    private static StartingCard?[] NotInHandOf(TricksPlayer enemy, IEnumerable<StartingCard> faces) =>
        [.. faces.Except(enemy.Hand.Children.Select(card => new StartingCard(card)))];

    protected override void Do()
    {
        // Drawn even for no cards, or the rest of the game would differ.
        var pool = ShuffledPool();
        var transformations = new List<TransformCard>(toRandomize.Length);
        foreach (var card in toRandomize)
        {
            if (pool.Count == 0)
                pool = ShuffledPool();
            if (pool.Count == 0)
                continue;

            // Where only its own face is left, the card keeps it.
            var face = pool[Math.Max(0, pool.FindIndex(other => !other.Matches(card)))];
            pool.RemoveAll(face.Equals);
            transformations.Add(new TransformCard(card, face, TricksMatch));
        }
        transformations.ForEach(RunNow);
    }

    private List<StartingCard> ShuffledPool()
    {
        var faces = validCardsGen();
        ListUtil.Shuffle(faces, 0, Match.Random.Next());
        return [.. faces.OfType<StartingCard>()];
    }
}
