using tricks.vesk.enums;
using Vesk.entities;

namespace tricks.vesk.ai;

// Where the cards of this round went, as far as the player could see it. It never looks into the other hand or the deck, and
// none of this is saved with the game.
public sealed partial class TricksAIProfile
{
    private readonly CardTally knownInEnemyHand = new();
    private readonly CardTally knownNotInEnemyHand = new();
    private CardSet knownInTakenTricks;
    private CardSet knownInDeck;

    /// <summary>For each round the tricks won, and those expected at its first decision.</summary>
    public List<(int actual, int expected)> expectationErrors { get; } = [];

    private List<TricksEntity> AllCardsInGame => tricksMatch.Cards;

    private CardSet AccountedForOutsideOfEnemyHand =>
        CardSet.In(player.Hand) | CardSet.In(player.PlayArea) | CardSet.In(EnemyPlayer.PlayArea)
        | CardSet.In(tricksMatch.TricksPlaymat.Decree) | knownNotInEnemyHand.Cards | knownInTakenTricks | knownInDeck;

    public List<TricksEntity> PossibleEnemyHandCards
    {
        get
        {
            var elsewhere = AccountedForOutsideOfEnemyHand;
            return AllCardsInGame.FindAll(card => !elsewhere.Contains(card));
        }
    }

    /// <summary>Whether the other player holds such a card at least as likely as not.</summary>
    public bool SuspectEnemyHandHas(Func<TricksEntity, bool> test)
    {
        var elsewhere = AccountedForOutsideOfEnemyHand;
        var (passing, possible) = (0, 0);
        foreach (var card in AllCardsInGame)
        {
            var passes = test(card);
            if (passes && knownInEnemyHand.Cards.Contains(card))
                return true;
            if (elsewhere.Contains(card))
                continue;
            possible++;
            if (passes)
                passing++;
        }
        return NoReplacementAtLeastOneChance(passing, possible, EnemyPlayer.Hand.Children.Count) >= 0.5;
    }

    /// <summary>The chance that so many cards, drawn without putting any back, include one of the wanted.</summary>
    public static double NoReplacementAtLeastOneChance(int positiveOutcomes, int totalOutcomes, int remainingAttempts)
    {
        if (remainingAttempts == 0 || positiveOutcomes == 0)
            return 0;
        // Gifts aren't remembered, so the other player may hold more cards than seem possible.
        if (totalOutcomes < remainingAttempts)
            return 1;

        var chance = (double)positiveOutcomes / totalOutcomes;
        return chance + (1 - chance) * NoReplacementAtLeastOneChance(positiveOutcomes, totalOutcomes - 1, remainingAttempts - 1);
    }

    public void recordTakenTrickCards(params ReadOnlySpan<Entity> cards)
    {
        if (!constants.HasLongTermMemory)
            return;
        foreach (var card in cards)
            knownInTakenTricks = knownInTakenTricks.With(card);
    }

    /// <summary>The player itself put the card there.</summary>
    public void recordMovedToDeck(Entity card)
    {
        if (constants.HasLongTermMemory)
            knownInDeck = knownInDeck.With(card);
    }

    public void recordMovedUnknownFromEnemyHand() => knownInEnemyHand.Clear();
    public void recordMovedUnknownToEnemyHand() => knownNotInEnemyHand.Clear();

    public void recordMovedToEnemyHand(Entity card)
    {
        if (!constants.HasLongTermMemory)
            return;
        knownInEnemyHand.Add(card);
        knownNotInEnemyHand.RemoveOnce(card);
    }

    public void recordMovedFromEnemyHandIntoPlay(Entity card)
    {
        if (!constants.HasLongTermMemory)
            return;
        knownInEnemyHand.RemoveOnce(card);
        knownNotInEnemyHand.Add(card);
        if (player.PlayArea.Children is [var lead, ..] && lead.Suit() != card.Suit())
            RecordThatEnemyHasNone(lead.Suit());
    }

    private void RecordThatEnemyHasNone(TricksSuits suit)
    {
        foreach (var card in AllCardsInGame)
        {
            if (card.Suit != suit)
                continue;
            knownInEnemyHand.RemoveAll(card);
            knownNotInEnemyHand.Add(card);
        }
    }

    /// <summary>To be called while the player's tricks are still counted.</summary>
    public void clearKnownsForNextRound()
    {
        if (plannedGoals.TryGetValue(0, out var firstPlan))
            expectationErrors.Add((player.Tricks(), firstPlan.ExpectedTricks));
        plannedGoals.Clear();
        knownInTakenTricks = knownInDeck = default;
        knownInEnemyHand.Clear();
        knownNotInEnemyHand.Clear();
    }
}
