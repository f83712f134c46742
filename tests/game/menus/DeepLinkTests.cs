/*
 * Starts the whole game with arguments that carry a link or a token, and checks the login, the
 * game that the link names and the token file on the device. CommandLine has to be set before
 * Start or Restart; one test hands its link to the running GameInit instead. Base64 wraps the JSON
 * of a payload, and the word "secret" is planted in many of them so that the log or the file can
 * be searched for it.
 */
using System.Text;
using marro;
using marro.src.account;
using Stage;
using Tricks.Solo;
using zyv.core.account;
using zyv.core.platform.providers;
using zyv.core.settings.serverSettings;

namespace Tests;

/// <summary>The game is started with a link, or by a launcher with a token.</summary>
public sealed class DeepLinkTests : WholeGameTest
{
    private const string Ada = "11111111-2222-3333-4444-555555555555";

    // The signature makes the Base64 hold a plus and a slash, which a browser escapes.
    private const string Token = $$"""{"accountID": "{{Ada}}", "username": "ada", "signature": "secret>>>>>>??????"}""";
    private const string Address = "tricks://play?data=";

    private static GameInit StartUp => Scenes.Find<GameInit>()!;

    [TestCase(true)]
    [TestCase(false)]
    public void A_link_logs_in_and_names_its_game(bool isEscaped)
    {
        // The space between the last two braces is needed: in a string that starts with $$, two
        // closing braces in a row would count as the end of an insertion.
        var payload = Base64($$"""{"platform_token": {{Token}}, "rejoin": true, "session": {"GameSessionId": "table-7"} }""");
        CommandLine = ["--link", Address + (isEscaped ? Uri.EscapeDataString(payload) : payload)];
        Start();

        Assert.That((AccountUtils.IsLoggedIn(), AccountUtils.GetLocalAccountID().ToString()), Is.EqualTo((true, Ada)));
        Assert.That((StartUp.gameSession?.GameSessionID, StartUp.isRejoin), Is.EqualTo(("table-7", true)));
        Assert.That(AccountProvider.Find().Account.Has<ServerSettingsData>());
        // The first twelve characters are enough to find the payload in the log, even if it were
        // cut short there.
        Assert.That(Host.Logged.Select(entry => entry.Text), Has.None.Contains(payload[..12]).And.None.Contains("secret"));
        Assert.That(Game.TakeErrors(), Has.One.Contains("Could not establish game context"));
    }

    [Test]
    public void A_link_without_a_game_only_logs_in_and_the_device_keeps_the_token_unreadable()
    {
        CommandLine = ["--link", Address + Base64($$"""{"platform_token": {{Token}} }""")];
        Start();
        Assert.That((AccountUtils.IsLoggedIn(), StartUp.gameSession), Is.EqualTo((true, (object?)null)));
        Assert.That(File.ReadAllText(TokenFile), Does.Not.Contain("secret"));

        // Without arguments the second start can only know the player from the file. The token in
        // use is null, yet the local one still gives the name, so the file can be read back.
        CommandLine = [];
        Restart();
        Assert.That((PlatformProvider.Token, PlatformProvider.LocalToken?.Username), Is.EqualTo(((object?)null, "ada")));
    }

