using marro;
using Stage;

namespace tricks.match;

/// <summary>Binds the fixed places of the table. Players sit by who holds the device, not by their order in the rules.</summary>
public class TricksPlayersController : EntityView
{
    [Authored]
    public TricksPlayerController localPlayer = null!;

    [Authored]
    public TricksPlayerController opponentPlayer = null!;

    [Authored]
    public ContainerView deckPileView = null!;

    [Authored]
    public ContainerView decreePileView = null!;

    public override void InitFromContext(EntityInitializationContext context)
    {
        InitProperties();
        var entities = (TricksEntities)context.entities;
        deckPileView.Init(entities.Deck, this);
        decreePileView.Init(entities.Decree, this);
        localPlayer.Init(entities.GetLocalPlayer(), this);
        opponentPlayer.Init(entities.GetOpponentPlayer(), this);
    }
}
