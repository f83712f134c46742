using System.Collections;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace vorn.src.menus;

/// <summary>Leads from the table into the older menus, in the dark.</summary>
/// <param name="returnToMenu">Otherwise the dark stays, for whoever goes on from there.</param>
public sealed class MatchExitTransitionHelper(MatchModel matchModel, bool returnToMenu) : Command
{
    protected override IEnumerator execute()
    {
        var setup = matchModel.MatchInitData;
        matchModel.Uninitialize();
        yield return MarroCameraFade.GetFadeToBlack();
        yield return new ChangeScene(SceneNames.EmptyScene, forced: true);
        yield return new ChangeScene(SceneNames.Menus, forced: true);
        if (!returnToMenu)
            yield break;

        // Only the set-up knows whether it was a campaign, which leads back to the others.
        matchModel.MatchInitData = setup;
        var next = matchModel.GetPostMatchMenuCommand();
        matchModel.MatchInitData = null;
        yield return next;
        yield return MarroCameraFade.GetFadeFromBlack();
    }
}
