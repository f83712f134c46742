/*
 * Checks that a known platform yields its name from PlatformUtil as the one flavor, and that 5,
 * beyond the four known, yields none.
 */
using zyv.core.platformdependent;

namespace Tests;

public sealed class PlatformFlavorProviderTests : StageTest
{
    [Test]
    public void Templates_are_tagged_with_the_names_that_look_ups_ask_for([Range(1u, 4u)] uint platform) =>
        Assert.That(new PlatformFlavorProvider { Platform = platform }.GetFlavors(), Is.EqualTo([PlatformUtil.Platforms[platform]]));

    [Test]
    public void An_unknown_platform_gives_no_tag() => Assert.That(new PlatformFlavorProvider { Platform = 5 }.GetFlavors(), Is.Empty);
}
