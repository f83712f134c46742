using marro;
using Stage;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;

namespace Tricks.Matches;

/// <summary>The one template of all cards on the table, which come from a pool.</summary>
internal static class CardTemplate
{
    /// <summary>Lets the services of a match make their cards from it.</summary>
    public static SceneObject WithCards(this SceneObject services)
    {
        var card = Build();
        services.Get<ViewManager>()!.defaultUnit = card.Get<UnitView>();
        services.Get<PoolManager>()!.PoolDefinitions.Add(new() { Prefab = card.Get<PoolableItem>() });
        return services;
    }

    /// <summary>
    /// The top object is the view, which only requests move. All that the player sees and touches is on its child "Body": a drop
    /// deactivates that object and its parent, so the parent must be the card's own and not the hand.
    /// </summary>
    private static SceneObject Build()
    {
        var body = CardLook.Build().Named("Body").Playable().Previewed().WithCallsToAction().Its(out CardLook look);
        look.IsCovered = true;
        var hints = new CardHints();

        // A hint that comes before the card listens is lost, and a choice may open in the frame in which the table is laid.
        var listensAtOnce = new ObserverInitStrategy { observersToInit = [hints] };
        return new SceneObject("Card")
        {
            new PoolableItem(), new CardView { Look = look, Hints = hints, initStrategy = listensAtOnce }, hints, listensAtOnce,
            new FullCardRenderer { cardImageBasePath = CardPictures.FaceFormat, cardInWorld = look.Picture },
            body,
        };
    }
}
