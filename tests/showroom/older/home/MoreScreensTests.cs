/*
 * Checks small pieces reached from "More screens": the service's version line, the points toast
 * and the multi-touch preference. The setup opens that screen before each test, so the tests start
 * with its controls at hand.
 */
using Stage;
using Stage.Input;
using Stage.UI;
using Tricks.Older;
using vorn.src.menus;
using vorn.src.preferences;

namespace Tests;

/// <summary>The small pieces that are no screens.</summary>
public sealed class MoreScreensTests : OlderGameTest
{
    [SetUp]
    public void OpenMoreScreens()
    {
        Open();
        Press("More screens");
        AwaitScreen<MoreScreens>();
    }

    [Test]
    public void The_version_of_the_game_service_stands_without_its_quotes()
    {
        Game.RunUntil(static () => Words.Contains("Version 1.0"));
        SavePicture("older-more");
    }

    [Test]
    public void A_toast_tells_of_points_and_why_and_can_come_again()
    {
        // With animations skipped, the fading that is measured below would not take its time.
        Host.SkipsAnimations = false;
        var toast = Scenes.Find<VantlePointsToastRenderer>()!;
        // The second round shows that a toast which has faded out can be shown again with the same
        // texts.
        for (var time = 0; time < 2; time++)
        {
            Press("A toast to some points");
            Host.RunSeconds(1);
            Assert.That(Proofreader.Faults(), Is.Empty);
            Assert.That((toast.points.Text, toast.message.Text), Is.EqualTo(("25", "For a round without mercy")));
            Assert.That(CanvasGroup.AlphaAt(toast.message.transform), Is.EqualTo(1));
            SavePicture("older-toast");
            // The message is fully opaque after 1 second and must be fully transparent after 5.
            Host.RunSeconds(4);
            Assert.That(CanvasGroup.AlphaAt(toast.message.transform), Is.Zero);
        }
    }

    [Test]
    public void The_configuration_says_whether_a_second_finger_counts()
    {
        Prefs.EnableMultiTouch.SetWithoutSave(false);
        // One frame is enough for the changed preference to reach the touch input.
        Host.RunFrames(1);
        Assert.That(Touches.AllowsSeveral, Is.False);
    }
}
