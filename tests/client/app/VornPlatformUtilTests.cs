using marro.src.platform;
using zyv.core;
using zyv.core.platformdependent;

namespace Tests;

public sealed class VornPlatformUtilTests : StageTest
{
    [TestCase(800, 500, 96, "Tablet", TestName = "The smallest window is a tablet")]
    [TestCase(1080, 1920, 320, "Tablet")]
    [TestCase(250, 600, 100, "Phone", TestName = "Six and a half inches are still a phone")]
    [TestCase(300, 400, 0, "Tablet", TestName = "A screen that tells no density has 72 pixels to the inch")]
    public void The_diagonal_decides_once(int width, int height, float dpi, string platform)
    {
        (Host.Screen.Width, Host.Screen.Height, Host.Screen.Dpi) = (width, height, dpi);
        Assert.That(PlatformUtil.CurrentPlatformAsString, Is.EqualTo(platform));

        Host.Screen.Dpi = platform == "Phone" ? 1 : 1000;
        Assert.That(PlatformUtil.CurrentPlatformAsString, Is.EqualTo(platform));
        Assert.That(Logged, Has.Exactly(1).Contain("[Platform] Selecting platform"));
    }

    [Test]
    public void A_platform_that_is_set_holds_for_its_host_and_is_noted_in_the_preferences()
    {
        PlatformUtil.CurrentPlatform = VornPlatformUtil.PHONE;
        PlatformUtil.ProjectPlatform = null;
        Assert.That((PlatformUtil.CurrentPlatformAsString, ZYVPlayerPrefs.GetInt("PreviewPlatform")), Is.EqualTo(("Phone", 2)));

        EndHost();
        MakeHost();
        Assert.That(PlatformUtil.CurrentPlatformAsString, Is.EqualTo("Tablet"));
    }
}
