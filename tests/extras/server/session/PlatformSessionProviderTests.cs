/*
 * PlatformSessionProvider is followed from login to logout: a platform token alone initializes it
 * and supplies the account, but writing throws until a writer is registered, here the Hub with its
 * session.
 */
using platformCore.session;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

public sealed class PlatformSessionProviderTests : SessionTest
{
    [Test]
    public void A_login_is_all_that_it_needs_and_what_is_written_goes_on()
    {
        var hub = new PlatformSessionProvider();
        Assert.That(hub.Initialized, Is.False);

        PlatformProvider.SetToken(new PlatformToken { AccountID = Zoe.ToString(), Username = "zoe", Signature = "signed" });
        Assert.That((hub.Initialized, hub.Account.AccountID), Is.EqualTo((true, Zoe)));
        Assert.That(() => hub.Write("hello"), Throws.InvalidOperationException.With.Message.EndsWith("for message: hello"));

        Hub.Initialize(Session);
        hub.RegisterWriter(Hub);
        hub.Write("hello");
        hub.Terminate(zyv.core.trellServer.TrellSession.DisconnectReasons.Logout);
        // Terminate adds no message of its own and leaves the provider initialized, since the
        // token is still there.
        Assert.That((Session.Written, hub.Initialized), Is.EqualTo((new List<object> { "hello" }, true)));
    }
}
