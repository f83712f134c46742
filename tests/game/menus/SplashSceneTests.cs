/*
 * Checks the splash picture between launch and landing menu: that input skips it, that it blends
 * in and out smoothly, and that its memory is released. Most tests reach it through
 * LaunchToSplash, which leaves animations on. The film test launches by itself, because it needs
 * the frames from the very first.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Tricks.Menus;
using zyv.core;

namespace Tests;

public sealed class SplashSceneTests : WholeGameTest
{
    /// <summary>
    /// The keys serve as test case names and InputNames hands them to NUnit, so a new entry here
    /// becomes a new case.
    /// </summary>
    private static readonly Dictionary<string, Action<HeadlessHost>> Inputs = new()
    {
        ["key"] = static host => host.Press(Key.A),
        ["Enter"] = static host => host.Press(Key.Enter),
        ["Escape"] = static host => host.Press(Key.Escape),
        ["click"] = static host => host.Click(new Vector2(200, 250)),
        ["tap"] = static host => host.Tap(new Vector2(200, 250)),
        ["gamepad"] = static host => host.Press(GamepadButton.South),
    };

    [TestCaseSource(nameof(InputNames))]
    public void Any_input_skips_it_and_presses_nothing_in_the_menu(string input)
    {
        LaunchToSplash();

        Inputs[input](Host);

        Host.RunUntil(() => Game.IsAtLandingMenu, seconds: 0.5f);
        // Lets a little more time pass, so that an input which also reached a menu button would
        // show its effect before the check.
        Host.RunSeconds(0.2f);
        Assert.That((Game.IsAtLandingMenu, Scenes.Find<SplashPicture>()), Is.EqualTo((true, (SplashPicture?)null)));
    }

    [Test]
    public void Left_alone_it_leads_from_the_first_picture_to_the_menu_without_a_jump()
    {
        BeforeEachStart = static host => (host.Screen.Width, host.Screen.Height) = (320, 200);
        Launch(skipsAnimations: false);
        List<(string Scene, bool IsSplashShown, byte[] Pixels)> film = [];
        for (var frame = 0; frame < 62; frame++)
        {
            Host.RunFrames(1);
            using var picture = SKBitmap.Decode(Host.TakePicture());
            film.Add((Scenes.ActiveName, Scenes.Find<SplashPicture>() is not null, picture.Bytes));
        }

        // Pairs each frame with the next, so 62 frames give 61 steps. A step is a cut when the
        // scene changes or the splash picture comes or goes. Change is the mean difference per
        // byte: if one byte in four differs by 2, it is 0.5 and passes the limit of 1.
        var steps = film.Zip(film.Skip(1), static (before, after) => (
            IsCut: before.Scene != after.Scene || before.IsSplashShown != after.IsSplashShown,
            Change: before.Pixels.Zip(after.Pixels).Average(static pair => Math.Abs(pair.First - pair.Second)))).ToList();
        Assert.That(film.Count(static frame => frame.Scene == SceneNames.Splash) * Host.FrameLength, Is.InRange(1, 1.5));
        Assert.That(steps.Where(static step => step.IsCut).Select(static step => step.Change), Has.Exactly(3).Items.And.All.LessThan(1));
        Assert.That(Game.IsAtLandingMenu);
    }

    [Test]
    public void Its_pixels_are_given_back_when_the_menu_stands()
    {
        BeforeEachStart = static host => (host.Screen.Width, host.Screen.Height) = (320, 200);
        LaunchToSplash();
        using MemoryWindow watching = new(Host), fresh = new(Host);
        // Both windows open during the splash, but this one settles after each frame and so
        // follows the change to the menu, while the other settles once at the end. The first may
        // keep less than 1.1 times the second, for example under 55 MB against 50.
        for (var frame = 0; frame < 60; frame++)
        {
            Host.RunFrames(1);
            watching.Settle();
        }
        fresh.Settle();

        Assert.That(watching.BytesKept, Is.LessThan(fresh.BytesKept * 1.1));
    }

    [Test]
    [Explicit("Only makes pictures.")]
    public void Film([Values] bool isSkipped)
    {
        LaunchToSplash();
        // In the skipped film the key replaces the plain step after the fourth picture, so
        // pictures 00 to 03 show the splash before the input.
        for (var frame = 0; frame < (isSkipped ? 20 : 50); frame++)
        {
            SavePicture($"splash{(isSkipped ? "-skipped" : "")}-{frame:00}");
            if (isSkipped && frame == 3)
                Host.Press(Key.A);
            else
                Host.RunFrames(1);
        }
    }

    private static IEnumerable<string> InputNames() => Inputs.Keys;

    private void LaunchToSplash()
    {
        Launch(skipsAnimations: false);
        Game.RunUntil(static () => Scenes.ActiveName == SceneNames.Splash);
        Host.RunFrames(1);
    }
}
