/*
 * Checks where a push of the gamepad leads from the selected control: how often a held push
 * repeats, which control is the best placed, and how navigation modes, preferred targets and
 * disabled controls change that. The Start button at (100, 100) is added first and becomes the
 * selection once the gamepad is taken. Most tests add further controls around it, press right
 * through AfterRight and compare the name of the new selection.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tests.ui.input;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.ui.selectable.advancedNavigation;

namespace Tests.ui.navigation;

public class AxialSelectionNavigatorTests : ModuleTest
{
    private Button start = null!;

    private AxialSelectionNavigator Navigator => Events.Get<AxialSelectionNavigator>()!;

    [SetUp]
    public void AddStart() => start = AddButton("Start", 100, 100);

    /// <summary>
    /// A full push reaches 1 at once and 2 after half a second; two more moves follow within the
    /// next quarter, so 4 is selected at 0.75 seconds. A push of 0.5 is too weak to move at all.
    /// </summary>
    [TestCase(1f, 0.45f, "1")]
    [TestCase(1f, 0.55f, "2")]
    [TestCase(1f, 0.75f, "4")]
    [TestCase(0.5f, 0.75f, "Start")]
    public void A_held_stick_moves_at_once_again_after_half_a_second_and_then_quickly(float push, float seconds, string selected)
    {
        AddRow();
        TakeGamepad();

        Host.Push(GamepadAxis.Horizontal, push);
        Host.RunSeconds(seconds);

        Assert.That(Selected, Is.EqualTo(selected));
    }

    [Test]
    public void The_push_that_wakes_the_module_only_shows_the_selection_and_each_new_press_moves_it()
    {
        AddRow();
        // The press that wakes the module is spent on showing Start, and holding it for 0.3
        // seconds does not move on either. The two presses after it move one control each.
        Host.Hold(GamepadButton.Right);
        Host.RunSeconds(0.3f);
        Host.Release(GamepadButton.Right);
        Assert.That(Selected, Is.EqualTo("Start"));

        Host.Press(GamepadButton.Right);
        Host.Press(GamepadButton.Right);
        Assert.That(Selected, Is.EqualTo("2"));
    }

    /// <summary>
    /// Start is at (100, 100), so the offsets between centres tell the angles. A control at (200,
    /// 200) is 45 degrees off and can be reached; one at (150, 187) is 60 degrees off and cannot.
    /// In the second case B is much nearer but 36 degrees off, and A, straight ahead, wins. In the
    /// last case the buttons overlap and B, only 20 pixels on, is still found.
    /// </summary>
    [TestCase(400, 100, 200, 100, "B", Description = "the nearer in line")]
    [TestCase(500, 100, 170, 150, "A", Description = "in line beats near")]
    [TestCase(200, 200, 150, 187, "A", Description = "45 degrees off, but not 60")]
    [TestCase(150, 187, 40, 100, "Start", Description = "nothing that way")]
    [TestCase(200, 200, 220, 150, "B", Description = "more in line")]
    [TestCase(140, 100, 120, 100, "B", Description = "the next of a fan")]
    public void Right_leads_to_the_best_placed_control(float ax, float ay, float bx, float by, string selected)
    {
        AddButton("A", ax, ay);
        AddButton("B", bx, by);

        Assert.That(AfterRight(), Is.EqualTo(selected));
    }

    /// <summary>
    /// Row's centre is at (200, 300). Above is 60 to the right and 50 up in the first case, 50
    /// degrees off straight up, and 100 to the right and 50 up in the second, 63 degrees off. Where
    /// up can reach it, right goes to Beside instead; where up cannot, right has to lead there, or
    /// there would be no way to it.
    /// </summary>
    [TestCase(260, 180, "Beside", Description = "up leads there")]
    [TestCase(300, 100, "Above", Description = "up would miss it")]
    public void From_a_long_row_right_leads_beside_it_sooner_than_to_what_stands_above_its_end(float x, float width, string selected)
    {
        var row = AddButton("Row", 200, 300, width: 300);
        AddButton("Above", x, 350, width);
        AddButton("Beside", 500, 240);
        TakeGamepad();
        row.Select();

        Host.Press(GamepadButton.Right);

        Assert.That(Selected, Is.EqualTo(selected));
    }

    /// <summary>
    /// The push of 0.8 and 0.5 points 32 degrees upwards, and Slanting lies 31 degrees up from
    /// Start, so it fits best. With cardinal directions preferred the push is first taken as plain
    /// right, where Straight lies.
    /// </summary>
    [TestCase(false, "Slanting")]
    [TestCase(true, "Straight")]
    public void A_slanting_push_can_be_made_to_look_straight_first(bool prefersCardinal, string selected)
    {
        AddButton("Straight", 500, 100);
        AddButton("Slanting", 200, 160);
        Navigator.PreferCardinalDirections = prefersCardinal;
        TakeGamepad();

        // Both axes have to change in the same frame; otherwise the first would count as a
        // straight push and move the selection by itself.
        InOneFrame(
            new DeviceEvent(DeviceAction.GamepadMoved) { Axis = GamepadAxis.Horizontal, Value = 0.8f },
            new DeviceEvent(DeviceAction.GamepadMoved) { Axis = GamepadAxis.Vertical, Value = 0.5f });

        Assert.That(Selected, Is.EqualTo(selected));
    }

    [Test]
    public void With_a_camera_right_is_where_that_sees_it()
    {
        // The camera is turned by 180 degrees about its line of sight, so its right is the
        // canvas's left, and West is the answer to a push to the right.
        var camera = new SceneObject("Camera")
        {
            new Transform { LocalPosition = new Vector3(100, 100, -500), LocalEuler = new Vector3(0, 0, 180) }, new Camera(),
        }.EnterScene();
        AddButton("East", 200, 100);
        AddButton("West", 30, 100);
        Navigator.SetContextCamera(camera.Get<Camera>());

        Assert.That(AfterRight(), Is.EqualTo("West"));
    }

    /// <summary>
    /// Horizontal lets right through and Vertical does not. Explicit leads nowhere here because no
    /// target has been set.
    /// </summary>
    [TestCase(NavigationMode.Horizontal, "1")]
    [TestCase(NavigationMode.Vertical, "Start")]
    [TestCase(NavigationMode.Explicit, "Start")]
    public void The_mode_of_a_control_says_which_ways_lead_on(NavigationMode mode, string selected)
    {
        AddRow();
        start.Navigation = new Navigation(mode);

        Assert.That(AfterRight(), Is.EqualTo(selected));
    }

    [TestCase(true, true, "3")]
    [TestCase(false, true, "1")]
    [TestCase(false, false, "Start")]
    public void Preferred_targets_are_tried_in_order(bool isSecondUsable, bool fallsBack, string selected)
    {
        // The list counts from 0, so row[1] is the button 2 and row[2] the button 3. Button 2 is
        // always inactive and has to be skipped; if 3 is unusable too, the automatic search finds
        // 1, or the selection stays when falling back is off.
        var row = AddRow();
        (row[1].gameObject.IsActive, row[2].Interactable) = (false, isSecondUsable);
        var right = start.gameObject.Add<AdvancedSelectableNavigation>().NavigateRight;
        (right.TargetSelectables, right.FallbackToAutomaticSearchBehaviour) = ([row[1], row[2]], fallsBack);

        Assert.That(AfterRight(), Is.EqualTo(selected));
    }

    /// <summary>
    /// Button 1 is disabled, so right goes past it to 2, unless its own component allows it to be
    /// selected all the same.
    /// </summary>
    [TestCase(false, "2")]
    [TestCase(true, "1")]
    public void A_disabled_control_is_passed_unless_it_asks_not_to_be(bool asks, string selected)
    {
        var disabled = AddRow()[0];
        disabled.Interactable = false;
        disabled.gameObject.Add(new AdvancedSelectableNavigation { AllowSelectionWhenNoninteractable = asks });

        Assert.That(AfterRight(), Is.EqualTo(selected));
    }

    [Test]
    public void A_selection_that_becomes_unusable_goes_to_the_first_control_without_any_input()
    {
        AddRow();
        TakeGamepad();

        start.Interactable = false;
        // One frame without a press is enough: the selection is checked in each frame and not only
        // when input comes.
        Host.RunFrames();

        Assert.That(Selected, Is.EqualTo("1"));
    }

    [Test]
    public void A_keyboard_on_the_screen_holds_the_selection_still()
    {
        AddRow();
        Host.Screen.IsKeyboardVisible = true;
        // The press is dropped while the keyboard shows and not kept for later: once it is hidden,
        // one new press leads to 1 and not to 2.
        Assert.That(AfterRight(), Is.EqualTo("Start"));

        Host.Screen.IsKeyboardVisible = false;
        Assert.That(AfterRight(), Is.EqualTo("1"));
    }

    /// <summary>
    /// Six buttons in line with Start, 100 pixels apart: 1 is centred on x 200 and 6 on x 700.
    /// </summary>
    private List<Button> AddRow() => [.. Enumerable.Range(1, 6).Select(number => AddButton($"{number}", 100 + number * 100, 100))];

    /// <summary>
    /// The gamepad is taken first, since a press of right that had to wake the module would only
    /// show the selection.
    /// </summary>
    private string AfterRight()
    {
        TakeGamepad();
        Host.Press(GamepadButton.Right);
        return Selected;
    }
}
