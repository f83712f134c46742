using marro;
using Stage;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;

namespace Tricks.Matches;

/// <summary>On the playmat's view: as soon as the deck and the players are known, other threads paint what the match will show of them.</summary>
internal sealed class DrawingsOfMatch : Observer
{
    /// <summary>A little less than the large view, which is crisp a frame later: that takes half the memory.</summary>
    private static readonly Vector2 ForReading = LargeCard.Size * 0.92f;

    private bool isOrdered;

    public override void DirtyUpdate()
    {
        if (isOrdered || parent?.data is not { } playmat)
            return;
        isOrdered = true;

        // In the order in which they are needed.
        var prepared = Get<PreparedDrawings>()!;
        var faces = playmat.Setup().DeckType.StartingDeckCards().Select(FaceOf).ToList();
        prepared.Keep([CardPictures.Back, .. faces], CardLook.Size, CardRenderer.Shadow);
        prepared.Keep(faces, ForReading);
        prepared.Keep(TricksEntities.Find().Players.Select(PlayerFigures.Medallion), RoundSide.MedallionSize);
    }

    private static Sprite FaceOf(StartingCard card) =>
        CardPictures.Face(card.suit, card.rank, card.altArchetypeID == tricks.vesk.RankCards.Gift.archID ? CardPictures.Gift : null);
}
