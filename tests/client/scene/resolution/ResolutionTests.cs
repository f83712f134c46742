/*
 * Checks how screen sizes are listed, sorted, filtered and changed, and how the density and the
 * quality level are read and set. The tests put modes or a density into Host.Screen, then compare
 * what the code under test answers, what it logs and what the screen has become. A change of size
 * runs over several frames, so those tests let the host run before they look. Handler writes down
 * when it is called and which size is current then.
 */
using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.util;

namespace Tests.Resolution;

public sealed class ResolutionTests : ClientTest
{
    [Test]
    public void The_monitor_offers_each_size_once_and_its_own_last()
    {
        // The two modes of 800x600 differ in their rate alone and become one entry. The rate
        // doesn't count in the comparison with Native either: 60 equals 144.
        Host.Screen.FullScreenModes = [new(800, 600, 60), new(800, 600, 75), new(1024, 768, 60)];
        Assert.That(string.Join(' ', ScreenResolution.FullScreens), Is.EqualTo("800x600 1024x768"));
        Assert.That(ScreenResolution.Native == new ScreenMode(1024, 768, 144));

        Host.Screen.FullScreenModes = [];
        // Without modes the aspect is 0, not the NaN that dividing 0 by 0 would give.
        Assert.That((ScreenResolution.Native.Width, ScreenResolution.Native.Aspect), Is.EqualTo((0, 0f)));
    }

    [Test]
    public void Sizes_sort_by_width_and_then_by_height() => Assert.That(
        string.Join(' ', new ScreenResolution[] { new(1920, 1200), new(1920, 1080), new(1680, 1250) }.Order()),
        Is.EqualTo("1680x1250 1920x1080 1920x1200"));

    /// <summary>
    /// The least size is 1024x720, with both bounds included. 2560x1280 has the ratio 2 and passes
    /// the first filter alone; 2560x1080, at about 2.37, passes neither.
    /// </summary>
    [TestCase(1024, 720, true, true)]
    [TestCase(1152, 864, true, true)]
    [TestCase(1920, 1080, true, true)]
    [TestCase(2560, 1280, true, false)]
    [TestCase(1023, 720, false, false)]
    [TestCase(1024, 719, false, false)]
    [TestCase(2560, 1080, false, false)]
    public void Menus_offer_sizes_that_are_large_enough_and_of_a_usual_shape(int width, int height, bool isUsual, bool isUpTo16By9)
    {
        var size = new ScreenResolution(width, height);
        Assert.That((ScreenResolutionUtil.DefaultFilter(size), ScreenResolutionUtil.MaxSixteenByNineFilter(size)), Is.EqualTo((isUsual, isUpTo16By9)));

        // The size is now the native one, so it is offered even where the plain filter refuses it.
        Host.Screen.FullScreenModes = [new(width, height, 60)];
        Assert.That(ScreenResolutionUtil.DefaultFilterWithNative(size));
    }

    /// <summary>
    /// 1366 / 768 is 1.7786 and 16 / 9 is 1.7778; both round to 1.78. A height of 0 gives false.
    /// </summary>
    [TestCase(1366, 768, true)]
    [TestCase(1920, 1080, true)]
    [TestCase(1280, 800, false)]
    [TestCase(1920, 0, false)]
    public void A_shape_is_judged_to_two_decimals(int width, int height, bool is16By9) =>
        Assert.That(ScreenResolutionUtil.Is16By9(width, height), Is.EqualTo(is16By9));

    [Test]
    public void An_unknown_density_is_72_and_is_said_once_for_each_stretch()
    {
        var read = new List<float>();
        // The second 0 is silent because it continues the first. 96 ends that stretch, so the last
        // 0 is logged again: two entries.
        foreach (var dpi in new float[] { 0, 0, 96, 0 })
        {
            Host.Screen.Dpi = dpi;
            read.Add(ScreenResolution.DPI);
        }
        Assert.That(read, Is.EqualTo(new[] { 72, 72, 96, 72 }));
        Assert.That(Logged.Count(), Is.EqualTo(2));
    }

    [Test]
    public void A_change_waits_for_the_slowest_handler_and_tells_those_that_still_live()
    {
        var gone = Managers.Add(new Handler(Happened, "gone", frames: 0));
        Managers.Add(new Handler(Happened, "slow", frames: 3));
        var command = new SetResolutionCommand(1920, 1080, fullScreen: true);
        CommandUtil.Execute(command);
        // With no frames to wait, this handler has reported ready before it is destroyed. It must
        // not be called again after the change.
        gone.Destroy();

        Host.RunUntil(() => command.Completed);
        Assert.That(TakeHappened(), Is.EqualTo("gone ready at 1280x800, slow ready at 1280x800, slow sees 1920x1080"));

        CommandUtil.Execute(new SetResolutionCommand(1920, 1080, fullScreen: true));
        Host.RunFrames(5);
        Assert.That(Happened.Concat(Logged), Is.Empty, "nothing to change");
    }

    /// <summary>
    /// 800x600 is replaced by the native size with one error, while 800x1080 is taken as it is. A
    /// null stands for the size already set: Apply returns false and nothing changes.
    /// </summary>
    [TestCase(800, 600, "1920x1080", 1)]
    [TestCase(800, 1080, "800x1080", 0)]
    [TestCase(1280, 800, null, 0)]
    public void Too_small_a_size_gives_the_native_one(int width, int height, string? changesTo, int errors)
    {
        Assert.That(ScreenResolutionUtil.Apply(width, height, isWindowed: true), Is.EqualTo(changesTo is not null));
        Host.RunFrames(2);
        Assert.That(($"{ScreenResolution.Current}", Logged.Count()), Is.EqualTo((changesTo ?? "1280x800", errors)));
    }

    [Test]
    public void The_qualities_are_named_once_and_a_level_is_applied_when_it_is_another()
    {
        QualityUtil.AvailableQualities = ["low", "high"];
        QualityUtil.AvailableQualities = ["other"];
        // A count of 2 shows that the second list was dropped, and the one log entry tells of it.
        Assert.That((QualityUtil.AvailableQualities.Count, Logged.Count()), Is.EqualTo((2, 1)));
        Assert.That((QualityUtil.Apply(0, true), QualityUtil.Apply(0, true), Host.Screen.Quality), Is.EqualTo((true, false, 0)));
    }

    private sealed class Handler(List<string> happened, string name, int frames) : Component, IScreenResizeHandler
    {
        public IEnumerator PreScreenResize()
        {
            // Yields once per frame to wait, so with 0 it reports in its first step.
            for (var frame = 0; frame < frames; frame++)
                yield return null;
            happened.Add($"{name} ready at {ScreenResolution.Current}");
        }

        public void PostScreenResize() => happened.Add($"{name} sees {ScreenResolution.Current}");
    }
}
