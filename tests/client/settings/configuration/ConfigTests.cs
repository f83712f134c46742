/*
 * Checks how settings are read from game.cfg in the data folder, overridden in memory, versioned,
 * and replaced by the packaged file. The first read of a setting in each start copies the packaged
 * file over the player's copy. Tests that need their own text therefore call Configure, which
 * blocks that copying and restarts the host. Overrides made with SetWithoutSave lie above the file
 * and end with a delete or a restart.
 */
using vorn.src.preferences;
using zyv.core.settings;
using zyv.core.settings.config;
using zyv.core.settings.config.definitions;

namespace Tests.Settings.Configuration;

public sealed class ConfigTests : SettingsTest
{
    private string Copy => Path.Combine(DataFolder, "game.cfg");

    /// <summary>
    /// Keys and truth values are matched without regard to case, and blanks around a number are
    /// ignored. A value that can't be used gives the default: 0 is no truth value, and 99999999999
    /// is beyond the 2147483647 an int can hold. Broken lines don't keep the good ones from
    /// counting.
    /// </summary>
    [TestCase("EnableMultiTouch = FALSE", "EnableMultiTouch", false)]
    [TestCase("EnableMultiTouch = 0", "EnableMultiTouch", true)]
    [TestCase("GatewayPort =  -5 ", "GatewayPort", -5)]
    [TestCase("GatewayPort = 5x", "GatewayPort", 39389)]
    [TestCase("GatewayPort = 99999999999", "GatewayPort", 39389)]
    [TestCase("environment = QA", "Environment", "QA")]
    [TestCase("Environment =", "Environment", "Prod")]
    [TestCase("\0\uFFFD=\n=\n[[[\nEnvironment = QA\nEnviron", "Environment", "QA")]
    public void The_file_counts_where_it_makes_sense(string contents, string key, object expected)
    {
        Configure(contents);
        Assert.That(zyv.core.PrefsManager.GetConfig<ISetting>(key).Get(), Is.EqualTo(expected));
    }

    [TestCase("AnalyticsEnabled = off", "AnalyticsEnabled", false)]
    [TestCase("AnalyticsEnabled = false  # for now", "AnalyticsEnabled", false)]
    [TestCase("UseSteam = off", "UseSteam", true)]
    [TestCase("GatewayPort = 5x", "GatewayPort", 39389)]
    public void What_makes_no_sense_is_named_once_and_never_turns_the_reports_on(string line, string key, object expected)
    {
        Configure(line);
        var setting = zyv.core.PrefsManager.GetConfig<ISetting>(key);
        // Read twice, while Single below allows just one warning, so the second read must stay
        // silent.
        Assert.That(new[] { setting.Get(), setting.Get() }, Is.All.EqualTo(expected));
        Assert.That(Logged.Single(entry => entry.Contains("can't be read", StringComparison.Ordinal)), Does.StartWith($"Warning: \"{line}\"").And.Contain($"\"{expected}\""));
    }

    [Test]
    public void The_version_moves_once_with_an_override_with_its_end_and_with_the_file()
    {
        var port = Prefs.GatewayPort;
        var start = port.Version;
        // Each pair is the value and the moves since the start. Setting 1 again or deleting again
        // moves nothing, so the three real changes end at 3.
        Assert.That(After(() => port.SetWithoutSave(1)), Is.EqualTo((1, 1)));
        Assert.That(After(() => port.SetWithoutSave(1)), Is.EqualTo((1, 1)));
        Assert.That(After(port.DeleteWithoutSave), Is.EqualTo((39389, 2)));
        Assert.That(After(port.DeleteWithoutSave), Is.EqualTo((39389, 2)));
        Assert.That(After(() => Configure("GatewayPort = 7")), Is.EqualTo((7, 3)));

        (int Value, int Moves) After(Action change)
        {
            change();
            // The version is read before the value, so it has to notice a new file by itself,
            // without a read of the setting having come first.
            var moves = (int)(port.Version - start);
            return (port, moves);
        }
    }

    [Test]
    public void Each_start_brings_the_packaged_file_back_and_ends_overrides()
    {
        // Taken beforehand, because the path is asked of the host, which is already disposed when
        // the action runs.
        var copy = Copy;
        Prefs.Environment.SetWithoutSave("QA");
        Restart(() => File.WriteAllText(copy, "AnalyticsAuth = mine"));

        Assert.That((string)Prefs.Environment, Is.EqualTo("Prod"));
        Assert.That((string)Prefs.AnalyticsAuth, Is.EqualTo("A3D96E2F-71C4-4B08-9E5D-C04B7F18A926"));
        Assert.That((string)Prefs.FeedbackNotificationAPIKey, Is.EqualTo("3f0c9e21-7a4d-4a91-9c2b-1d8f60a4e7b3"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_copy_that_cant_be_written_is_logged_and_the_earlier_one_holds()
    {
        File.WriteAllText(Copy, "Environment = Earlier");
        // The copying writes to this name first, and a directory there makes it fail. It waits for
        // the first read of a setting, so it can still be blocked after the start.
        Directory.CreateDirectory(Copy + ".new");
        Assert.That((string)Prefs.Environment, Is.EqualTo("Earlier"));
        Assert.That(Logged.Single(), Does.Contain("could not be copied"));
    }

    [Test]
    public void The_second_source_is_tried_and_without_any_one_error_names_both()
    {
        MultiConfig.CopyInto(DataFolder, "/nowhere", "/nor here");
        // Three pieces mean that the text occurs twice, once for each path, within a single logged
        // entry.
        Assert.That(Logged.Single().Split("Error received when attempting to get config from the path "), Has.Length.EqualTo(3));

        MultiConfig.CopyInto(DataFolder, "/nowhere", Host.Folders.Streaming);
        // The count is still 1: a first source that fails is not logged when the second one works.
        Assert.That((File.Exists(Copy), Logged.Count()), Is.EqualTo((true, 1)));
    }

    [Test]
    public void A_file_that_cant_be_read_says_nothing()
    {
        // Held open without sharing, so the attempt to read it fails; Get must then return false
        // and not throw.
        using var inUse = new FileStream(Copy, FileMode.Create, FileAccess.Write, FileShare.None);
        Assert.That(new VersionedConfig(DataFolder, "game.cfg").Get("Environment", out _), Is.False);
        Assert.That(Logged.Single(), Does.Contain("could not be read"));
    }

    [Test]
    public void The_first_configuration_stays()
    {
        // This read sets the packaged configuration up, so the one passed in next comes too late.
        _ = Prefs.Environment;
        ConfigDefinition.InitializeDefaultConfig("Environment = Second");
        Assert.That((string)Prefs.Environment, Is.EqualTo("Prod"));
        Assert.That(Logged, Is.EqualTo(new[] { "Log: Default Config already set." }));
    }

    /// <summary>Starts anew with this in the player's copy, and keeps the packaged file from replacing it.</summary>
    private void Configure(string contents)
    {
        _ = Prefs.Environment;
        File.WriteAllText(Copy, contents);
        // Keeps the copying from succeeding after the restart. A directory that already exists is
        // accepted, so a test may configure more than once.
        Directory.CreateDirectory(Copy + ".new");
        Restart();
    }
}
