using Vesk.entities;

namespace tricks.vesk.ai;

// Where the cards of this round went, as far as the player could see it.
public sealed partial class TricksAIProfile
{
    /// <summary>Weaker opponents forget at once.</summary>
    private bool HasLongTermMemory => player.playerInitData is { aiLevel: >= 2 };

    private readonly List<Entity> knownInTakenTricks = [];
    private readonly List<Entity> knownInDeck = [];
    private readonly List<Entity> knownInEnemyHand = [];
    private readonly List<Entity> knownNotInEnemyHand = [];

    /// <summary>For each round the tricks won, and those expected at its first decision.</summary>
    public List<(int actual, int expected)> expectationErrors { get; } = [];

    public void recordTakenTrickCards(params ReadOnlySpan<Entity> cards)
    {
        if (HasLongTermMemory)
            knownInTakenTricks.AddRange(cards);
    }

    /// <summary>The player itself put the card there.</summary>
    public void recordMovedToDeck(Entity card)
    {
        if (HasLongTermMemory)
            knownInDeck.Add(card);
    }

    public void recordMovedUnknownFromEnemyHand()
    {
        if (HasLongTermMemory)
            knownInEnemyHand.Clear();
    }

    public void recordMovedUnknownToEnemyHand()
    {
        if (HasLongTermMemory)
            knownNotInEnemyHand.Clear();
    }

    public void recordMovedToEnemyHand(Entity card)
    {
        if (!HasLongTermMemory)
            return;
        knownInEnemyHand.Add(card);
        knownNotInEnemyHand.Remove(card);
    }

    public void recordMovedFromEnemyHandIntoPlay(Entity card)
    {
        if (!HasLongTermMemory)
            return;
        knownInEnemyHand.Remove(card);
        knownNotInEnemyHand.Add(card);
        if (player.PlayArea.Children is [var lead, ..] && lead.Suit() != card.Suit())
            RecordThatEnemyHasNone(lead.Suit());
    }

    private void RecordThatEnemyHasNone(enums.TricksSuits suit)
    {
        knownInEnemyHand.RemoveAll(card => card.Suit() == suit);
        foreach (var entity in tricksMatch.Entities.Values)
        {
            if (entity is TricksEntity card && card.Suit == suit)
                knownNotInEnemyHand.Add(card);
        }
    }

    public void clearKnownsForNextRound()
    {
        knownInTakenTricks.Clear();
        knownInDeck.Clear();
        knownInEnemyHand.Clear();
        knownNotInEnemyHand.Clear();
    }
}
