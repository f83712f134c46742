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
    private bool isOrdered;

    public override void DirtyUpdate()
    {
        if (isOrdered || parent?.data is not { } playmat)
            return;
        isOrdered = true;

        // In the order in which they are needed.
        var prepared = Get<PreparedDrawings>()!;
        var deck = playmat.Setup().DeckType.StartingDeckCards().ToList();
        prepared.Keep([CardPictures.Back, .. deck.Select(FaceOf), .. deck.SelectMany(GuisesOf)], CardLook.Size, CardRenderer.Shadow);
        prepared.Keep(TricksEntities.Find().Players.Select(PlayerFigures.Medallion), RoundSide.MedallionSize);
    }

    private static IEnumerable<Sprite> GuisesOf(StartingCard card) => card.ArchID != tricks.vesk.RankCards.Witch.archID
        ? []
        : from trump in (TricksSuits[])[TricksSuits.Bells, TricksSuits.Keys, TricksSuits.Moons] where trump != card.suit select CardPictures.LoneWitch(card.suit, trump);

    private static Sprite FaceOf(StartingCard card)
    {
        var (rank, suit, kind) = card;
        return CardPictures.Face(suit, rank, kind.GetAttributeValue(TricksAttributes.SpecialCardName, null));
    }
}
