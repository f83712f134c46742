/*
 * Takes pictures of the ladder of challenges and of each challenge's table at several window
 * sizes, for a person to look at. Nothing is asserted, and the class runs only when it is asked
 * for. The size is set before the start, and each picture waits until movement has settled.
 */
using Stage.Drawing;

namespace Tests;

[Explicit("Only makes pictures.")]
public sealed class ChallengesPictures : ChallengesTest
{
    [TestCase(960, 600)]
    [TestCase(1024, 640)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440)]
    public void The_ladder_new_and_half_climbed(int width, int height)
    {
        BeforeEachStart = host => host.Screen.Resize(width, height, fullScreen: false);
        Start();
        OpenChallenges();
        SavePicture("challenges-new");
        foreach (var locked in new[] { 2, 4, 9, 16 })
        {
            Host.MoveMouse(ButtonOf(locked));
            // Long enough for the explanation of a lock to open under a resting pointer.
            Host.RunSeconds(0.7f);
            SavePicture($"challenges-locked-{locked:00}");
        }

        MarkWon(1, 2, 3, 4, 5, 7);
        // Played on a clone and broken off by the restart, so that the ladder is pictured with a
        // game under way.
        Game.Start(Setup(8).TricksClone());
        Game.Play(choices: 2);
        Restart();
        OpenChallenges(With.Keys);
        SavePicture("challenges");
    }

    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    public void Each_challenge_on_the_screen_and_at_the_table(int width, int height)
    {
        BeforeEachStart = host => host.Screen.Resize(width, height, fullScreen: false);
        Start();
        MarkWon(All);
        OpenChallenges();
        foreach (var number in All)
        {
            Press(ButtonOf(number));
            Host.RunSeconds(0.5f);
            SavePicture($"challenge-{number:00}");
        }
        foreach (var number in All)
        {
            Game.Start(Setup(number).TricksClone());
            Game.RunToChoice();
            Host.RunSeconds(0.5f);
            SavePicture($"challenge-table-{number:00}");
        }
    }
}
