using Vesk.entities;

namespace tricks.vesk;

/// <summary>Takes wanted cards out of a deck, so that no two wishes get the same card.</summary>
internal sealed class StackedCards(Entity deck)
{
    private readonly List<TricksEntity> pool = [.. deck.Children.OfType<TricksEntity>()];

    /// <summary>What nobody wished for, in the order of the deck.</summary>
    public IReadOnlyList<TricksEntity> Rest => pool;

    /// <summary>The cards in the order of the wishes. One that the deck lacks is logged and left out.</summary>
    public List<TricksEntity> Take(List<StartingCard> wanted)
    {
        var taken = new List<TricksEntity>(wanted.Count);
        foreach (var face in wanted)
        {
            var index = pool.FindIndex(face.Matches);
            if (index < 0)
            {
                Logging.Debug.LogError($"No matching card found in the deck for desired card {face}");
                continue;
            }
            taken.Add(pool[index]);
            pool.RemoveAt(index);
        }
        return taken;
    }
}
