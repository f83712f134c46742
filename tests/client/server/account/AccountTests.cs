/*
 * Follows the player's account from the start of a session to its end, through the messages that
 * change it and the JSON it is read from. Each test gets a new AccountProvider with a Factory.
 * GiveSource ties it to the Hub, Hub.Initialize brings the account, and Receive plays a server
 * message into the Hub. Account.Version rises with a change, so the tests use it to tell a change
 * from a message that was ignored.
 */
using System.Runtime.CompilerServices;
using Vesk.attributes;
using Vesk.json;
using Vesk.json.events;
using zyv.core.account;
using zyv.core.platform.authentication;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class AccountTests : SessionTest
{
    private const string Stranger = "99999999-2222-3333-4444-555555555555";

    private AccountProvider provider = null!;

    /// <summary>
    /// Reads through provider.Account, which throws while no session has brought an account.
    /// </summary>
    private string? ScreenName => provider.Account.GetAttribute(CoreAttributes.ScreenName).Value;

    [SetUp]
    public void MakeProvider()
    {
        provider = Managers.Add(new AccountProvider());
        provider.SetFactory(new Factory());
    }

    /// <summary>
    /// Runs once with the source set before the session starts and once after; the account must
    /// arrive either way.
    /// </summary>
    [Test]
    public void The_account_comes_and_goes_with_the_session([Values] bool sourceComesLate)
    {
        if (!sourceComesLate)
            GiveSource();
        Hub.Initialize(Session);
        if (sourceComesLate)
            GiveSource();
        Assert.That((provider.Account.AccountID, provider.Account.Username), Is.EqualTo((Zoe, "zoe")));

        // No variable here holds the source. If nothing else kept it alive, it could be collected
        // now, and the end of the session would go unheard.
        GC.Collect();
        Session.Close(DisconnectReasons.Timeout);
        Host.RunFrames(1);

        Assert.That(provider.Initialized, Is.False);
        Assert.That(() => provider.Account, Throws.InvalidOperationException);
    }

    /// <summary>
    /// The older message carries the attribute as an object with name and value, the newer one its
    /// bare key. Both must remove the same attribute.
    /// </summary>
    [TestCase("AccountPropertyRemoved", """{"name":10360,"value":"Fox"}""")]
    [TestCase("AccountPropertyRemoved2", "10360")]
    public void The_server_sets_and_removes_attributes(string removal, string attribute)
    {
        GiveSource();
        Hub.Initialize(Session);

        Rename(Zoe.ToString());
        // The version is 1 after the start, 2 after the rename and 3 after the removal.
        Assert.That((ScreenName, provider.Account.Version), Is.EqualTo(("Fox", 2ul)));
        Receive(removal, $$"""{"accountID":"{{Zoe}}","attribute":{{attribute}}}""");

        Assert.That((ScreenName, provider.Account.Version), Is.EqualTo(((string?)null, 3ul)));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void News_for_nobody_or_for_another_account_is_reported_and_changes_nothing()
    {
        GiveSource();
        // This comes before Initialize and gives the "not initialized" entry. The two messages for
        // Stranger give the mismatches, and the last has the right account but no attribute.
        Rename(Zoe.ToString());
        Hub.Initialize(Session);
        Rename(Stranger);
        Receive("AccountPropertyRemoved2", $$"""{"accountID":"{{Stranger}}","attribute":10360}""");
        Receive("AccountPropertyRemoved", $$"""{"accountID":"{{Zoe}}"}""");

        Assert.That(provider.Account.Version, Is.EqualTo(1));
        Assert.That(Logged, Has.One.Contains("onAccountPropertiesUpdated: AccountProvider not initialized.")
            .And.Exactly(2).Contains("AccountID does not match.").And.One.Contains("Attribute is null."));
    }

    /// <summary>
    /// A name missing from the token gives no attribute. An ID written as a number instead of a
    /// string gives the attribute without a value.
    /// </summary>
    [TestCase("""{"client":{"ScreenName":"Fox","ScreenNameID":"1234"}}""", "10360=Fox 10361=1234")]
    [TestCase("""{"client":{"ScreenNameID":1234}}""", "10361=")]
    [TestCase("{}", "")]
    public void A_token_gives_the_names_that_it_has(string attributes, string expected)
    {
        var token = JSON.Deserialize<PlatformToken>($$"""{"accountID":"{{Zoe}}","username":"zoe","attributes":{{attributes}}}""")!;

        provider.Initialize(token.ToSerializableAccount());

        Assert.That((provider.Account.AccountID, provider.Account.Username), Is.EqualTo((Zoe, "zoe")));
        Assert.That(string.Join(' ', provider.Account.Select(attribute => $"{attribute.Name}={attribute.Value}")), Is.EqualTo(expected));
    }

    [Test]
    public void A_login_and_the_settings_keep_their_form_on_the_wire()
    {
        // Three dollar signs are needed because the JSON itself ends in two closing braces, which
        // would close a hole in a text with two.
        var login = (AuthenticationSuccessful)JSON.Deserialize($$$"""
            {"name":"AuthenticationSuccessful","value":{"account":{"username":"zoe","accountID":"{{{Zoe}}}",
            "attributes":[{"name":10360,"value":"Fox"}]},"sessionID":"{{{Stranger}}}","supplementaryInfo":[1]}}
            """)!;
        provider.Initialize(login.Account!);

        Assert.That((ScreenName, login.SessionID?.ToString()), Is.EqualTo(("Fox", Stranger)));
        Assert.That(JSON.ToJSON(new SetAccountSettings(new() { [3] = 1 })), Is.EqualTo("""{"name":"SetAccountSettings","value":{"settings":{"3":1}}}"""));
    }

    [Test]
    public void A_clone_shares_the_attributes_but_not_the_version()
    {
        var account = new AccountComponent(Zoe, new MutableAttributes(), "zoe");
        account.UpdateUsername("zoe");
        account.UpdateUsername("fox");
        var clone = (AccountComponent)account.Clone();

        // The update comes after the cloning, yet the clone reads "Fox", so both hold the same
        // attributes. Versions and user names are kept apart.
        account.UpdateWith([new MutableAttribute<string>(CoreAttributes.ScreenName.Key, "Fox", "Fox", null)]);

        Assert.That((account.Version, clone.Version), Is.EqualTo((3ul, 1ul)));
        Assert.That((clone.Username, clone.GetAttribute(CoreAttributes.ScreenName).Value), Is.EqualTo(("fox", "Fox")));
    }

    /// <summary>
    /// Were this inlined, the new source could stay reachable from the test's own frame, and the
    /// collection there would prove nothing.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void GiveSource() => provider.SetSource(new TrellAccountSource(provider, Hub));

    private void Rename(string account) =>
        Receive("AccountPropertiesUpdated", $$"""{"accountID":"{{account}}","attributes":[{"name":10360,"value":"Fox"}]}""");

    /// <summary>
    /// The value is pasted in as it stands, so it must be valid JSON. The name decides which event
    /// is built, and the cast fails if that is no ZYVEvent.
    /// </summary>
    private void Receive(string name, string value) =>
        Hub.DispatchOfflineMessage((ZYVEvent)JSON.Deserialize($$"""{"name":"{{name}}","value":{{value}}}""")!, sanitize: false);

    private sealed class Factory : IAccountFactory
    {
        public AccountComponent Create(SerializableAccount account) => new(account);
    }
}
