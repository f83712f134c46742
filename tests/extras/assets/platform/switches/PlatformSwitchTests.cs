/*
 * Puts platform-dependent components on template objects, copies these with Copy, and looks at
 * what the copies have become: active or not, destroyed, renamed, or animated by another
 * controller. What happens at creation is checked right after Copy, and what needs the frame loop
 * after Host.RunFrames. The events show that they fired by adding their index to the name of their
 * object. After every test the log has to be empty, so a component that merely complains fails its
 * test too.
 */
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.platformdependent;

namespace Tests;

public sealed class PlatformSwitchTests : PlatformTest
{
    [TearDown]
    public void ExpectSilence() => Assert.That(Logged, Is.Empty);

    /// <summary>
    /// An object is shown when exactly one of the two flags is set: on its platform without
    /// disableInstead, or elsewhere with it.
    /// </summary>
    [TestCase(true, false, true)]
    [TestCase(true, true, false)]
    [TestCase(false, false, false)]
    [TestCase(false, true, true)]
    public void A_toggle_shows_its_object_on_its_platform_or_on_all_others(bool isItsPlatform, bool disableInstead, bool shown)
    {
        // Both begin in the opposite state, so a toggle that does nothing fails in all four cases.
        var (byDevice, bySystem) = (new SceneObject(active: !shown), new SceneObject(active: !shown));
        // The toggle without an object has to pass silently. The other two must act on the copied
        // children, as the children of the copy are what is read.
        var copy = new SceneObject
        {
            new PlatformDependentToggle { Platform = isItsPlatform ? Phone : Tablet, enabledObject = byDevice, disableInstead = disableInstead },
            new ToggleByPlatforms { platforms = [isItsPlatform ? ZYVApplication.platform : RuntimePlatform.Switch], enabledObject = bySystem, disableInstead = disableInstead },
            new PlatformDependentToggle(),
            byDevice,
            bySystem,
        }.Copy();

        Assert.That(copy.transform.Children.Select(child => child.gameObject.IsActive), Is.EqualTo([shown, shown]));
    }

    [Test]
    public void What_is_removed_from_this_system_is_inactive_at_once_and_gone_with_the_frame([Values] bool isListed)
    {
        var button = new SceneObject { new RemoveByPlatform { removeFrom = [isListed ? ZYVApplication.platform : RuntimePlatform.Switch] } }.Copy();
        Assert.That(button.IsActive, Is.EqualTo(!isListed));
        Host.RunFrames(1);
        Assert.That(button.IsDestroyed, Is.EqualTo(isListed));
    }

    /// <summary>
    /// In the first case the phone's event at index 1 fires, neither the tablet's before it nor the
    /// second one for the phone. In the other two nothing is listed for the phone, so the tablet's
    /// event fires as the default or none does.
    /// </summary>
    [TestCase(new[] { Tablet, Phone, Phone }, true, "1")]
    [TestCase(new[] { Desktop, Tablet }, true, "1")]
    [TestCase(new[] { Desktop, Tablet }, false, "")]
    public void Only_the_first_event_of_this_platform_fires_or_if_allowed_that_of_the_default_one(uint[] platforms, bool fallsBack, string fired)
    {
        var events = new PlatformDependentEvents { allowFallbackToDefault = fallsBack };
        var copy = Wired(events, platforms).Copy();

        copy.Get<PlatformDependentEvents>()!.Input_FirePlatformEvent();
        Assert.That(copy.Name, Is.EqualTo(fired));
    }

    [Test]
    public void Some_events_fire_by_themselves_when_created_or_started()
    {
        SceneObject[] copies = [.. new PlatformDependentEvents[] { new PlatformEventsOnAwake(), new PlatformEventsOnStart(), new() }.Select(events => Wired(events, Phone).Copy())];
        // Only the first kind has fired within Copy. The second follows in the frames below, and
        // the plain one waits for a call.
        Assert.That(copies.Select(copy => copy.Name), Is.EqualTo(["0", "", ""]));
        Host.RunFrames(2);
        Assert.That(copies.Select(copy => copy.Name), Is.EqualTo(["0", "0", ""]));
    }

    /// <summary>
    /// The phone has two entries, of which the first wins. The desktop has none and keeps the
    /// controller that the animator came with.
    /// </summary>
    [TestCase(Phone, "Small")]
    [TestCase(Desktop, "Usual")]
    public void An_animator_gets_the_controller_of_this_very_platform_and_is_told_which_it_is(uint platform, string state)
    {
        // Has to be set before Copy, so that the components find it when they are created.
        PlatformUtil.CurrentPlatform = platform;
        var animator = new SceneObject
        {
            new OverrideAnimatorControllerForPlatform { entries = [new(Tablet, In("Large")), new(Phone, In("Small")), new(Phone, In("Tiny"))] },
            new PlatformDependentAnimator(),
            new Animator { Controller = In("Usual") },
        }.Copy().Get<Animator>()!;
        Host.RunFrames(1);

        Assert.That((animator.State, animator.GetInt("Platform")), Is.EqualTo((state, (int)platform)));

        static AnimatorController In(string state) => new AnimatorController().Int("Platform").State(state);
    }

    /// <summary>Each event adds its place in the list to the name of the object.</summary>
    private static SceneObject Wired(PlatformDependentEvents events, params uint[] platforms)
    {
        // The component is passed as an argument instead of being captured, and the tests read the
        // name of the copy, so the wiring must lead to the copied component.
        foreach (var (index, platform) in platforms.Index())
            events.platformEvents.Add(new(platform, new WiredEvent().Call(events, index, static (events, index) => events.Name += index)));
        return new SceneObject("") { events };
    }
}
