/*
 * Checks that the authenticators refuse what can not work, and how they take a server that departs
 * from the usual order. Each test opens a session for one auth type and calls Authenticate
 * directly. The number of messages the server has heard then shows how far the client went, with
 * the session request as the first.
 */
using zyv.core.trellServer.authentication;
using zyv.core.trellServer.authentication.digest;
using zyv.core.trellServer.authentication.platform;

namespace Tests;

public sealed class AuthenticatorTests : SessionServerTest
{
    /// <summary>
    /// Has to match the account that the base class adds. Being static, it can not read that
    /// account's address from Ada.
    /// </summary>
    private static readonly DigestCredentials password = new() { Username = "ada@example.org", Password = Password };
    private static readonly PlatformCredentials token = new() { Token = "{}" };

    /// <summary>
    /// The first two cases pair an authenticator with a session that does not offer its type. In
    /// the last two the type fits, but the credentials are of the wrong kind.
    /// </summary>
    private static readonly IEnumerable<TestCaseData> misuses =
    [
        new(new DigestAuthenticator(), password, "platform", "sha1 is not in ValidAuthTypes"),
        new(new PlatformAuthenticator(), token, "sha1", "platform is not in ValidAuthTypes"),
        new(new DigestAuthenticator(), token, "sha1", $"Credentials {typeof(PlatformCredentials)} cannot be used for Digest."),
        new(
            new PlatformAuthenticator(), password, "platform",
            $"{typeof(DigestCredentials)} cannot be used, {typeof(PlatformAuthenticator)} credentials must be {typeof(IPlatformCredentials)}"),
    ];

    [TestCaseSource(nameof(misuses))]
    public void What_can_not_work_is_refused_before_anything_is_said(ITrellAuthenticator authenticator, ICredentials credentials, string authType, string reason)
    {
        var session = OpenSession(authType);

        Assert.That(() => authenticator.Authenticate(session, credentials), Throws.ArgumentException.With.Message.EqualTo(reason));
        // The one message is the session request, so the refusal came before any login was
        // started.
        Assert.That(Server.Sessions.Single().Heard, Has.Count.EqualTo(1));
    }

    [Test]
    public void A_password_is_only_used_when_the_server_keeps_to_the_order()
    {
        // Sends a salt where another answer is due. The server then has heard two messages, the
        // session request and StartAuthentication, and nothing made from the password.
        Server.On("StartAuthentication", (served, _) => served.Say("""{"name":"DigestSalt","value":{"salt":"early"}}"""));

        Assert.That(() => DigestAuthenticator.Authenticate(OpenSession("sha1"), password), Throws.InvalidOperationException.With.Message.EqualTo("Unexpected response: DigestSalt"));
        Assert.That(Server.Sessions.Single().Heard, Has.Count.EqualTo(2));
    }

    [Test]
    public void Other_news_before_the_server_asks_for_the_token_do_no_harm()
    {
        // The salt comes first and has to be passed over, so that the request for the token is
        // still answered.
        Server.On("StartAuthentication", (served, _) => served.Send(new DigestSalt(), new zyv.core.trellServer.authentication.platform.incoming.RequestAuthToken()));
        var session = OpenSession("platform");

        // A refused token gives false and a Failure on the session, not an exception as in the
        // misuses above.
        Assert.That(new PlatformAuthenticator().Authenticate(session, token), Is.False);
        Assert.That(session.Authentication?.Failure, Is.Not.Null);
    }
}
