using ravirorade.data;
using Stage;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>Shows a sign, such as a lock, on a lobby game that asks for a password.</summary>
public sealed class EnableForGameHasPassword : VersionedSubscriber<PendingGameData>
{
    [Authored] internal SceneObject target = null!;

    protected override void dirtyUpdate() => target.IsActive = Model.HasPassword;
}
