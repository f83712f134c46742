using ravirorade.data;
using Stage;
using Stage.UI;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>Marks whoever is to act.</summary>
public sealed class ActiveGameYourTurnRenderer : VersionedSubscriber<CurrentTurnPlayerData>
{
    [Authored] internal Image image = null!;

    /// <summary>The others are never marked.</summary>
    [Authored] internal bool localPlayerOnly;

    protected override void dirtyUpdate() => image.gameObject.IsActive = Model.Current && (Model.IsLocalPlayer || !localPlayerOnly);
}
