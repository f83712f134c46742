using marro;
using Stage;
using zyv.core.match;

namespace tricks.match;

/// <summary>One side of the table: it shows a player, and binds that player's three piles.</summary>
public class TricksPlayerController : EntityView
{
    [Authored]
    public ContainerView handView = null!;

    [Authored]
    public ContainerView playAreaView = null!;

    [Authored]
    public ContainerView takenTricksPileView = null!;

    public override void Init(EntityComponent? ec, EntityView? parent)
    {
        base.Init(ec, parent);
        var player = ec?.GetOne<PlayerData>();
        handView.Init(player?.Hand, this);
        playAreaView.Init(player?.PlayArea, this);
        takenTricksPileView.Init(player?.TakenTricks, this);
    }
}
