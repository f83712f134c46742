using marro.src.account;
using Vesk.attributes;
using vorn.src.preferences;
using zyv.core.account;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;
using zyv.core.session;
using zyv.core.settings.serverSettings;

namespace Tests;

public sealed class AccountUtilsTests : ClientTest
{
    private readonly PlatformToken token = new() { AccountID = Guid.NewGuid().ToString(), Username = "ada", Signature = "signed" };
    private AccountProvider accounts = null!;

    [SetUp]
    public void AddProviders()
    {
        Managers.Add(new SessionProvider());
        accounts = Managers.Add(new AccountProvider());
        accounts.SetFactory(new MarroAccountProvider());
    }

    [Test]
    public void A_login_takes_both_token_and_account_and_a_logout_ends_both()
    {
        PlatformProvider.SetToken(token);
        Assert.That(AccountUtils.IsLoggedIn(), Is.False);
        accounts.Initialize(token.ToSerializableAccount());
        Assert.That(AccountUtils.IsLoggedIn());

        AccountUtils.ClearProviders();
        Assert.That((PlatformProvider.Token, accounts.Initialized), Is.EqualTo(((object?)null, false)));
        accounts.Initialize(token.ToSerializableAccount());
        Assert.That(AccountUtils.IsLoggedIn(), Is.False);
    }

    [Test]
    public void A_logout_is_reported_only_of_somebody()
    {
        using var collector = new Collector();
        AccountUtils.ClearProviders();
        Assert.That(collector.Reports, Is.Empty);

        PlatformProvider.SetToken(token);
        AccountUtils.ClearProviders();
        Assert.That(collector.Reports, Has.Count.EqualTo(1));
    }

    [Test]
    public void Credentials_are_remembered_until_they_are_cleared()
    {
        AccountUtils.SaveCredentials("ada@example.invalid", "cogs4ever", "Ada", "1234");
        Assert.That(Remembered(), Is.EqualTo((true, "ada@example.invalid", "cogs4ever", "Ada", "1234")));

        AccountUtils.ClearCredentials();
        Assert.That(Remembered(), Is.EqualTo((false, "", "", "", "")));

        static (bool, string, string?, string, string) Remembered() =>
            (Prefs.RememberAutoLogin, Prefs.RememberedUser, Prefs.RememberedPassword, Prefs.RememberedScreenname, Prefs.RememberedScreennameID);
    }

    [Test]
    public void An_account_shows_the_settings_that_the_server_sends_later()
    {
        accounts.Initialize(token.ToSerializableAccount());
        var settings = accounts.Account.GetOne<ServerSettingsData>();
        var before = settings.Version;
        Assert.That(settings.TryGetValue(3, out _), Is.False);

        var update = new MutableAttributes();
        update.GetAttribute(JYAttributes.AccountSettings).Value = new() { [3] = 7 };
        accounts.Account.UpdateWith(update);

        Dictionary<int, int> all = new() { [1] = 1, [3] = 0 };
        settings.GetAll(all);
        Assert.That(all, Is.EquivalentTo(new Dictionary<int, int> { [1] = 1, [3] = 7 }));
        Assert.That(settings.Version, Is.Not.EqualTo(before));
    }
}
