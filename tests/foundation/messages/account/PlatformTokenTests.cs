/*
 * Reads platform tokens from JSON and checks the names they show through IUserEntry: the username
 * joins ScreenName and ScreenNameID with a plus, and both names are empty when ScreenName is
 * missing or no text.
 */
using Vesk.json;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests.messages.account;

public class PlatformTokenTests
{
    [TestCase("""{"username":"ada","attributes":{"client":{"ScreenName":"Ada","ScreenNameID":"1234"}}}""", "Ada", "Ada+1234")]
    [TestCase("""{"username":"ada","attributes":{"client":{"ScreenName":"Ada"}}}""", "Ada", "Ada")]
    [TestCase("""{"username":"ada","attributes":{"client":{"ScreenName":7}}}""", "", "")]
    [TestCase("""{"username":"ada"}""", "", "")]
    public void Lists_show_the_display_name_or_nothing(string token, string screenName, string username)
    {
        IUserEntry user = JSON.Deserialize<PlatformToken>(token)!;

        Assert.That((user.ScreenName, user.Username), Is.EqualTo((screenName, username)));
    }
}
