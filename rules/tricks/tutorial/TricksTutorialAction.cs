using tricks.vesk.enums;
using Vesk.entities;
using Vesk.tutorialScripts;

namespace tricks.vesk.tutorialScripts;

/// <summary>A step of a tutorial that can point at cards and piles. What isn't there, it doesn't point at.</summary>
public sealed class TricksTutorialAction : TutorialAction
{
    /// <summary>Finds the card wherever it lies: in a resumed game it has long left the deck.</summary>
    public TricksTutorialAction AddCard(int rank, TricksSuits suit, TricksMatch match) =>
        PointAt(match.Cards.Find(card => card.Rank == rank && card.Suit == suit));

    public TricksTutorialAction AddTakenTricks(TricksPlayer? player) => PointAt(player?.TakenTricks);

    private TricksTutorialAction PointAt(Entity? entity)
    {
        if (entity is not null)
            AddEntity(entity);
        return this;
    }
}
