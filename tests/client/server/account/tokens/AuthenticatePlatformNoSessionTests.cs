/*
 * Logs in by name and password without a game session, and checks the status, the stored token and
 * the exact form that is sent. The outcome lies in two places: the command's Status and the static
 * PlatformProvider.Token.
 */
using zyv.core;
using zyv.core.platform.auth;
using zyv.core.platform.providers;
using zyv.platformCore.authentication;

namespace Tests;

public sealed class AuthenticatePlatformNoSessionTests : AccountServiceTest
{
    private const string Outdated = """{"error":7,"txt":"This game is too old.","loc":"upgrade"}""";

    /// <summary>
    /// A page instead of JSON gives 503, whether it came with 200 or 403. The plain text of a ban
    /// is turned into a key. "{}" ends with code 0 but sets no token, so the code alone doesn't
    /// prove a login.
    /// </summary>
    [TestCase(200, Token, 0, null, true)]
    [TestCase(200, "<html>", 503, null, false)]
    [TestCase(200, "{}", 0, null, false)]
    [TestCase(401, Outdated, 401, "upgrade", false)]
    [TestCase(403, "Account is banned.", 403, "error.accounts.banned", false)]
    [TestCase(403, "<html>", 503, null, false)]
    [TestCase(500, "Sorry.", 500, null, false)]
    [TestCase(Cut, Token, 900952, null, false)]
    [TestCase(Silent, "", 900952, null, false)]
    public void Only_a_readable_token_logs_in(int status, string body, int code, string? reason, bool isLoggedIn)
    {
        var server = ServeAnswer(status, body);

        var login = Run(new AuthenticatePlatformNoSession(server.Url, "ann@example.org", Password));

        var outcome = login.Status();
        // The cast gives null for any other exception, so a reason appears just where the
        // service's refusal could be read.
        Assert.That((outcome.Code, (outcome.Exception as AuthResponseError)?.LocKey), Is.EqualTo((code, reason)));
        Assert.That(PlatformProvider.Token?.Username, Is.EqualTo(isLoggedIn ? "ann@example.org" : null));
        Assert.That(server.Visits[0].Body, Is.EqualTo(
            $"username=ann%40example.org&password=moon%20river%207&format=json&deviceID={Uri.EscapeDataString(DeviceUniqueIdentifier.ID)}"));
    }

    [Test]
    public void Whoever_is_logged_in_stays_so_without_a_request()
    {
        var token = LogIn();
        // The 403 would make a request fail, and the other name would show if it replaced Ann's.
        var server = ServeAnswer(403);

        var login = Run(new AuthenticatePlatformNoSession(server.Url, "bob@example.org", Password));

        Assert.That((login.Status().Succeeded, server.Visits.Count), Is.EqualTo((true, 0)));
        Assert.That(PlatformProvider.Token, Is.SameAs(token));
    }
}
