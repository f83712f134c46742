using Services;
using Stage;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>For the calls of the account service. Whatever happens, the log must hold no password and no signature.</summary>
public abstract class AccountServiceTest : ServerTest
{
    protected const string Password = "moon river 7";
    protected const string Signature = "signed by the service";
    protected const string Ann = "00000000-0000-0000-0000-00000000000a";
    protected const string Token = $$"""{"accountID":"{{Ann}}","username":"ann@example.org","signature":"{{Signature}}"}""";

    /// <summary>Instead of a status: no answer, one that ends too soon, or a connection that does.</summary>
    protected const int Silent = -1, Cut = -2, HungUp = -3;

    protected IEnumerable<string> Errors => Host.Logged.Where(entry => entry.Type == LogType.Error).Select(entry => entry.Text);

    [TearDown]
    public void KeepSecrets() => Assert.That(Logged, Has.None.Contains(Password).And.None.Contains(Signature));

    protected static PlatformToken LogIn()
    {
        var token = new PlatformToken { AccountID = Ann, Username = "ann@example.org", Signature = Signature };
        PlatformProvider.SetToken(token);
        return token;
    }

    protected LocalServer ServeAnswer(int status, string body = "") => Serve(visit => status switch
    {
        Silent => visit.Stall(),
        Cut => visit.Write("HTTP/1.1 200 OK\r\nContent-Length: 800\r\n\r\n" + body),
        HungUp => Task.CompletedTask,
        _ => visit.Answer(status, body),
    });
}
