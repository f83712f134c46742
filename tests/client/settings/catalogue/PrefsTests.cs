/*
 * Checks the game's catalogue of settings: its default addresses, which values belong to a
 * namespace, and who inherits a choice made before a login.
 */
using vorn.src.preferences;
using zyv.core;
using zyv.core.settings;
using zyv.core.settings.config.definitions;

namespace Tests.Settings.Catalogue;

public sealed class PrefsTests : SettingsTest
{
    [Test]
    public void No_default_is_a_real_address()
    {
        var addresses = typeof(Prefs).GetFields().Select(field => field.GetValue(null)).OfType<ConfigDefinition>()
            .Select(definition => ((ISetting)definition).Get()).OfType<string>().Where(text => text.Contains("://"));
        // Without the check for emptiness, a search that found no addresses would pass.
        Assert.That(addresses.Select(address => new Uri(address).Host), Is.Not.Empty.And.All.EndWith(".invalid"));
    }

    [Test]
    public void Each_namespace_remembers_its_own_login_but_shares_the_volume()
    {
        Prefs.RememberedUser.Set("ann");
        Prefs.MusicVolume.Set(0.2f);

        Restart();
        Prefs.SettingNamespace.SetWithoutSave("qa");
        Assert.That(((string)Prefs.RememberedUser, (float)Prefs.MusicVolume), Is.EqualTo(("", 0.2f)));
        Prefs.RememberedUser.Set("tester");
        // The name of the namespace is appended to the stored key, so the login of "qa" leaves
        // that of "ann" untouched.
        Assert.That((ZYVPlayerPrefs.GetString("rememberedUser"), ZYVPlayerPrefs.GetString("rememberedUser.qa")), Is.EqualTo(("ann", "tester")));
    }

    [Test]
    public void What_was_chosen_before_any_login_goes_to_the_first_account_only()
    {
        Prefs.SetLastAccountInt("SelectedTray", 3);
        // The accounts are read in this order over one store: ann's first read takes over the 3,
        // so bob and the empty account then get the fallback of -1.
        Assert.That(new[] { "", "ann", "bob", "ann", "" }.Select(TrayOf), Is.EqualTo(new[] { 3, 3, -1, 3, -1 }));

        static int TrayOf(string account)
        {
            ZYVPlayerPrefs.SetString("LastAccount", account);
            return Prefs.GetLastAccountInt("SelectedTray", -1);
        }
    }
}
