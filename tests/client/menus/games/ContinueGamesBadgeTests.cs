using ravirorade.menus;
using Services;
using Stage;
using Stage.UI;
using zyv.core.match;

namespace Tests;

public sealed class ContinueGamesBadgeTests : WaitingGamesTest
{
    [Test]
    public void It_counts_those_that_wait_after_the_login_and_keeps_asking_a_service_that_fails()
    {
        Managers.Add<MatchModel>();
        var count = new Label();
        new SceneObject("Menu")
        {
            new ContinueGamesBadge { ContinueCount = count, ContinueCountBacker = new SceneObject("Count") { count }.EnterScene(), client = "tricks" },
        }.EnterScene();
        Host.RunSeconds(1);
        Assert.That(ContinueGamesBadge.BadgeUpdated, Is.False);

        Services.Break(Fault.Refusing, "getgames");
        LogIn();
        Host.RunSeconds(11);
        Assert.That(ContinueGamesBadge.BadgeUpdated, Is.False);
        Assert.That(Logged, Has.One.Contains("getgames"));

        Services.Mend();
        Host.RunSeconds(6);
        Assert.That((ContinueGamesBadge.HasGames, count.Text), Is.EqualTo((true, "1")));
    }
}
