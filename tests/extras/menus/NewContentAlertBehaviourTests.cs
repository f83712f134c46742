/*
 * Checks that NewContentAlertBehaviour shows its badge while contentVersion is above the version
 * kept in the named preference. Badge builds one whose animator can go from Hidden to Shown, and
 * IsShown runs two frames before it reads the state.
 */
using ravirorade.menus;
using Stage;
using Stage.Animation;
using vorn.src.preferences;

namespace Tests;

public sealed class NewContentAlertBehaviourTests : ClientTest
{
    [Test]
    public void It_shows_until_its_item_is_used_and_again_for_a_newer_version()
    {
        // Unset, the preference is -1, so even version 0 counts as new.
        Assert.That((int)Prefs.SeenTutorialVersion, Is.EqualTo(-1));
        Assert.That(IsShown(Badge(version: 0)));

        Badge(version: 0).Event_OnContentInteracted();

        // Both badges are new, so what they show can only come from the preference: version 0 has
        // been seen, version 1 has not.
        Assert.That((IsShown(Badge(version: 0)), IsShown(Badge(version: 1))), Is.EqualTo((false, true)));
    }

    [Test]
    public void With_an_unknown_preference_it_does_nothing()
    {
        var badge = Badge(version: 3, "seenNothing");

        badge.Event_OnContentInteracted();

        // IsShown runs its frames before the log is counted, so an entry written during them would
        // count too.
        Assert.That((IsShown(badge), Logged.Count()), Is.EqualTo((false, 0)));
    }

    private static NewContentAlertBehaviour Badge(int version, string preference = "seenTutorialVersion")
    {
        var animator = new Animator { Controller = new AnimatorController().State("Hidden").State("Shown").Go("Hidden", "Shown", When.Triggered("Enable")) };
        var badge = new NewContentAlertBehaviour { contentVersionPrefName = preference, contentVersion = version, animator = animator };
        new SceneObject("Badge") { animator, badge }.EnterScene();
        return badge;
    }

    private bool IsShown(NewContentAlertBehaviour badge)
    {
        Host.RunFrames(2);
        return badge.animator!.State == "Shown";
    }
}
