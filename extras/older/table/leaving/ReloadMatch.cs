using System.Collections;
using Stage;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro.matchMaking.commands;

/// <summary>Leaves the table and enters the same match anew, since the table has lost touch with it.</summary>
/// <param name="clientID">The name by which the servers know the game. Empty for this one.</param>
public sealed class ReloadMatch(string clientID) : Command
{
    protected override IEnumerator execute()
    {
        Finder.TryFind<VeskOnlineMatch>()?.LeavesByItself = false;
        Finder.FindOrThrow<ZOVMatchMessageConsumer>().TerminateEarly();
        var model = MatchModel.Find();
        var gameID = model.GameID!;
        model.Uninitialize();

        yield return MarroCameraFade.GetFadeToBlack();
        yield return new ChangeScene(SceneNames.EmptyScene, forced: true);
        Clock.Scale = 1;
        CommandUtil.Execute(new PlayAsyncTurnCommand(gameID, clientID, retries: 0).OrElse(failure => BackToMenus(failure).AsCommand()));
    }

    private static IEnumerator BackToMenus(ErrorInfo failure)
    {
        yield return new ChangeScene(SceneNames.Menus, forced: true);
        yield return MarroCameraFade.GetFadeFromBlack();
        yield return Finder.FindOrThrow<GameSelectMenu>().Show();
        yield return Finder.FindOrThrow<ErrorDialog>().WithMessage(OnlineStartErrors.MessageFor(failure).ToString()).ShowOnStack();
    }
}
