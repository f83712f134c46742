using marro;
using ravirorade.match.hints;
using Tricks.Table;
using static ravirorade.utils.ZOVConstants.ZOVHintFlavors;

namespace Tricks.Matches;

/// <summary>Says what a card's hints mean. That depends on its neighbours: one without any is not playable while others are offered.</summary>
internal sealed class CardHints : ZOVHinter
{
    public CardState State => this switch
    {
        _ when Shows(Discard) => CardState.Chosen,
        { IsPlayable: true } => Shows(Hinted) || AnyInPile(static card => !card.IsPlayable) ? CardState.Playable : CardState.AtRest,
        _ when Shows(Hinted) => CardState.Lit,
        _ => AnyInPile(static card => card.Shows(Selectable)) ? CardState.NotPlayable : CardState.AtRest,
    };

    /// <summary>A lesson speaks of it, or allows no other.</summary>
    public bool IsPointedAt => Shows(Hinted) || (IsPlayable && AnyInPile(static card => card.Shows(Filtered)));

    private bool IsPlayable => Shows(Selectable) && !Shows(Filtered);

    private IReadOnlyList<UnitView> CardsOfPile => (parent?.parent as ContainerView)?.views ?? [];

    public override void SetHint(string flavor, bool value)
    {
        if (Shows(flavor) == value)
            return;
        base.SetHint(flavor, value);
        foreach (var card in CardsOfPile.OfType<CardView>())
            card.Refresh();
    }

    /// <summary>A flying card asks in every frame, so it allocates nothing.</summary>
    private bool AnyInPile(Func<CardHints, bool> holds)
    {
        var cards = CardsOfPile;
        for (var i = 0; i < cards.Count; i++)
        {
            if (cards[i] is CardView card && holds(card.Hints))
                return true;
        }
        return false;
    }
}
