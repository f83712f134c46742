using System.Collections;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace ravirorade.menus;

/// <summary>Tells whoever looks at the lobby's list or at the running games that the session has ended, if a new login can't bring it back.</summary>
public sealed class DisconnectedMenuAlert : DialogRenderer, IOnStarted
{
    [Authored] internal Label reason = null!;

    private SessionProvider session = null!;
    private LoginForm login = null!;

    private static bool IsMissed => IsOpen<RankedGameSelect>() || IsOpen<ContinueGameMenu>();

    public void OnStarted()
    {
        (session, login) = (SessionProvider.Find(), Finder.FindOrThrow<LoginForm>());
        session.AddListener<SessionProvider.Disconnected>(React);
    }

    public override void OnDestroyed()
    {
        session.OrNone()?.RemoveListener<SessionProvider.Disconnected>(React);
        base.OnDestroyed();
    }

    public void Ok() => Goto<DefaultDialogRenderer>();

    private void React(SessionProvider.Disconnected end)
    {
        if (end.Reason != DisconnectReasons.Logout && IsMissed)
            StartRoutine(ReturnOrTell(end.Reason));
    }

    private IEnumerator ReturnOrTell(DisconnectReasons why)
    {
        if (why != DisconnectReasons.DuplicateLogin)
        {
            // The account goes with the session, but not before all have heard of it.
            yield return null;
            login.SilentLogin();
            yield return login.WaitForLogin();
        }
        if (session.Initialized || !IsMissed)
            yield break;

        reason.Text = why switch
        {
            DisconnectReasons.UNKNOWN => L.LT("disconnect.defaultReason"),
            DisconnectReasons.Error => L.LT("disconnect.serverError"),
            DisconnectReasons.DuplicateLogin => L.LT("disconnect.duplicateLogin"),
            DisconnectReasons.Timeout => L.LT("disconnect.timeout"),
            _ => reason.Text,
        };
        Top!.Goto(this);
    }
}
