/*
 * Checks the small aids for developers: the on-screen log, the testers of ray casts and of the
 * arrow, the toggles that flip an animator's flag, the switches of the time scale and the
 * component that removes its object. The tests feed an aid with keys, fingers or clicks, let
 * frames or seconds pass and read the outcome from the scene. Those with clicks or fingers call
 * AddPresses first, and those about the flag share the animator that AddAnimator builds.
 */
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Diagnostics;
using Tricks.Older;
using Tricks.Skins;
using zyv.core;
using zyv.core.input;
using zyv.core.input.click;
using zyv.core.input.multitouch;
using zyv.core.session;
using zyv.core.ui;

namespace Tests;

public sealed class AidsTests : DiagnosticsTest
{
    /// <summary>
    /// The toggles are given no parameter name in these tests, so this has to equal the one they
    /// flip by default.
    /// </summary>
    private const string Flag = "ComboPressed";

    private static IEnumerable<string> Messages => Scenes.FindAt("screenLogger")!.GetAllBelow<Label>().Select(static label => label.Text);

    [Test]
    public void Each_of_two_equal_messages_stays_for_five_seconds()
    {
        // At the second check the first message is 5.1 seconds old and the other 4.1, so just one
        // goes; a second later the other has reached 5.1 too. Merging equal messages, or renewing
        // the first, would fail here.
        ScreenLogger.Log("dealt");
        Host.RunSeconds(1);
        ScreenLogger.Log("dealt");
        Assert.That(Messages, Is.EqualTo(["dealt", "dealt", "Showing Screen Logger"]));
        Host.RunSeconds(4.1f);
        Assert.That(Messages, Is.EqualTo(["dealt", "Showing Screen Logger"]));
        Host.RunSeconds(1);
        Assert.That(Messages, Is.EqualTo(["Showing Screen Logger"]));
    }

    [Test]
    public void A_press_names_all_that_it_hits_from_the_top()
    {
        AddPresses();
        new SceneObject("Camera") { new Transform { LocalPosition = new Vector3(0, 0, -10) }, new Camera() }.EnterScene();
        // The table enters first but lies farther from the camera, 12 away against the card's 11,
        // so the expected order follows depth and not the order of entering.
        foreach (var (name, z) in new[] { ("Table", 2f), ("Card", 1f) })
            new SceneObject(name) { new Transform { LocalPosition = new Vector3(0, 0, z) }, new BoxCollider { Size = new Vector3(3, 3, 0) } }.EnterScene();
        Screen.Add(new RayCastTester());
        Host.RunFrames(1);

        Host.Click(Host.ScreenSize / 2);
        Assert.That(Messages, Is.EqualTo(["Showing ray casts on press.", "Card", "Table", "Showing Screen Logger"]));
    }

    [Test]
    public void The_arrow_follows_one_press_and_ignores_a_second()
    {
        AddPresses();
        Screen.Add(BrassArrow.Build().With(new ZELUArrowTester()));
        Host.RunFrames(1);
        var arrow = Scenes.Find<ZELUArrow>()!;
        Assert.That(arrow.arrowRoot.gameObject.IsActive, Is.False);

        Host.PutFinger(new Vector2(200, 200), 1);
        Host.RunFrames(1);
        // The second finger lands while the first is still down. The head must then be where the
        // first one moved, and lifting the second must leave the arrow visible.
        Host.PutFinger(new Vector2(600, 100), 2);
        Host.MoveFinger(new Vector2(500, 400), 1);
        Host.RunFrames(1);
        Assert.That((arrow.headRoot.Position.XY - new Vector2(500, 400)).Length, Is.LessThan(0.01));

        Host.LiftFinger(new Vector2(600, 100), 2);
        Host.RunFrames(1);
        Assert.That(arrow.arrowRoot.gameObject.IsActive);
        Host.LiftFinger(new Vector2(500, 400), 1);
        Host.RunFrames(1);
        Assert.That(arrow.arrowRoot.gameObject.IsActive, Is.False);
    }

