/*
 * Checks that ContinueGameVisibility hides its button before the login and while getgames fails,
 * and shows it once the service works again.
 */
using ravirorade.menus;
using Services;
using Stage;

namespace Tests;

public sealed class ContinueGameVisibilityTests : WaitingGamesTest
{
    [Test]
    public void The_button_shows_after_the_login_and_keeps_asking_a_service_that_fails()
    {
        var button = new SceneObject("Continue");
        new SceneObject("Menu") { button, new ContinueGameVisibility { continueButton = button, client = "tricks" } }.EnterScene();
        Host.RunSeconds(1);
        Assert.That(button.IsActive, Is.False);

        Services.Break(Fault.Refusing, "getgames");
        LogIn();
        Host.RunSeconds(11);
        Assert.That(button.IsActive, Is.False);
        // One entry is allowed for the whole outage.
        Assert.That(Logged, Has.One.Contains("getgames"));

        Services.Mend();
        // Nobody logs in again, so the button must come from a repeated request.
        Host.RunSeconds(6);
        Assert.That(button.IsActive);
    }
}
