/*
 * Checks when the achievements button turns on its object: the platform must be in its list and
 * the games service must have signed the player in. The provider goes into the scene first, then
 * the menu with the button, and only then does the sign-in run, so the test sees the object before
 * and after.
 */
using Stage;
using Tests.Progress;
using zyv.core;
using zyv.core.social;

namespace Tests;

public sealed class AchievementsButtonTests : ProgressTest
{
    [TestCase(true, true, true)]
    [TestCase(false, true, false)]
    [TestCase(true, false, false)]
    public void The_button_shows_where_the_platform_has_a_list_and_knows_the_player(bool isKnown, bool isListed, bool isShown)
    {
        var provider = new TamsaSocialProvider(new Service(isKnown));
        new SceneObject("Platform", Finder.TAG) { provider }.EnterScene();
        var button = new SceneObject("Button");
        var platforms = isListed ? Enum.GetValues<RuntimePlatform>() : [];
        new SceneObject("Menu") { new AchievementsButton { platforms = [.. platforms], enabledObject = button }, button }.EnterScene();
        // Hidden in all cases until the provider has been initialized.
        Assert.That(button.IsActive, Is.False);

        provider.StartRoutine(provider.Initialize());
        Host.RunFrames(1);
        Assert.That(button.IsActive, Is.EqualTo(isShown));
    }

    private sealed class Service(bool knowsPlayer) : IGamesService
    {
        /// <summary>
        /// Answers within the call, so one frame is enough for the button to follow.
        /// </summary>
        public void SignIn(Action<bool> answered) => answered(knowsPlayer);

        public void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> loaded) => loaded([]);

        public void ReportProgress(string id, double progress, Action<bool> answered) { }

        public void ShowAchievements() { }
    }
}
