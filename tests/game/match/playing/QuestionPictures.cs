using tricks.vesk.enums;

namespace Tests.Playing;

[Explicit("Makes pictures to lay beside the design.")]
[TestFixture(960, 600)]
[TestFixture(1280, 800)]
[TestFixture(2560, 1440)]
public sealed class QuestionPictures(int width, int height) : WatchedTableTest
{
    private const string Hand = "B1 B2 B3 B8 K2 K5 K7 M2 M9";

    /// <summary>The computer holds one card of the suit that is led, so its answer is certain.</summary>
    [TestCase("follow", "K2", "K8 B4 B6 B10 M4 M6 M8 M10 B9")]
    [TestCase("quorl", "B3", "K8 B4 B6 B10 M4 M6 M8 M10 B9")]
    [TestCase("woodcutter", "K5", "K8 B4 B6 B10 M4 M6 M8 M10 B9")]
    [TestCase("gift", "K7", "K8 B4 B6 B10 M4 M6 M8 M10 B9")]
    [TestCase("gift-of-the-opponent", "M2", "M7 B4 B6 B10 K4 K6 K8 K10 B9")]
    public void Of_each_question(string name, string led, string computers)
    {
        Begin(Hand, computers);
        Play(led);
        Game.RunToChoice();
        Settle();
        Keep(name);
    }

    [Test]
    public void Of_what_a_monarch_demands()
    {
        // The computer leads the second trick whichever Key it plays, and this deal has it choose the Monarch of Bells.
        Begin("B1 B2 B8 K4", "K1 B11 K11 M11");
        Play("K4");
        Game.RunToChoice();
        Settle();
        Keep("monarch");
    }

    [Test]
    public void Of_a_trick_that_is_taken()
    {
        Begin(Hand, "K8 B4 B6 B10 M4 M6 M8 M10 B9");
        Play("K2");
        Game.RunUntil(() => Seats.opponentPlayer.playAreaView.views.Count > 0);
        Host.RunSeconds(0.6f);
        Keep("trick-taken");
    }

    private void Begin(string own, string computers)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        StartAtChoice(Dealt(own, computers, deck: "M1", TricksDeckType.GiftsReplaceTreasures));
        Animate();
        Settle();
    }

    private void Keep(string name)
    {
        Pictures.Keep($"question-{width}-{name}", Host);
    }
}
