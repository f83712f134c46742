/*
 * Saves pictures of the achievements dialog for somebody to look at; nothing is asserted, and the
 * tests run only when asked for. Both prepare the progress in the store before they open the
 * dialog, which shows what it finds there.
 */
using Stage.Drawing;
using Stage.Input;

namespace Tests;

[Explicit("Only makes pictures.")]
public sealed class AchievementsPictures : AchievementsTest
{
    [TestCase(960, 600, 0)]
    [TestCase(1280, 800, 10)]
    [TestCase(2560, 1440, int.MaxValue)]
    public void The_top_and_the_end_of_the_list(int width, int height, int completed)
    {
        // Must be set before Start, so that the game comes up in this size.
        BeforeEachStart = host => host.Screen.Resize(width, height, fullScreen: false);
        Start();
        Store.ChallengesByID[1013].LoadProgress(37);
        Complete(completed);
        Press("Play");
        Open(With.Keys);
        SavePicture("achievements");

        for (var step = 0; step < 14; step++)
            Host.Press(Key.Down);
        // Gives the list time to finish scrolling before the picture.
        Host.RunSeconds(0.5f);
        SavePicture("achievements-scrolled");
    }

    [Test]
    public void A_count_up_with_a_new_level()
    {
        Start(skipsAnimations: false);
        Complete(2);
        Store.ChallengesByID[2001].LoadProgress(2);
        Press("Play");
        Press("Achievements");
        for (var moment = 0; moment < 12; moment++)
        {
            // The second wait is longer: pictures come after 0.2 and 1.1 seconds, then 0.2 apart
            // until 3.1.
            Host.RunSeconds(moment == 1 ? 0.9f : 0.2f);
            SavePicture($"achievements-counting-{moment:00}");
        }
    }
}
