using Stage;
using zyv.core;
using zyv.core.match;

namespace vorn.src.menus;

/// <summary>Within options: shows the buttons for a match that waits for its player, or those for one that doesn't.</summary>
public sealed class GlassOptionsMenuController : Component, IOnActivated
{
    [Authored] internal SceneObject persistentMatchButtons = null!;
    [Authored] internal SceneObject nonPersistentMatchButtons = null!;

    public void OnActivated()
    {
        var isPersistent = !MatchModel.Find().IsTutorial() && Finder.TryFind<VeskOnlineMatch>() is not { IsLive: true };
        persistentMatchButtons.IsActive = isPersistent;
        nonPersistentMatchButtons.IsActive = !isPersistent;
    }
}