    [Test]
    public void Where_a_server_runs_the_game_the_arrow_has_no_tester()
    {
        // The session enters before the arrow, so it already reports that it is initialized when
        // the tester arrives.
        Screen.Add(new OpenSession());
        Screen.Add(BrassArrow.Build().With(new ZELUArrowTester()));
        Host.RunFrames(2);
        Assert.That(Scenes.Find<ZELUArrowTester>(), Is.Null);
    }

    [Test]
    public void Keys_that_were_held_together_flip_a_flag()
    {
        // The second toggle has no combination set here. It must not flip the flag either: H alone
        // has to leave it off.
        var animator = AddAnimator(new ToggleParameterOnKeyPress { KeyCombination = [Key.Control, Key.H] }, new ToggleParameterOnKeyPress());
        Host.Press(Key.H);
        Assert.That(animator.GetBool(Flag), Is.False);
        Host.Press(Key.Control, Key.H);
        Assert.That(animator.GetBool(Flag));
    }

    /// <summary>
    /// The limit for a short tap lies somewhere between 0.1 and 0.5 seconds, and both two and four
    /// fingers miss the required three.
    /// </summary>
    [TestCase(3, 0.1f, true)]
    [TestCase(2, 0.1f, false)]
    [TestCase(4, 0.1f, false)]
    [TestCase(3, 0.5f, false)]
    public void So_does_a_short_tap_with_just_so_many_fingers(int fingers, float seconds, bool expected)
    {
        AddPresses();
        var animator = AddAnimator(new ToggleParameterOnTap());
        // No frame runs between the fingers, so they land together, at x = 100, 150, 200 and so
        // on; they are lifted together too.
        for (var finger = 0; finger < fingers; finger++)
            Host.PutFinger(PlaceOf(finger), finger);
        Host.RunSeconds(seconds);
        for (var finger = 0; finger < fingers; finger++)
            Host.LiftFinger(PlaceOf(finger), finger);
        Host.RunFrames(2);
        Assert.That(animator.GetBool(Flag), Is.EqualTo(expected));

        static Vector2 PlaceOf(int finger) => new(100 + 50 * finger, 100);
    }

    [Test]
    public void Time_can_be_slowed_only_while_it_is_not_sped_up()
    {
        var timelord = new Timelord { DefaultTimeScale = 2 };
        Assert.That(Clock.Scale, Is.EqualTo(2));
        // The order matters: speeding up comes first, so the later wish to slow down is dropped
        // and reads back as false.
        timelord.SpeedUpActive = true;
        timelord.SlowDownActive = true;
        Assert.That(timelord.SlowDownActive, Is.False);
    }

    [Test]
    public void What_must_not_reach_players_goes_as_it_wakes()
    {
        Screen.Add(new SceneObject("Secret") { new DestroyInRelease() });
        Host.RunFrames(1);
        Assert.That(Scenes.FindAt("Screen/Secret"), Is.Null);
    }

    /// <summary>
    /// To be called before adding whatever listens for presses; the frame lets the managers start
    /// first.
    /// </summary>
    private void AddPresses()
    {
        new SceneObject("Presses", Finder.TAG) { new InputManager(), new ClickDispatcher(), new MultitouchInputManager() }.EnterScene();
        Host.RunFrames(1);
    }

    /// <summary>
    /// The toggles sit on the same object as the animator whose flag they flip. The flag also moves
    /// it between two states, but the tests read the flag itself.
    /// </summary>
    private Animator AddAnimator(params Component[] toggles)
    {
        var animator = new Animator { Controller = new AnimatorController().State("Off").State("On").Go("Off", "On", When.On(Flag)).Go("On", "Off", When.Off(Flag)) };
        Screen.Add(new SceneObject("Animated") { animator }.With(toggles));
        Host.RunFrames(3);
        return animator;
    }

    private sealed class OpenSession : SessionProvider
    {
        public override bool Initialized => true;
    }
}
