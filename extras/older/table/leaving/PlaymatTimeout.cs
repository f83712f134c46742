using System.Collections;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core.commands;

namespace zyv.core.match.commands;

/// <summary>Takes the player off a table where nothing has happened for too long, and says so.</summary>
public sealed class PlaymatTimeout : Command
{
    protected override IEnumerator execute()
    {
        MatchModel.Find().Uninitialize();
        yield return new ChangeScene(SceneNames.Menus, forced: true);
        yield return Finder.FindOrThrow<GameSelectMenu>().Show();
        if (MarroCameraFade.IsBlack())
            yield return MarroCameraFade.GetFadeFromBlack();
        yield return Finder.FindOrThrow<ErrorDialog>().WithMessage(L.LT("dialogmessages.playmat.timeout")).Show();
    }
}
