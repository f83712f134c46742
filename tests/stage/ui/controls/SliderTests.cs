/*
 * Moves a slider by press, drag, arrow keys and code, and checks its value, its handle and
 * filling, and the changes it tells. AddSlider builds it anew before each test with a range of 10
 * over 200 pixels, so one pixel is worth 0.05. Each told value is added to Happened, which shows
 * missing and repeated calls alike.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;

namespace Tests;

public class SliderTests : InterfaceTest
{
    private Slider slider = null!;

    /// <summary>A square of 200 pixels, so that it serves every direction.</summary>
    [SetUp]
    public void AddSlider()
    {
        slider = new Slider { Handle = Place.Centre(20, 20), Filling = Place.Fill(), Maximum = 10 };
        Screen.Add(new SceneObject("Slider")
        {
            Place.TopLeft(100, 100, 200, 200), new HitArea(), slider,
            new SceneObject("Filling") { slider.Filling },
            new SceneObject("Handle") { slider.Handle },
        });
        slider.onChanged.Add(value => Happened.Add($"{value:0.##}"));
    }

    /// <summary>
    /// The press is 50 from the left and 80 from the top of the track. That is 50 / 200 of 10 = 2.5
    /// from the left, 7.5 from the right, 4 from the top and 6 from the bottom; the filling covers
    /// the same share of 200.
    /// </summary>
    [TestCase(TrackDirection.LeftToRight, 2.5f, 50, 200)]
    [TestCase(TrackDirection.RightToLeft, 7.5f, 150, 200)]
    [TestCase(TrackDirection.BottomToTop, 6, 200, 120)]
    [TestCase(TrackDirection.TopToBottom, 4, 200, 80)]
    public void A_press_on_the_track_brings_value_handle_and_filling_there(TrackDirection direction, float value, float width, float height)
    {
        slider.Direction = direction;
        Host.Click(At(150, 180));

        Assert.That(slider.Value, Is.EqualTo(value).Within(0.001));
        Assert.That(Vector2.Distance(slider.Filling!.Size, new Vector2(width, height)), Is.LessThan(0.01));
        // A width below 200 marks the horizontal cases, where the handle keeps to the middle
        // height.
        Assert.That(Vector2.Distance(slider.Handle!.ScreenArea.Centre, width < 200 ? At(150, 200) : At(200, 180)), Is.LessThan(0.01));
    }

    [Test]
    public void A_grabbed_handle_does_not_jump_and_follows_beyond_the_track_up_to_the_limit()
    {
        slider.Value = 5;
        // At value 5 the handle's centre is at 200, so it is grabbed 8 off centre, and that
        // distance is kept. Five pixels give five steps of 0.05; far outside, the value stops at
        // 10, and the second move there tells nothing.
        Host.Drag(At(208, 200), to: At(213, 200), release: false);
        Host.MoveMouse(At(700, 500));
        Host.MoveMouse(At(750, 500));
        Assert.That((TakeHappened(), slider.State.IsPressed), Is.EqualTo(("5, 5.05, 5.1, 5.15, 5.2, 5.25, 10", true)));
    }

    [Test]
    public void Only_a_new_value_within_the_limits_is_told()
    {
        slider.WholeNumbers = true;
        slider.Value = 3.4f;
        slider.Value = 2.6f;
        // NaN is ignored, and 2.6 rounds to the 3 already set, so neither is told. Lowering the
        // maximum pulls 10 down to 4, and raising it again does not bring 10 back.
        slider.Value = float.NaN;
        slider.Value = 99;
        slider.Maximum = 4;
        slider.Maximum = 10;
        Assert.That((TakeHappened(), slider.Value), Is.EqualTo(("3, 10, 4", 4f)));
    }

    [Test]
    public void Arrows_along_the_track_step_to_the_very_end_and_those_across_lead_on()
    {
        AddButton("Left", Place.TopLeft(0, 100, 50, 200));
        AddButton("Below", Place.TopLeft(100, 400, 200, 50));
        (slider.Maximum, slider.Value) = (1, 1);
        slider.Select();

        Host.Hold(Key.Left);
        Host.RunSeconds(3);
        Host.Release(Key.Left);
        // One call for setting 1 and twenty for steps of 0.05 make 21. The value ends at exactly
        // 0, and holding on there does not lead to the button at the left.
        Assert.That((slider.Value, Happened.Count, Selected), Is.EqualTo((0f, 21, "Slider")));

        Host.Press(Key.Down);
        Assert.That(Selected, Is.EqualTo("Below"));
    }

    [Test]
    public void A_disabled_one_stays_where_it_is()
    {
        slider.Select();
        slider.Interactable = false;
        Host.Drag(At(150, 200), to: At(250, 200));
        Host.Press(Key.Right);
        Assert.That(Happened, Is.Empty);
    }
}