    [TestCase("""{"session": {"GameSessionId": "secret"}}""")]
    [TestCase("""{"platform_token": {"accountID": "secret", "username": "eve", "signature": "s"}}""")]
    [TestCase($$"""{"platform_token": {"accountID": "{{Ada}}", "username": "secret"} }""")]
    [TestCase($$"""{"platform_token": {{Token}}, "session": {"Name": "no id"} }""")]
    [TestCase("""{"platform_token": "secret", "rejoin": [""")]
    [TestCase("""{"platform_token": 7, "rejoin": "secret", "session": {"CreatorId": "secret"}}""")]
    [TestCase("[1, 2]")]
    [TestCase("")]
    [TestCase(null, Description = "no Base64")]
    public void A_bad_link_changes_nothing_and_logs_one_warning_without_its_payload(string? json)
    {
        // Begins with a good token, so that there is a token and a file which the bad link could
        // spoil.
        CommandLine = ["--token", Base64(Token)];
        Start();
        var (token, file) = (PlatformProvider.Token, File.ReadAllText(TokenFile));

        // Null stands for a payload that cannot be decoded at all, as % and ! are not in the
        // Base64 alphabet.
        var payload = json is null ? "secret%!" : Base64(json);
        StartUp.Instance_LinkActivated(Address + payload);

        Assert.That((PlatformProvider.Token, File.ReadAllText(TokenFile)), Is.EqualTo((token, file)));
        Assert.That((AccountProvider.Find().Initialized, StartUp.gameSession), Is.EqualTo((false, (object?)null)));
        Assert.That(Host.Logged.Where(entry => entry.Type == LogType.Warning).ToList(), Has.Count.EqualTo(1));
        Assert.That(Host.Logged.Select(entry => entry.Text), Has.None.Contains("secret").And.None.Contains("data="));
    }

    [TestCase("--link", "tricks://play")]
    [TestCase("--link", "tricks://play?nothing")]
    [TestCase("--token", "no token")]
    [TestCase("--token", "eyJhY2NvdW50SUQiOiJhZGEiLCJ1c2VybmFtZSI6ImFkYSIsInNpZ25hdHVyZSI6InMifQ==", Description = "The account's id is no GUID.")]
    public void What_brings_no_login_leads_to_the_menu_all_the_same(string option, string value)
    {
        CommandLine = [option, value];
        Start();

        Assert.That(PlatformProvider.Token, Is.Null);
    }

    [TestCase("""{"Size": 1e999}""")]
    [TestCase("""{"ScreenName": "\ud800", "ScreenNameID": [7]}""")]
    [TestCase("""{"Any": {"name": "SerializedGameState", "value": {"entities": {"attributes": [{"name": 1, "value": 2}]}}}}""")]
    public void Odd_attributes_in_a_token_stop_neither_this_start_nor_the_next(string attributes)
    {
        // Takes off the closing brace of the token, so that the attributes become one more
        // property of the same object, and closes it again at the end.
        var token = Token.TrimEnd('}') + $$""", "attributes": {"client": {{attributes}} } }""";
        // The same token comes in both ways, directly and inside a link. The test passes if this
        // start and the next, which has only what was saved, both come through.
        CommandLine = ["--token", Base64(token), "--link", Address + Base64($$"""{"platform_token": {{token}} }""")];
        Start();

        CommandLine = [];
        Restart();
    }

    [Test]
    public void A_saved_game_goes_on_whoever_is_logged_in([Values] bool beginsAsGuest)
    {
        string[] login = ["--link", Address + Base64($$"""{"platform_token": {{Token}} }""")];
        // One case starts as a guest and logs in for the second start; the other does it the other
        // way round.
        CommandLine = beginsAsGuest ? [] : login;
        Start();
        Game.Start(Setups.Solo());
        Game.Play(2);
        Game.Leave();

        CommandLine = beginsAsGuest ? login : [];
        Restart();
        var account = AccountUtils.GetLocalAccountID();
        Game.Start(Setups.Solo());
        // Shows that the saved game was taken up and not a new one dealt.
        Assert.That(Game.Rules.IsRestart);
        Game.Play(2);
        Game.Leave();

        // Playing on must not change who is logged in. The second start has the link exactly when
        // the first was a guest's, so the flag equals beginsAsGuest.
        Assert.That((AccountUtils.GetLocalAccountID(), AccountUtils.IsLoggedIn()), Is.EqualTo((account, beginsAsGuest)));
    }

    private string TokenFile => Path.Combine(Host.Folders.Persistent, "token.json");

    private static string Base64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
}
