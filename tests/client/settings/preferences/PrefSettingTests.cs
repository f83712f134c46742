/*
 * Checks the typed preferences from memory to the file on disk: how values are stored, when they
 * are written, how the unsaved ones behave, and what happens when the disk or the file fails.
 * Tests change settings through Prefs, then look at the file, at the raw store through
 * ZYVPlayerPrefs, or at the count of saves. Restart starts a new run, so values read after it must
 * come from the disk. A Version that grows tells pollers of a change.
 */
using localization;
using Tests.Killed;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.settings;
using zyv.core.settings.playerPrefs.definitions;
using zyv.core.util;

namespace Tests.Settings;

public sealed class PrefSettingTests : SettingsTest
{
    private static readonly AccountID Bore = new(Guid.NewGuid());

    [Test]
    public void Every_type_is_on_the_disk_at_once_and_comes_back()
    {
        var screen = new ScreenSettings(new ScreenResolution(1280, 720), IsWindowed: true);
        Prefs.ShowPrompts.Set(false);
        Prefs.SoloAILevel.Set(3);
        Prefs.MusicVolume.Set(0.1f);
        Prefs.DismissedMOTD.Set("");
        Prefs.SavedLocale.Set(TextLocalization.Locale.de_DE);
        Prefs.BlockedAccountIDs.Add(Bore);
        Prefs.Screen.Set(screen);
        // A bool is stored as 0 or 1, a locale as its number, and the screen as three keys of its
        // own. The file is read with no save requested, since each Set has written already.
        Assert.That(File.ReadAllText(PreferencesFile), Does.Contain("\"showPrompts\":0").And.Contain("\"SavedLocale\":4").And.Contain(
            "\"video.screen.resolution.x\":1280,\"video.screen.resolution.y\":720,\"video.screen.windowed\":1"));
        // A list is kept under one key as a string of JSON.
        Assert.That(ZYVPlayerPrefs.GetString("blockedUserIDs"), Is.EqualTo($"[\"{Bore}\"]"));

        Restart();
        ISetting[] settings =
            [Prefs.ShowPrompts, Prefs.SoloAILevel, Prefs.MusicVolume, Prefs.DismissedMOTD, Prefs.SavedLocale, Prefs.BlockedAccountIDs, Prefs.Screen];
        Assert.That(
            settings.Select(setting => setting.Get()),
            Is.EqualTo(new object[] { false, 3, 0.1f, "", TextLocalization.Locale.de_DE, new[] { Bore }, screen }));
    }

    [Test]
    public void Only_a_change_is_written_and_the_keys_of_one_setting_go_out_together()
    {
        var window = new ScreenSettings(new ScreenResolution(1280, 720), IsWindowed: true);
        Prefs.ShowPrompts.Set(true);
        // True is the default, so neither setting it nor deleting the missing key is a change, and
        // the store stays untouched.
        Prefs.ShowPrompts.Delete();
        Assert.That((Store.TimesSaved, Store.Has("showPrompts")), Is.EqualTo((0, false)), "the default");

        Prefs.Screen.Set(window);
        var version = Prefs.Screen.Version;
        // An equal value, though set a second time, neither saves nor raises the version.
        Prefs.Screen.Set(window);
        Assert.That((Store.TimesSaved, Prefs.Screen.Version), Is.EqualTo((1, version)));

        Prefs.Screen.Delete();
        // Three keys are removed in one save, the second in all, and an empty object is left in
        // the file.
        Assert.That((Store.TimesSaved, File.ReadAllText(PreferencesFile)), Is.EqualTo((2, "{}")));
    }

    /// <summary>
    /// The two flags give four runs: setting 4 or deleting, each followed by saving or reverting.
    /// </summary>
    [Test]
    public void A_change_can_be_tried_out_and_then_dropped_or_saved([Values] bool deletes, [Values] bool saves)
    {
        var level = Prefs.SoloAILevel;
        level.Set(2);
        var version = level.Version;
        if (deletes)
            level.DeleteWithoutSave();
        else
            level.SetWithoutSave(4);
        // Deleting falls back to the default level, 0.
        var tried = deletes ? 0 : 4;
        // The setting already shows the tried value, while the raw store still has the 2 that was
        // saved.
        Assert.That(((int)level, ZYVPlayerPrefs.GetInt("SoloAILevel")), Is.EqualTo((tried, 2)));
        Assert.That(level.Version, Is.GreaterThan(version));

        if (saves)
            level.Save();
        else
            level.Revert();
        // Saving a tried 4 gives 4 in both places; reverting gives 2 in both. After a delete,
        // saving leaves no key, so both read 0.
        Assert.That(((int)level, ZYVPlayerPrefs.GetInt("SoloAILevel")), Is.EqualTo(saves ? (tried, tried) : (2, 2)));
    }

    [Test]
    public void A_disk_that_takes_nothing_is_said_once_and_the_value_holds_until_it_does()
    {
        // A directory where the ".new" file would go makes every attempt to write the preferences
        // fail.
        var obstacle = Directory.CreateDirectory(PreferencesFile + ".new");
        // The request is finished at once and reports the failure, but the value is kept in memory
        // and can be read.
        var request = Prefs.SoloAILevel.Set(3);
        Assert.That((request.Completed, request.Success, (int)Prefs.SoloAILevel), Is.EqualTo((true, false, 3)));
        // Setting the same 3 again is no change in memory, yet it is not on the disk, so the
        // answer may not be success.
        Assert.That(Prefs.SoloAILevel.Set(3).Success, Is.False, "nor is a second try a success");
        // Time passes with the obstacle in place, and still there is only one entry in the log.
        Host.RunSeconds(10);
        Assert.That(Logged.Single(), Does.StartWith("Error: Could not write"));

        obstacle.Delete();
        // With the way clear, the kept value reaches the disk as time runs, with no new call to
        // Set.
        Host.RunSeconds(3);
        Assert.That(File.ReadAllText(PreferencesFile), Does.Contain("\"SoloAILevel\":3"));
        Assert.That(Prefs.SoloAILevel.Set(4).Success);
    }

