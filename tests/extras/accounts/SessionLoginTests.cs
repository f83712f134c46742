/*
 * Tests logging in to a session server, by password with a salted digest and by platform token,
 * including refusals, faults and lost connections. A test may replace the server's answer to one
 * question through AnswerTo, then opens a session that accepts certain kinds of login and runs the
 * command against it. The outcome is read from the command's status, and in places from the
 * session or from what the server heard. A token is kept in PlatformProvider, outside the session,
 * so the tests set or clear it before they log in.
 */
using platformCore.authentication;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.providers;
using zyv.core.trellServer;
using zyv.platformCore.authentication;

namespace Tests;

public sealed class SessionLoginTests : SessionServerTest
{
    private const string Refusal = """{"name":"AuthenticationFailed","value":{}}""";
    private const string Fault = """{"name":"AuthenticationError","value":{"reason":"error.full"}}""";
    /// <summary>
    /// No message is sent for this one: AnswerTo compares with it and cuts the connection instead.
    /// </summary>
    private const string Cut = "";

    [TestCase(null, null, 0)]
    [TestCase("AuthenticateDigest", Refusal, -1)]
    [TestCase("RequestSaltForUser", Refusal, -1)]
    [TestCase("RequestSaltForUser", Fault, -1)]
    [TestCase("AuthenticateDigest", Cut, -1)]
    public void A_password_logs_in_unless_the_server_minds(string? question, string? answer, int code)
    {
        // Without a question the server keeps its own answers, and the login succeeds.
        if (question is not null)
            AnswerTo(question, answer!);
        var session = OpenSession("sha1");

        var login = Run(new AuthenticateDigest(session, Ada.Email, Password));

        Assert.That((login.Status().Code, session.Authentication?.Succeeded ?? false), Is.EqualTo((code, code == 0)));
        // The salt is needed to make the digest, so if that request fails, no digest is ever sent;
        // if the digest itself is turned down or the line is cut, the server has heard it.
        Assert.That(Server.Sessions.Single().Heard.Any(message => message.Contains("\"digest\"")), Is.EqualTo(question != "RequestSaltForUser"));
    }

    /// <summary>
    /// A refusal gives code 403, while a fault or a cut gives -1 and an exception that tells them
    /// apart.
    /// </summary>
    [TestCase(null, null, "[ErrorInfo: Code=0]")]
    [TestCase("AuthenticateWithPlatformToken", Refusal, "[ErrorInfo: Code=403]")]
    [TestCase("StartAuthentication", Refusal, "[ErrorInfo: Code=403]")]
    [TestCase("AuthenticateWithPlatformToken", Fault, "[ErrorInfo: Code=-1, Exception=System.Security.Authentication.AuthenticationException: error.full]")]
    [TestCase("StartAuthentication", Cut, "[ErrorInfo: Code=-1, Exception=System.IO.IOException: Disconnected while waiting")]
    public void A_valid_token_logs_in_unless_the_server_minds(string? question, string? answer, string status)
    {
        if (question is not null)
            AnswerTo(question, answer!);
        PlatformProvider.SetToken(Server.TokenOf(Ada));

        // The token is set already, so the login does not depend on the web service at this
        // address.
        var login = Run(LoginAt("http://127.0.0.1:1", OpenSession("platform")));

        // Only the beginning is compared, since the text of an exception may go on.
        Assert.That($"{login.Status()}", Does.StartWith(status));
    }

    [Test]
    public void The_hub_knows_a_player_who_logged_in_by_token()
    {
        PlatformProvider.SetToken(Server.TokenOf(Ada));
        var session = OpenSession("sha1", "platform");

        Run(LoginAt("http://127.0.0.1:1", session));
        Hub.Initialize(session);

        Assert.That((Hub.Initialized, Hub.Account.AccountID), Is.EqualTo((true, new AccountID(Ada.ID))));
    }

    [TestCase("platform", 200, 0, true)]
    [TestCase("platform", 401, 401, false)]
    [TestCase("sha1", 200, -1, false)]
    public void A_missing_token_is_asked_for_if_the_session_accepts_one(string authType, int answer, int code, bool isLoggedIn)
    {
        PlatformProvider.SetToken(Server.TokenOf(Ada));
        // The string is kept before the token is cleared, so that the service can hand out the
        // same one.
        var token = PlatformProvider.TokenString;
        PlatformProvider.ClearToken();
        var service = Serve(visit => visit.Answer(answer, answer == 200 ? token : """{"error":7,"txt":"Who?"}"""));

        var login = Run(LoginAt(service.Url, OpenSession(authType)));

        Assert.That((login.Status().Code, PlatformProvider.Token is not null), Is.EqualTo((code, isLoggedIn)));
        // A session that accepts only a digest leaves the service alone, which is why the code is
        // -1 there although the service would have answered 200.
        Assert.That(service.Visits.Count, Is.EqualTo(authType == "platform" ? 1 : 0));
    }

    [Test]
    public void A_connection_that_is_lost_between_two_attempts_is_mended_by_the_next()
    {
        Server.Options["ReconnectEnabled"] = "true";
        var session = OpenSession("sha1");
        // The wrong password ends the first attempt but leaves the session open, so that its
        // connection can be cut.
        Run(new AuthenticateDigest(session, Ada.Email, "moon raker 7"));
        Server.Sessions.Single().Cut();
        // The client has to notice the loss first; otherwise the next attempt could begin on the
        // old connection.
        WaitUntil(() => session.Reconnecting);

        Assert.That(Run(new AuthenticateDigest(session, Ada.Email, Password)).Status(), Is.EqualTo(ErrorInfo.NONE));
    }

    [Test]
    public void A_login_that_is_stopped_closes_the_session_since_its_thread_still_reads_there()
    {
        // The server never answers this question, so only the interruption after 30 seconds can
        // end the login. The limit of 31 below leaves one second to spare.
        Server.Ignored = ["StartAuthentication"];
        var session = OpenSession("sha1");
        var login = new AuthenticateDigest(session, Ada.Email, Password).InterruptAfter(30);
        CommandUtil.Execute(login);

        Host.RunUntil(() => login.Status().Failed, seconds: 31);

        Assert.That((session.Active, session.DisconnectReason), Is.EqualTo((false, TrellSession.DisconnectReasons.Timeout)));
    }

    private AuthenticatePlatform LoginAt(string service, TrellSession session) => new(session, service, Ada.Email, Password);

    /// <summary>
    /// The handler belongs to the name of the question, so it has to be set before the login that
    /// asks it.
    /// </summary>
    private void AnswerTo(string question, string answer) => Server.On(question, (served, _) =>
    {
        if (answer == Cut)
            served.Cut();
        else
            served.Say(answer);
    });
}
