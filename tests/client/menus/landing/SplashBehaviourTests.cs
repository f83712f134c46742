/*
 * Plays the splash screen with a varying number of one-second animations and watches it until the
 * menus begin to load. The scene models and an empty menu scene are registered beforehand, because
 * the splash ends by changing to that scene. OneSecond builds each animation, named by its number,
 * so the names seen tell which ones played and in what order.
 */
using ravirorade.menus;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.Input;
using zyv.core;
using zyv.core.animation;

namespace Tests;

public sealed class SplashBehaviourTests : ClientTest
{
    /// <summary>
    /// Without animations the menus come at once. A skip at 1.5 seconds falls into the second
    /// animation and ends the whole row, so the third is never seen.
    /// </summary>
    [TestCase(0, null, "")]
    [TestCase(3, null, "1, 2, 3")]
    [TestCase(3, 1.5f, "1, 2")]
    public void The_animations_play_in_turn_until_one_is_skipped(int count, float? skipAt, string played)
    {
        Managers.Add(new SceneChangeModel());
        Managers.Add(new SceneChangeEndorser());
        Scenes.Register(SceneNames.Menus, static () => []);
        var blackout = new SceneObject("Blackout") { new LoadingBlackout() }.EnterScene();
        var animations = Enumerable.Range(1, count).Select(OneSecond).ToArray();
        new SceneObject("Splash") { new SplashBehaviour { introAnimations = animations }, animations.Select(static animation => animation.gameObject) }.EnterScene();

        var model = Managers.Get<SceneChangeModel>()!;
        List<string> seen = [];
        // The condition also does the watching: it notes which animations are active each time it
        // is asked. Where skipAt is null the comparison is false, so no key is pressed.
        Host.RunUntil(() =>
        {
            seen.AddRange(animations.Where(static animation => animation.gameObject.IsActive).Select(static animation => animation.Name));
            if (Clock.Time >= skipAt)
                Host.Press(Key.Space);
            // A scene that is still loading counts too, so the run stops as soon as the change has
            // begun.
            return (model.LoadingScene ?? model.CurrentScene) == SceneNames.Menus;
        });

        Assert.That((string.Join(", ", seen.Distinct()), blackout.IsActive), Is.EqualTo((played, false)));
        // An animation that came back after a later one had started would break this order.
        Assert.That(seen, Is.Ordered);
        Assert.That(animations.Where(static animation => animation.gameObject.IsActive), Is.Empty);
    }

    /// <summary>
    /// Starts inactive, so it counts as seen only once the splash switches it on. The "Play"
    /// trigger starts a clip that signals the end of the blocking after one second.
    /// </summary>
    private static TriggeredBlockingAnimation OneSecond(int number)
    {
        var controller = new AnimatorController().State("Rest").State("Play", new Clip().At(1).Signal(Signals.Unblock)).Go("Rest", "Play", When.On("Play"));
        return new SceneObject($"{number}", active: false) { new Animator { Controller = controller } }.Add(new TriggeredBlockingAnimation { triggerName = "Play" });
    }
}