    [Test]
    public void A_program_that_is_killed_while_it_writes_leaves_the_old_or_the_new_state()
    {
        Host.Dispose();
        // Each of the nine runs must leave one whole state behind; a mixture or a torn file fails
        // the test.
        Assert.That(Kill.Run(times: 9), Has.Count.EqualTo(9).And.All.Matches<Kill>(kill => kill!.LeftOldOrNew));
    }

    /// <summary>
    /// The first five are damaged as a whole: empty, not an object, zero characters or cut short.
    /// The sixth holds half of a surrogate pair. The last two can hold wrong single values: 99 is
    /// no locale, 1e99 fits no number of that kind, a key comes twice, and the list is broken or no
    /// list.
    /// </summary>
    [TestCase("")]
    [TestCase("null")]
    [TestCase("[1, 2]")]
    [TestCase("\0\0\0\0")]
    [TestCase("""{"musicVolume": {"fraction": "0.2"}, "Sav""")]
    [TestCase("""{"a": "\ud800"}""")]
    [TestCase("""{"musicVolume": 1, "SavedLocale": 99, "blockedUserIDs": "[oops", "video.screen.resolution.x": 5}""")]
    [TestCase("""{"musicVolume": {"fraction": null}, "SavedLocale": 1e99, "SavedLocale": null, "blockedUserIDs": "7"}""")]
    public void What_is_damaged_reads_as_the_default_and_can_be_set_anew(string contents)
    {
        var file = PreferencesFile;
        // The contents are put in place in the middle of the restart, so that the new run is the
        // one to read them.
        Restart(() => File.WriteAllText(file, contents));

        Assert.That((float)Prefs.MusicVolume, Is.EqualTo(0.5f));
        Assert.That((TextLocalization.Locale)Prefs.SavedLocale, Is.EqualTo(TextLocalization.Locale.xx_XX));
        // One case stores a width of 5 and nothing else. The screen falls back to its default as a
        // whole and does not mix that width with a default height.
        Assert.That((ScreenSettings)Prefs.Screen, Is.EqualTo(new ScreenSettings(new ScreenResolution(1920, 1080), IsWindowed: false)));
        // Adding must start from an empty list where the stored one cannot be read, and the second
        // restart shows that the repaired file can be read again.
        Assert.That(Prefs.BlockedAccountIDs.Add(Bore).Success);
        Restart();
        Assert.That(Prefs.BlockedAccountIDs.Get().Get(), Is.EqualTo(new[] { Bore }));
    }

    [Test]
    public void Changing_a_list_leaves_its_default_alone_and_is_seen_by_who_polls()
    {
        // NewKey is used because a key can be defined only once in the program. The default holds
        // 1 twice to show which of them Remove takes.
        var list = ListPrefDefinition<int>.SystemPref(NewKey(), [1, 2, 1]);
        var version = list.Version;
        list.Add(3);
        // Only the first 1 goes: 1, 2, 1, 3 becomes 2, 1, 3.
        list.Remove(1);
        list.Remove(9);
        Assert.That(list.Get().Get(), Is.EqualTo(new[] { 2, 1, 3 }));
        Assert.That(list.Version, Is.GreaterThan(version));
        // Adding 3 and removing 1 save once each; removing the absent 9 saves nothing.
        Assert.That(Store.TimesSaved, Is.EqualTo(2));

        list.Delete();
        // The default is intact, so the changes were not made in the array given with the
        // definition.
        Assert.That(list.Get().Get(), Is.EqualTo(new[] { 1, 2, 1 }));
    }

    [Test]
    public void Who_knows_only_the_key_can_set_a_value_of_the_right_type()
    {
        Prefs.SoloAILevel.Set(1);
        var setting = PrefsManager.GetConfig<IWritableSetting>("SoloAILevel");
        setting.Set(2);
        // A value of the wrong type throws before anything is stored, so the level is still 2
        // below.
        Assert.That(() => setting.Set("three"), Throws.TypeOf<InvalidCastException>());
        Assert.That(PrefsManager.GetValue<int>("SoloAILevel"), Is.EqualTo(2));
    }

    [Test]
    public void A_key_must_be_new_in_the_whole_program()
    {
        // Touching a preference makes sure that Prefs has defined its keys; otherwise "GameURL"
        // might still be free when it is tried below.
        _ = Prefs.GameURL;
        Assert.That(() => BoolPrefDefinition.SystemPref("", false), Throws.ArgumentException.With.Message.EqualTo("Key cannot be empty."));
        Assert.That(() => BoolPrefDefinition.SystemPref("GameURL", false), Throws.ArgumentException);
    }

    [Test]
    public void Reading_allocates_nothing()
    {
        // The first round takes the costs of first use, such as initialization and compiling, so
        // that only plain reading is measured.
        Read();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Read();
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.Zero);

        // SelectedTray is asked for its version and not its value, which would throw here because
        // no account is logged in.
        static ulong Read() => Prefs.ShowPrompts && Prefs.EnableMultiTouch ? Prefs.RememberedUser.Version + Prefs.SelectedTray.Version : 0;
    }
}
