/*
 * Checks small HUD parts that pass a state on to a label, a picture, an animator or an object's
 * visibility. The pile tests go through Watch, which sets the part below a SubscriptionProvider
 * with a fresh pile entity, so that adding or removing children and running a frame reaches the
 * part. The other tests put their parts on the screen, change the state and read the result. With
 * wraps a controller that declares the parameters under test.
 */
using marro.match.hud;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tests.ui.widgets;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.input.compositeModule;
using zyv.core.match;

namespace Tests.match.hud;

public sealed class HudTests : WidgetTest
{
    [Test]
    public void A_pile_is_counted_from_two_cards_on_in_the_colour_of_its_count_or_the_last()
    {
        // The count is the index: two cards take entry 2, three take entry 3, and four, past the
        // end, stay at entry 3. A single card leaves the text empty and the label white, not in
        // the colour of entry 1.
        Colour[] colours = [new(0, 0, 0), new(1, 0, 0), new(0, 1, 0), new(0, 0, 1)];
        var label = new Label("?");
        var pile = Watch(new SceneObject { label, new PileCountRenderer { colors = colours } });

        // Each turn adds one card, so the four pairs stand for piles of one to four.
        foreach (var shown in new[] { ("", Colour.White), ("2", colours[2]), ("3", colours[3]), ("4", colours[3]) })
        {
            pile.AddChild(Entity());
            Host.RunFrames();
            Assert.That((label.Text, label.Colour), Is.EqualTo(shown));
        }
    }

    [Test]
    public void The_signs_of_an_empty_pile_go_and_come_back()
    {
        // This renderer switches off the object it sits on and must still hear of the pile to
        // switch it on again. It therefore has a child object to itself, apart from the animator.
        var sign = new SceneObject { new PileEmptyRenderer() };
        var animator = With(new AnimatorController().Bool("Empty"));
        var pile = Watch(new SceneObject { sign, animator, new KinetraPileEmptyRenderer() });

        // The pile starts empty, so it has to be filled once before the signs can be seen to come
        // back.
        pile.AddChild(Entity());
        Host.RunFrames();
        Assert.That((sign.IsActive, animator.GetBool("Empty")), Is.EqualTo((false, false)));

        pile.RemoveAllChildren();
        Host.RunFrames();
        Assert.That((sign.IsActive, animator.GetBool("Empty")), Is.EqualTo((true, true)));
    }

    [Test]
    public void A_toggle_tints_its_picture_and_tells_its_animator()
    {
        var (toggle, picture, animator) = (new Toggle(), new Image(), With(new AnimatorController().Bool("IsOn")));
        var tint = new ToggleColor { ActiveColor = new(1, 0, 0), InactiveColor = new(0, 0, 1) };
        Screen.Add(new SceneObject { toggle, picture, animator, tint, new ToggleIsOnAnimatorParameter() });
        // The inactive colour is there as soon as the object is added, before a frame has run.
        Assert.That(picture.Colour, Is.EqualTo(tint.InactiveColor));

        toggle.IsOn = true;
        Host.RunFrames();

        Assert.That((picture.Colour, animator.GetBool("IsOn")), Is.EqualTo((tint.ActiveColor, true)));
    }

    [Test]
    public void An_animator_learns_of_the_screen_and_the_device_at_the_start()
    {
        var device = Screen.Add<CurrentInputModuleType>();
        // Size and device are settled before the animator exists, so it can learn of them from its
        // parts' start alone, not from a change.
        Host.Screen.Resize(1920, 1080, fullScreen: false);
        Host.RunFrames(2);
        var animator = With(new AnimatorController().Float("AspectRatio").Bool("Controller").Bool("Lit"));
        // It shares its object with no animator, and two frames later it is no longer live.
        var idle = new AnimSetOnInputModuleType();
        Screen.Add(new SceneObject { idle });
        Screen.Add(new SceneObject
        {
            animator, new AspectRatioAnimator(), new SetAnimatorBool { parameter = "Lit" }, new RandomAnimatorSpeed { min = 2, max = 3 },
            new AnimSetOnInputModuleType { inputModuleType = device.CurrentType },
        });

        Host.RunFrames(2);

        Assert.That((animator.GetFloat("AspectRatio"), animator.GetBool("Controller"), animator.GetBool("Lit")), Is.EqualTo((1920f / 1080, true, true)));
        Assert.That(animator.Speed, Is.InRange(2, 3));
        Assert.That(idle.IsLive(), Is.False);
    }

    [Test]
    public void An_object_is_hidden_by_its_key()
    {
        var controller = Managers.Add<SetObjectActiveController>();
        // The test gives the renderer no reference to the controller; the key ties the two
        // together.
        var target = Screen.Add(new SceneObject { new SetObjectActiveRenderer { key = "Chart" } });

        controller.EnableObject("Chart", false);

        Assert.That(target.IsActive, Is.False);
    }

    [Test]
    public void An_animators_flag_can_be_set_cleared_and_flipped()
    {
        var (flag, animator) = (new AnimateBool(), With(new AnimatorController().Bool("Lit")));
        Screen.Add(new SceneObject { animator, flag });
        // The entries are evaluated from left to right on one animator, so each starts from the
        // state before it: set, flipped off, flipped on, cleared.
        bool[] states = [After(flag.SetOn), After(flag.Toggle), After(flag.Toggle), After(flag.SetOff)];
        Assert.That(states, Is.EqualTo([true, false, true, false]));

        bool After(Action<string> change)
        {
            change("Lit");
            return animator.GetBool("Lit");
        }
    }

    private static Animator With(AnimatorController controller) => new() { Controller = controller };

    private static EntityComponent Entity() => new DataComposition().Add(new EntityComponent(new EntityID(), null, new MutableAttributes()));

    private EntityComponent Watch(SceneObject watcher)
    {
        var pile = Entity();
        Screen.Add(new SceneObject { new SubscriptionProvider { Data = pile }, watcher });
        // This frame lets the watcher take up the empty pile before the test changes it.
        Host.RunFrames();
        return pile;
    }
}
