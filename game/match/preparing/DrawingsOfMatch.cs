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
        var deck = playmat.Setup().DeckType.StartingDeckCards().ToList();
        var faces = deck.ConvertAll(FaceOf);
        prepared.Keep([CardPictures.Back, .. faces, .. deck.SelectMany(GuisesOf)], CardLook.Size, CardRenderer.Shadow);
        prepared.Keep(faces, ForReading);
        prepared.Keep(TricksEntities.Find().Players.Select(PlayerFigures.Medallion), RoundSide.MedallionSize);
    }

    private static IEnumerable<Sprite> GuisesOf(StartingCard card) => card.ArchID != tricks.vesk.RankCards.Witch.archID
        ? []
        : from trump in (TricksSuits[])[TricksSuits.Bells, TricksSuits.Keys, TricksSuits.Moons] where trump != card.suit select CardPictures.LoneWitch(card.suit, trump);

    private static Sprite FaceOf(StartingCard card) =>
        CardPictures.Face(card.suit, card.rank, card.altArchetypeID == tricks.vesk.RankCards.Gift.archID ? CardPictures.Gift : null);
}
