/*
 * Checks components that drive the parameters of an Animator, or are driven by its clips.
 * NewAnimator makes an animator in the scene with a bool "Lit" and a float "Random", which the
 * components under test write to and the tests read back. Time passes through Host, by frames or
 * by seconds.
 */
using core.animation;
using marro.animation;
using Stage;
using Stage.Animation;
using Stage.UI;
using zyv.core.animation;
using zyv.core.commands;

namespace Tests;

public sealed class AnimatorUtilityTests : ClientTest
{
    [Test]
    public void Toggling_flips_each_animator_by_itself()
    {
        var setter = new SetAnimParam { animators = [NewAnimator(), NewAnimator()], paramName = "Lit" };
        // The two start out different, so that flipping each gives false and true, whereas setting
        // both to one value would fail.
        setter.animators[0].SetBool("Lit", true);
        setter.Event_ToggleBoolValue();
        Assert.That(setter.animators.Select(animator => animator.GetBool("Lit")), Is.EqualTo([false, true]));
    }

    [Test]
    public void Random_values_come_at_their_pace_and_within_their_range_until_they_are_switched_off([Values] bool byDice)
    {
        var animator = NewAnimator();
        var roller = animator.gameObject.Add<Component>(byDice
            ? new DiceRoll { interval = 1, multiplier = 5 }
            : new AnimationRandomizer { randomizers = [new() { animator = animator, param = "Random", interval = 1, min = 2, max = 5 }] });

        // The set drops repeats, so three entries in 75 frames mean that a value is held for its
        // interval and not rolled in each frame. The dice range from 0 to their multiplier of 5,
        // the randomizer from min to max.
        Assert.That(ValuesWithin(frames: 75), Has.Count.EqualTo(3).And.All.InRange(byDice ? 0 : 2, 5));
        roller.enabled = false;
        // One entry means that the last value stays in place once the component is off.
        Assert.That(ValuesWithin(frames: 75), Has.Count.EqualTo(1));

        // The spread runs through the whole sequence at once, so the frames have passed when this
        // returns.
        HashSet<float> ValuesWithin(int frames) => [.. Enumerable.Range(0, frames).Select(_ =>
        {
            Host.RunFrames(1);
            return animator.GetFloat("Random");
        })];
    }

    [Test]
    public void Dice_for_a_parameter_that_is_not_there_warn_and_stop()
    {
        // The animator has no such parameter, so the component has switched itself off by the time
        // Add returns it.
        Assert.That(NewAnimator().gameObject.Add(new DiceRoll { ParameterName = "Luck" }).enabled, Is.False);
        Assert.That(Host.Logged.Single().ToString(), Does.Contain("has no 'Luck' parameter"));
    }

    [Test]
    public void A_clip_dissolves_an_image_by_the_number_that_is_exposed_for_it()
    {
        var image = new Image();
        var dissolving = new AnimatorController().State("Dissolving", new Clip().At(1).Set<ExposeImageProperty>(exposed => exposed.floatValue, 1));
        new SceneObject("Picture") { image, new ExposeImageProperty(), new Animator { Controller = dissolving } }.EnterScene();
        Host.RunSeconds(0.5f);
        // The clip reaches 1 after one second, so halfway through it is at 0.5. The clip writes to
        // ExposeImageProperty, which has to pass the value on to the image beside it; the
        // tolerance leaves room for the length of a frame.
        Assert.That(image.Dissolve, Is.EqualTo(0.5f).Within(0.05f));
    }

    private static Animator NewAnimator() =>
        new SceneObject("Animated").EnterScene().Add(new Animator { Controller = new AnimatorController().Bool("Lit").Float("Random") });
}
