using marro;
using Stage;
using Tricks.Table;

namespace Tricks.Matches;

/// <summary>
/// Beside a pile: how its cards lie. The mirror knows every card, so <see cref="ShowsFaces"/> is all that keeps a secret: a card is
/// covered unless the pile that holds it says otherwise, and a card in flight belongs to the pile that it flies to.
/// </summary>
internal sealed class PileManner : Component
{
    /// <summary>Its cards follow within the call.</summary>
    [Authored]
    public bool ShowsFaces
    {
        get;
        set
        {
            field = value;
            RefreshCards();
        }
    }

    /// <summary>One of <see cref="TableLayers"/>.</summary>
    [Authored]
    public int SortingOrder { get; init; } = TableLayers.Cards;

    /// <summary>A lesson speaks of the whole pile.</summary>
    public bool IsAboveVeil
    {
        get;
        set
        {
            field = value;
            RefreshCards();
        }
    }

    private void RefreshCards()
    {
        if (!IsActiveAndEnabled)
            return;
        foreach (var card in Get<ContainerView>()!.views.OfType<CardView>())
            card.Refresh();
    }
}
