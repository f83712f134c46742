/*
 * Checks how the provider keeps the login token, which is static and mirrored in token.json.
 * SetToken and ClearToken change token and file together, and Version counts the changes. An
 * unreadable file counts as no token, and a failed write leaves the one in memory.
 */
using Stage;
using zyv.core;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

public sealed class PlatformProviderTests : ClientTest
{
    private readonly PlatformToken token = new() { AccountID = Guid.NewGuid().ToString(), Username = "ada", Signature = "signed" };

    private static string TokenFile => Paths.AppDataPath("token.json");

    [Test]
    public void Version_and_file_follow_the_token()
    {
        var provider = Managers.Add(new PlatformProvider());
        var before = provider.Version;

        PlatformProvider.SetToken(token);
        PlatformProvider.SetToken(token);
        // Setting the same token a second time is no change, so Version has gone up by one and not
        // by two.
        Assert.That((provider.Version - before, File.Exists(TokenFile)), Is.EqualTo((1, true)));
        Assert.That(PlatformProvider.TokenString, Does.Contain("\"signature\":\"signed\"").And.EqualTo(PlatformProvider.LocalTokenString));

        PlatformProvider.ClearToken();
        Assert.That((provider.Version - before, File.Exists(TokenFile), PlatformProvider.LocalTokenString), Is.EqualTo((2, false, "")));
    }

    [TestCase("")]
    [TestCase("no Base64")]
    [TestCase("EAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA")]
    public void A_file_that_cannot_be_read_holds_no_token_and_troubles_nobody(string contents)
    {
        File.WriteAllText(TokenFile, contents);
        Managers.Add(new PlatformProvider());

        Assert.That(PlatformProvider.LocalToken, Is.Null);
        // The provider may mention the file in an ordinary log entry, but not as a warning or an
        // error.
        Assert.That(Host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }

    [Test]
    public void The_login_holds_though_the_disk_fails()
    {
        // A directory of the same name stands where the file should go, so writing it fails.
        Directory.CreateDirectory(TokenFile);
        PlatformProvider.SetToken(token);

        Assert.That(PlatformProvider.Token, Is.SameAs(token));
    }
}
