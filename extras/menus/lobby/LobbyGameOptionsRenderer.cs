using ravirorade.data;
using ravirorade.utils;
using Stage;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>Tells a game of minutes from one of days by one of two signs. It needs both.</summary>
public sealed class LobbyGameOptionsRenderer : VersionedSubscriber<ZOVMatchConfigData>
{
    [Authored] internal SceneObject? liveTimer;
    [Authored] internal SceneObject? casualTimer;

    protected override void dirtyUpdate()
    {
        if (!liveTimer.IsLive() || !casualTimer.IsLive())
            return;
        var isLive = Model.TurnTimer == ZOVConstants.TurnTimerAmounts[0];
        (liveTimer.IsActive, casualTimer.IsActive) = (isLive, !isLive);
    }
}
