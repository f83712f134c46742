/*
 * Runs small examples of clips, animators, particles, tweens and sound on the Host that StageTest
 * provides. Each test builds its objects, lets the host's time pass and then checks positions,
 * states or what is heard, so the seconds in the checks follow from those in the examples.
 */
using System.Collections;
using Stage;
using Stage.Animation;
using Stage.Effects;
using Stage.Sound;
using Stage.UI;
using Tests.Sound;

namespace Tests.Example;

/// <summary>Keeps the examples of stage/motion/README.md true.</summary>
public sealed class MotionExampleTests : StageTest
{
    [Test]
    public void A_card_hops_and_a_panel_fades_in_among_stars()
    {
        var hop = new Clip()
            .At(0.1f, Easing.Out).Move(0, 20).Sound("tick")
            .At(0.3f, Easing.In).Move(0, 0).Signal(Signals.Unblock);
        // The way back to "Rest" has no condition and is taken once the hop has played.
        var controller = new AnimatorController()
            .State("Rest").State("Hop", hop)
            .Go("Rest", "Hop", When.Triggered("Hop"))
            .Go("Hop", "Rest");

        var card = new SceneObject("Card") { new Animator { Controller = controller } }.EnterScene();
        card.Get<Animator>()!.SetTrigger("Hop");

        var fades = AnimatorController.ShownAndHidden(show: new Clip().At(0.2f).Alpha(1), hide: new Clip().At(0.2f).Alpha(0));
        var panel = new SceneObject("Panel") { new CanvasGroup(), new Animator { Controller = fades } }.EnterScene();
        panel.Get<Animator>()!.SetBool("Visible", true);

        var stars = new ParticleStyle { Burst = 12, Shape = SparkShape.Star, Size = (20, 40), Speed = (200, 500), Drag = 5 };
        var effect = new SceneObject("Stars") { new Particles(stars) }.EnterScene();

        // At 0.1 seconds the hop is at its top, 20, and the panel is halfway through its 0.2
        // seconds, at 0.5. At 0.3 both are done, and the twelve stars are still there.
        Host.RunSeconds(0.1f);
        Assert.That((card.transform.Position.Y, panel.Get<CanvasGroup>()!.Alpha), Is.EqualTo((20f, 0.5f)).Within(0.01f));
        Host.RunSeconds(0.2f);
        Assert.That((card.Get<Animator>()!.State, panel.Get<Animator>()!.State, effect.Get<Particles>()!.Count), Is.EqualTo(("Rest", "Shown", 12)));
    }

    [Test]
    public void A_routine_waits_for_one_tween_after_another()
    {
        var (card, pile, points) = (new SceneObject("Card").EnterScene().transform, Vector3.One, 0f);
        var scoring = card.StartRoutine(Score());

        // Just long enough for the first tween: the card has arrived, and the points are still 0
        // because the second tween starts only after it.
        Host.RunSeconds(0.3f);
        Assert.That((card.Position, points), Is.EqualTo((pile, 0f)));
        Host.RunUntil(() => scoring.IsDone);
        Assert.That(points, Is.EqualTo(6));

        // The routine goes on when the tween it has yielded is over; the second one reads and
        // writes the local variable points.
        IEnumerator Score()
        {
            yield return card.MoveTo(pile, 0.3f).With(Easing.InOutCubic);
            yield return card.Tween(() => points, value => points = value, to: 6, seconds: 0.5f).Unscaled();
        }
    }

    [Test]
    public void A_tune_comes_from_a_folder()
    {
        using var folder = new WaveFolder();
        folder.Write("waltz", WaveFolder.Tone(440, seconds: 0.1f));

        Assets.AddSource(new SoundFolder(folder.Path));
        var bank = new SoundBank(
            new SoundCategory("Music") { new SoundItem("tune", "waltz") { Loops = true, FadeIn = 1, FadeOut = 1 } },
            new SoundCategory("UI") { new SoundItem("tick", "tick-1", "tick-2") { MostAtOnce = 2 } });
        new SceneObject("Sound") { new SoundController { Bank = bank } }.EnterScene().SurviveSceneChanges();

        SoundController.Current!.Play("tune");
        SoundController.Current.SetVolume("Music", 0.5f);
        // The tone lasts a tenth of a second, so it is still heard only because it loops. The fade
        // of one second is over by then, which leaves the category's 0.5 as the volume.
        Host.RunSeconds(2);
        Assert.That(Host.Heard.Select(sound => (sound.Clip, sound.Volume)), Is.EqualTo([("waltz", 0.5f)]));
    }
}
