using System.Collections;
using Stage;
using Stage.UI;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;
using MatchType = zyv.core.match.MatchType;

namespace ravirorade.menus;

/// <summary>Tells at the table of an online match that the session has ended, and leads from there to the running games.</summary>
public sealed class DisconnectedAlert : DialogRenderer, IOnStarted
{
    [Authored] internal Label reason = null!;

    /// <summary>Also at a table without a server: what is played there may not be known yet.</summary>
    public void OnStarted() => SessionProvider.Find().AddListener<SessionProvider.Disconnected>(Tell);

    public override void OnDestroyed()
    {
        Finder.TryFind<SessionProvider>()?.RemoveListener<SessionProvider.Disconnected>(Tell);
        base.OnDestroyed();
    }

    public void Ok()
    {
        Clock.Scale = 1;
        Hide();
        CommandUtil.Execute(ReturnToMenus());
    }

    private static IEnumerator ReturnToMenus()
    {
        yield return MarroCameraFade.GetFadeToBlack();
        yield return new ChangeScene(SceneNames.Menus);
        var home = Finder.FindOrThrow<GameSelectMenu>();
        yield return home.Show();
        home.Goto<LoginForm>().ThenContinueTo<ContinueGameMenu>();
        yield return MarroCameraFade.GetFadeFromBlack();
    }

    private void Tell(SessionProvider.Disconnected end)
    {
        if (end.Reason == DisconnectReasons.Logout || MatchModel.Find().MatchType is not (MatchType.PBM or MatchType.Friend))
            return;
        reason.Text = end.Reason switch
        {
            DisconnectReasons.UNKNOWN => "Lost connection to server",
            DisconnectReasons.Error => "Server Error",
            DisconnectReasons.DuplicateLogin => "Duplicate Login",
            DisconnectReasons.Timeout => "Connection Timed Out",
            _ => reason.Text,
        };
        CommandUtil.Execute(Show());
    }
}
