namespace Benchmarks.rules;

/// <summary>
/// The least that a round can cost: 33 cards as numbers, shuffled and dealt, a trump, suits followed at random, tricks
/// awarded and scored. No powers, no messages, no saves, nobody to ask.
/// </summary>
public sealed class BareRound(int seed)
{
    private const int Ranks = 11;
    private const int Tricks = 13;
    private static readonly int[] Points = [6, 6, 6, 6, 1, 2, 3, 6, 6, 6, 0, 0, 0, 0];

    private readonly Random random = new(seed);

    /// <summary>The first hand, the second hand, the trump card, the rest.</summary>
    private readonly int[] deck = [.. Enumerable.Range(0, 3 * Ranks)];
    private readonly int[] following = new int[Tricks];

    /// <summary>The points of both players together.</summary>
    public int Play()
    {
        random.Shuffle(deck);
        var trump = deck[2 * Tricks] / Ranks;
        var (leader, tricksOfSecond) = (0, 0);
        for (var cards = Tricks; cards > 0; cards--)
        {
            var lead = Take(leader, random.Next(cards), cards);
            var follow = Take(1 - leader, PlaceToFollow(1 - leader, lead / Ranks, cards), cards);
            if (follow / Ranks == lead / Ranks ? follow > lead : follow / Ranks == trump)
                leader = 1 - leader;
            tricksOfSecond += leader;
        }
        return Points[tricksOfSecond] + Points[Tricks - tricksOfSecond];
    }

    private int PlaceToFollow(int player, int suit, int cards)
    {
        var count = 0;
        for (var place = 0; place < cards; place++)
        {
            if (deck[player * Tricks + place] / Ranks == suit)
                following[count++] = place;
        }
        return count == 0 ? random.Next(cards) : following[random.Next(count)];
    }

    /// <summary>The card goes behind what is left of the hand.</summary>
    private int Take(int player, int place, int cards)
    {
        var (taken, last) = (player * Tricks + place, player * Tricks + cards - 1);
        (deck[taken], deck[last]) = (deck[last], deck[taken]);
        return deck[last];
    }
}
