/*
 * Checks that a chosen platform is written to the preferences and lasts as long as its host, and
 * that a flavor provider gives the name that PlatformUtil lists for its number.
 */
using zyv.core;
using zyv.core.platformdependent;

namespace Tests;

public sealed class VornPlatformUtilTests : StageTest
{
    [Test]
    public void A_platform_that_is_set_holds_for_its_host_and_is_noted_in_the_preferences()
    {
        PlatformUtil.CurrentPlatform = PlatformFlavorProvider.Phone;
        PlatformUtil.ProjectPlatform = null;
        Assert.That((PlatformUtil.CurrentPlatformAsString, ZYVPlayerPrefs.GetInt("PreviewPlatform")), Is.EqualTo(("Phone", 2)));

        // The next host does not take over Phone but starts as Tablet.
        EndHost();
        MakeHost();
        Assert.That(PlatformUtil.CurrentPlatformAsString, Is.EqualTo("Tablet"));
    }

    [Test]
    public void Templates_are_tagged_with_the_names_that_look_ups_ask_for([Range(1u, 4u)] uint platform) =>
        Assert.That(new PlatformFlavorProvider { Platform = platform }.GetFlavors(), Is.EqualTo([PlatformUtil.Platforms[platform]]));
}
