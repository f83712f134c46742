using ravirorade.data;
using Stage;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>Offers to go on with a game, or to see how it has ended.</summary>
public sealed class ActiveGameStatusButtonRenderer : VersionedSubscriber<ReconnectableGameData>
{
    [Authored] internal SceneObject continueGameButton = null!;
    [Authored] internal SceneObject viewGameResultsButton = null!;

    protected override void dirtyUpdate() =>
        (continueGameButton.IsActive, viewGameResultsButton.IsActive) = (Model.IsRunning, !Model.IsRunning);
}
