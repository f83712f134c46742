using marro;
using ravirorade.match;
using Stage;
using Stage.Animation;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.data;
using zyv.core.match.data;

namespace tricks.match;

/// <summary>On or below one of a player's piles: tells an animator whether it is that player's turn.</summary>
public class TrickMeterCurrentPlayerRotationRenderer : VersionedView<ActivePlayerData>
{
    /// <summary>The animator's flag.</summary>
    public const string PlayerTurnActive = "PlayerTurnActive";

    [Authored]
    public Animator animator = null!;

    private EntitiesProvider entitiesProvider = null!;
    private EntityView entityView = null!;

    /// <summary>For whom the flag was last set.</summary>
    private AccountID? player;

    /// <summary>Asked only while there is a model.</summary>
    protected virtual AccountID? turnPlayer => Model!.CurrentTurnPlayerID;

    public override void OnStarted()
    {
        entitiesProvider = EntitiesProvider.Find();
        entityView = transform.GetComponentOnAncestorOrThrow<EntityView>();
        base.OnStarted();
    }

    public override void EveryFrame()
    {
        if (Model is null && entitiesProvider.Initialized && entityView.parent?.data is not null)
            Model = entitiesProvider.Entities.Playmat!.GetOne<ActivePlayerData>();
        base.EveryFrame();

        // Two people at one device change seats, which the model need not notice.
        if (Model is not null && player != entityView.data?.OwningPlayerID)
            dirtyUpdate();
    }

    protected override void dirtyUpdate()
    {
        player = entityView.data?.OwningPlayerID;
        animator.SetBool(PlayerTurnActive, player is not null && player == turnPlayer);
    }
}
