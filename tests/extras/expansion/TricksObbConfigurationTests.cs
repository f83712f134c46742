/*
 * Checks that ObbDownloaded is worked out from version texts in the player preferences, and that
 * setting it changes or removes them.
 */
using tricks.client;
using zyv.core;

namespace Tests;

public sealed class TricksObbConfigurationTests : StageTest
{
    [Test]
    public void It_remembers_only_the_file_of_this_version()
    {
        var configuration = new TricksObbConfiguration();
        // Versions 96 and 97 are both stored here, and neither makes the flag true.
        ZYVPlayerPrefs.SetString("ObbVersion", "1.0.0.96");
        ZYVPlayerPrefs.SetString("ObbVersion_Internal", "1.0.0.97");
        Assert.That(configuration.ObbDownloaded, Is.False);

        configuration.ObbDownloaded = true;
        Assert.That((configuration.ObbDownloaded, ZYVPlayerPrefs.HasKey("ObbVersion_Internal")), Is.EqualTo((true, false)));

        configuration.ObbDownloaded = false;
        Assert.That((configuration.ObbDownloaded, ZYVPlayerPrefs.HasKey("ObbVersion")), Is.EqualTo((false, false)));
    }
}
