/*
 * Starts a host for each device and checks whether AutoDetectQuality lowers both the screen
 * quality and the stored preference.
 */
using marro;
using Stage;
using Stage.Drawing;
using vorn.src.preferences;
using zyv.core;

namespace Tests;

public sealed class AutoDetectQualityTests
{
    /// <summary>
    /// Fewer than 1500 MHz counts as weak only with two cores or fewer, but 1000 megabytes of
    /// memory is enough by itself. A preference of -1 leaves the choice open, and 2 blocks the
    /// change.
    /// </summary>
    [TestCase(1499, 2, 8000, -1, true)]
    [TestCase(1500, 2, 8000, -1, false)]
    [TestCase(1499, 3, 8000, -1, false)]
    [TestCase(3000, 8, 1000, -1, true)]
    [TestCase(1000, 1, 1000, 2, false, Description = "the player has chosen")]
    public void A_weak_device_starts_at_the_lowest_quality(int megahertz, int cores, int megabytes, int chosen, bool isLowered)
    {
        using var host = new HeadlessHost(device: new DeviceFacts { ProcessorMegahertz = megahertz, Cores = cores, SystemMemoryInMegabytes = megabytes });
        host.Screen.Quality = 2;
        Prefs.QualityPreference.Set(chosen);

        new SceneObject("Managers", Finder.TAG) { new MemoryWatchdog(), new AutoDetectQuality() }.EnterScene();

        Assert.That((host.Screen.Quality, (int)Prefs.QualityPreference), Is.EqualTo(isLowered ? (0, 0) : (2, chosen)));
        Assert.That(host.Logged, Is.Empty);
    }
}
