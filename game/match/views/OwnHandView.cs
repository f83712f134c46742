using marro;
using Stage;
using tricks.match;
using tricks.vesk;
using zyv.core;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>
/// The player's own hand. The rules put the longest suit first, which changes from round to round and from trick to trick. Here
/// Bells, Keys, Moons and Hats always follow each other, so that a card is found where it was.
/// </summary>
internal sealed class OwnHandView : HandView
{
    /// <summary>It is dealt from here.</summary>
    [Authored]
    public ContainerView? Deck { get; set; }

    /// <summary>The cards that are still to come fly past each other, so each already lies where it will in the full hand.</summary>
    public override void GetPositionsFor(MoveContext context, LocalTransform[] retVal)
    {
        if (!IsBeingDealt)
        {
            base.GetPositionsFor(context, retVal);
            return;
        }
        var full = FullHand();
        for (var i = 0; i < context.views.Count; i++)
            retVal[i] = getFanTransform(full.IndexOf(context.views[i].data!), full.Count);
    }

    public override void LayoutViews()
    {
        if (!IsBeingDealt)
        {
            base.LayoutViews();
            return;
        }
        var full = FullHand();
        foreach (var card in views)
            Place(card, getFanTransform(full.IndexOf(card.data!), full.Count));
    }

    public override int SlotOfArrival(UnitView card, IReadOnlyList<UnitView> others, int wanted)
    {
        var place = PlaceOf(card.data!);
        return others.TakeWhile(other => PlaceOf(other.data!) <= place).Count();
    }

    protected override IReadOnlyList<EntityComponent> entitiesToCreateOnInit() => [.. base.entitiesToCreateOnInit().OrderBy(PlaceOf)];

    private static int PlaceOf(EntityComponent card) => card.GetOne<CardData>() is var face ? (int)face.Suit * 100 + face.Rank : 0;

    /// <summary>The rules deal from the top of the deck, but for the cards that a player is sure to get.</summary>
    private List<EntityComponent> FullHand()
    {
        var (hand, deck, setup) = (data!.Children, Deck?.data?.Children ?? [], data.Setup());
        var promised = (setup.tricksPlayers ?? []).Select(static player => player.startingCards).FirstOrDefault(cards => hand.Any(card => Holds(cards, card))) ?? [];
        var coming = deck.Where(card => Holds(promised, card)).Concat(deck.Where(card => !Holds(promised, card)));

        List<EntityComponent> full = [.. hand, .. coming.Take(setup.CardsPerPlayer - hand.Count)];
        full.Sort(static (one, other) => PlaceOf(one).CompareTo(PlaceOf(other)));
        return full;
    }

    private static bool Holds(List<StartingCard> cards, EntityComponent card) =>
        cards.Count > 0 && card.GetOne<CardData>() is var face && cards.Exists(wanted => wanted is var (rank, suit) && (suit, rank) == (face.Suit, face.Rank));
}
