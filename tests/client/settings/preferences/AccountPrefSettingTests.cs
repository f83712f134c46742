/*
 * Checks a preference that is kept separately for each account, using the selected tray as the
 * example. The setting is one static object, while the account comes from an AccountProvider in
 * the scene, so a login or logout changes which stored value it stands for. LogIn puts an account
 * into that provider, making one if none is found. The tests switch accounts and look for values
 * that leak from one to the next.
 */
using Stage;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;

namespace Tests.Settings;

public sealed class AccountPrefSettingTests : SettingsTest
{
    private static readonly AccountID Ann = new("aaaaaaaa-0000-0000-0000-000000000001");
    private static readonly AccountID Bob = new("bbbbbbbb-0000-0000-0000-000000000002");

    /// <summary>
    /// Converts the setting to its value anew at each use, so it speaks for whoever is logged in at
    /// that moment.
    /// </summary>
    private static int Tray => Prefs.SelectedTray;

    [Test]
    public void Two_accounts_on_one_device_keep_their_own_values()
    {
        LogIn(Ann);
        Prefs.SelectedTray.Set(3);
        AccountProvider.Find().Clear();
        LogIn(Bob);
        // Bob has stored nothing, so he gets the default of -1 and not Ann's 3.
        Assert.That(Tray, Is.EqualTo(-1));
        Prefs.SelectedTray.Set(5);

        Restart();
        LogIn(Ann);
        Assert.That(Tray, Is.EqualTo(3));
        // The account's ID is part of the stored key, which keeps the two values apart.
        Assert.That(ZYVPlayerPrefs.GetInt("SelectedTray.bbbbbbbb-0000-0000-0000-000000000002"), Is.EqualTo(5));
    }

    [Test]
    public void An_account_that_writes_before_it_reads_is_not_compared_with_the_one_before([Values] bool isInAnotherScene)
    {
        LogIn(Ann);
        Prefs.SelectedTray.Set(3);
        if (isInAnotherScene)
            AccountProvider.Find().gameObject.DestroyNow();
        LogIn(Bob);
        // Bob sets the very value Ann had. Compared with hers it would count as no change and
        // nothing would be stored under his key. Destroying the provider covers a login through a
        // new one.
        Prefs.SelectedTray.Set(3);
        Assert.That(ZYVPlayerPrefs.GetInt($"SelectedTray.{Bob}"), Is.EqualTo(3));
    }

    [Test]
    public void What_one_left_unsaved_is_not_saved_for_the_next()
    {
        LogIn(Ann);
        Prefs.SelectedTray.SetWithoutSave(3);
        LogIn(Bob);
        // Ann's unsaved 3 is dropped by the change of account, so there is nothing to save and the
        // store is not written.
        Prefs.SelectedTray.Save();
        Assert.That((Tray, Store.TimesSaved), Is.EqualTo((-1, 0)));
    }

    [Test]
    public void Without_an_account_only_the_version_can_be_asked_and_a_login_moves_it([Values] bool wasLoggedIn)
    {
        if (wasLoggedIn)
        {
            LogIn(Ann);
            // Reading once gives the setting a value of Ann's to remember; after the logout it
            // must not be handed out.
            _ = Tray;
            AccountProvider.Find().Clear();
        }

        Action[] uses = [() => _ = Tray, () => Prefs.SelectedTray.Set(3), () => Prefs.SelectedTray.SetWithoutSave(3), () => Prefs.SelectedTray.Delete()];
        foreach (var use in uses)
            Assert.That(use, Throws.InvalidOperationException.With.Message.EqualTo("Account Preference cannot be accessed until Account exists."));
        // Unlike the four uses above, Revert is allowed without an account.
        Assert.That(Prefs.SelectedTray.Revert, Throws.Nothing);
        Assert.That(Store.TimesSaved, Is.Zero);

        // Version can be read without an account, so a poller can hold on to it and notice the
        // login by its growth.
        var version = Prefs.SelectedTray.Version;
        LogIn(Bob);
        Assert.That(Prefs.SelectedTray.Version, Is.GreaterThan(version));
    }

    private static void LogIn(AccountID account)
    {
        // An existing provider is used again, so a second login replaces the account within it.
        var provider = Finder.TryFind<AccountProvider>() ?? new SceneObject("Accounts", Finder.TAG).EnterScene().Add<AccountProvider>();
        provider.Account = new AccountComponent(account, new(), username: null);
        provider.Initialized = true;
    }
}
