/*
 * Runs a logout against a subscriber that denies every request. One that wants to be confirmed
 * must then change nothing, while one that does not ends the session and goes to the menus.
 */
using System.Collections;
using Stage;
using zyv.core;
using zyv.core.session;

namespace Tests;

public sealed class LogoutTests : ClientTest
{
    [TestCase(true, false)]
    [TestCase(false, true)]
    public void Only_one_that_wants_to_be_confirmed_can_be_refused(bool confirm, bool logsOut)
    {
        // An empty scene will do, as the test looks only at the name of the active one.
        Scenes.Register(SceneNames.Menus, static () => []);
        var session = Managers.Add(new WatchedSession());
        Managers.Add(new PersistOnLoad());
        Managers.Add(new SceneChangeModel());
        Managers.Add(new SceneChangeEndorser());
        Managers.Add(new LogoutEndorser()).Subscribe(new Refuser());

        var logout = Run(new Logout(confirm));

        // Both signs must agree, so a logout that ends the session but stays in its scene fails
        // too.
        Assert.That((session.HasEnded, Scenes.ActiveName == SceneNames.Menus), Is.EqualTo((logsOut, logsOut)));
    }

    private sealed class WatchedSession : SessionProvider
    {
        public bool HasEnded { get; private set; }

        public override void Logout() => HasEnded = true;
    }

    private sealed class Refuser : IRequestHandler<LogoutRequest>
    {
        public IEnumerator Handle(LogoutRequest request)
        {
            request.Deny();
            yield break;
        }
    }
}
