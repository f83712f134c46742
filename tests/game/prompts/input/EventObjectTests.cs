/*
 * Drives one form by keys, gamepad, mouse and finger, and checks focus, ring, scrolling, sounds
 * and the actions that result. The setup builds the form anew, and its button and the two ways
 * back write into a shared list, so a test can see what happened, how often and in which order.
 * Input goes through the host: Press settles after each key, while Tap reports a key going down
 * and up with no frame between, for tests where timing matters. The ring is told apart from the
 * selection, because a control can be selected without showing one.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks;
using Tricks.Skins;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.context;

namespace Tests;

/// <summary>A form of the game's skins, from top to bottom: slider, stepper, drop-down, two fields, a list and a button.</summary>
public class EventObjectTests : SkinTest
{
    private Slider volume = null!;
    private Stepper length = null!;
    private DropDown quality = null!;
    private TextField name = null!;
    private TextField password = null!;
    private ScrollView list = null!;
    private Button done = null!;
    /// <summary>
    /// Words for what the form was asked to do, in order. The setup replaces the list, so nothing
    /// carries over between tests.
    /// </summary>
    private List<string> happened = null!;

    private static string Selected => EventSystem.Current!.Selected?.Name ?? "nothing";

    /// <summary>
    /// SingleOrDefault throws when two controls are focused, so reading this also checks that there
    /// is at most one ring.
    /// </summary>
    private static string Ringed => Selectable.All.SingleOrDefault(control => control.State.IsFocused)?.Name ?? "nothing";

    private static InputContextManager Contexts => InputContextManager.Current!;

    [SetUp]
    public void MakeForm()
    {
        (Host.Screen.Height, happened) = (640, []);
        SceneObject[] pieces =
        [
            Sliders.WithNumber().Named("Volume").At(30, 20).Its(out volume),
            Steppers.Of(["Short", "Normal", "Long"]).Named("Length").At(30, 80).Its(out length),
            DropDowns.Of(["Low", "High"]).Named("Quality").At(30, 150).Its(out quality),
            Fields.OneLine("Name").Named("Name").At(30, 220).Its(out name),
            Fields.OneLine("Password").Named("Password").At(30, 290).Its(out password),
            Lists.Scrolling().Sized(300, 120).At(30, 360).Its(out list),
            Buttons.Brass("Done").At(30, 500).Its(out done),
        ];
        foreach (var piece in pieces)
            Screen.Add(piece);
        done.onClick.Add(() => happened.Add("done"));
        // There is one action for each type of input, and both write the same word. If a single
        // Escape reached both, "back" would stand in the list twice.
        foreach (var (id, type) in new[] { (NamedInput.Cancel, InputTypes.Gamepad), (NamedInput.Back, InputTypes.MouseOrTouch) })
        {
            var back = new InputAction { InputId = id, inputModuleType = type };
            back.Action.Add(_ => happened.Add("back"));
            Contexts.ActiveContext.AddInputAction(back);
        }
        Settle();
    }

    [Test]
    public void Keys_alone_fill_in_the_form()
    {
        // The first Down only shows the ring, on the slider. Right raises the volume, Left takes
        // the stepper from 0 round to 2, and Enter, Down, Enter picks the second quality. The last
        // Down reaches the name field.
        Press(Key.Down, Key.Right, Key.Down, Key.Left, Key.Down, Key.Enter, Key.Down, Key.Enter, Key.Down);
        Host.Type("Mira");
        // Left stays inside the text. The two Downs then lead over the password to the button, as
        // the empty list has no row to stop at.
        Press(Key.Left, Key.Down, Key.Down, Key.Enter, Key.Escape);

        ExpectFilledIn("Mira");
    }

    [Test]
    public void A_gamepad_alone_fills_in_the_form()
    {
        var (down, south) = (GamepadButton.Down, GamepadButton.South);
        // Takes the same way as the keys, but a gamepad types no letters, so the name stays empty.
        foreach (var button in new[] { down, GamepadButton.Right, down, GamepadButton.Left, down, south, down, south, down, down, down, south, GamepadButton.East })
            Host.Press(button);

        ExpectFilledIn("");
    }

    [Test]
    public void A_pointer_alone_fills_in_the_form([Values] bool isFinger)
    {
        Action<Spot> press = isFinger ? spot => Host.Tap(spot) : spot => Host.Click(spot);

        press(volume);
        // Going back from 0 leads round to the last of the three lengths, which is 2.
        press(length.Previous!);
        press(quality);
        // The last row of the opened list is "High", whose value is 1.
        press(Selectable.All.OfType<DropDownRow>().Last());
        press(name);
        Host.Type("Mira");
        press(done);
        Press(Key.Escape);

        ExpectFilledIn("Mira");
        Assert.That(Ringed, Is.EqualTo("nothing"));
    }

    [Test]
    public void The_first_key_only_shows_the_ring_however_slow_the_finger([Values(Key.Tab, Key.Down, Key.Right, Key.Enter)] Key key)
    {
        // Puts the first ring on the stepper, where a Right that counted would change the length
        // from 0.
        FocusRank.MarkFirst(length);

        Host.Hold(key);
        Host.RunSeconds(0.2f);
        Host.Release(key);

        Assert.That((Ringed, length.Value), Is.EqualTo(("Length", 0)));
    }

    [TestCase(Key.Up, "Password", "")]
    [TestCase(Key.Enter, "Done", "done")]
    [TestCase(Key.Escape, "Done", "back")]
    public void The_second_key_counts_however_quick_the_finger(Key key, string ringed, string deeds)
    {
        FocusRank.MarkFirst(done);
        // Runs frames between the keys but does not settle, so the second key comes while the
        // first has barely been handled. From the button, Up leads to the password because the
        // list is empty.
        foreach (var tapped in (Key[])[Key.Tab, key])
        {
            Tap(tapped);
            Host.RunFrames();
        }
        Settle();
        Assert.That((Ringed, string.Join(' ', happened)), Is.EqualTo((ringed, deeds)));
    }

    [Test]
    public void An_Escape_counts_once_while_the_other_hand_takes_up_the_mouse([Range(0, 2)] int framesBetween)
    {
        Press(Key.Tab);
        // Moves the mouse after a key was used, so that the input changes hands just as Escape
        // arrives. With 0 frames between, both fall into the same frame.
        Host.Report(new DeviceEvent(DeviceAction.MouseMoved) { Place = Mouse.Position + Vector2.One, Way = Vector2.One });
        Host.RunFrames(framesBetween);
        Tap(Key.Escape);
        Settle();
        Assert.That(happened, Is.EqualTo(new[] { "back" }));
    }

    [Test]
    public void Keys_that_are_meant_for_the_system_or_for_a_text_show_no_ring()
    {
        Host.Press(Key.Alt, Key.Enter);
        Host.Click(name);
        // The line break at the end is an Enter for the text field and must not bring up the ring
        // either.
        Host.Type("Mira\n");

        Assert.That((Ringed, EventSystem.Current.GetCurrentModuleType()), Is.EqualTo(("nothing", InputTypes.MouseOrTouch)));
    }

    [TestCase(false, "Length Name Password 0 Done Volume")]
    [TestCase(true, "Done 0 Password Name Length Volume")]
    public void Tab_goes_round_the_usable_controls(bool isShifted, string round)
    {
        // A control that is not interactable is left out of the round, and the row "0" takes its
        // place between password and button.
        quality.Interactable = false;
        AddRows(1);
        // This first Tab only shows the ring on the slider, so the round starts with the next
        // control and ends on the slider.
        Press(Key.Tab);

        // The keys are pressed only when Join below goes through the sequence. Going through it a
        // second time would press them again.
        var visited = round.Split(' ').Select(_ =>
        {
            Host.Press(isShifted ? [Key.Shift, Key.Tab] : [Key.Tab]);
            return Ringed;
        });

        Assert.That(string.Join(' ', visited), Is.EqualTo(round));
    }

    [Test]
    public void Tab_leaves_a_clicked_field_at_once_and_a_password_manager_loses_no_letter()
    {
        Host.Click(name);

        // Letters, Tab and more letters are reported before a frame runs. The second text must
        // still land in the password field.
        Host.Report(new DeviceEvent(DeviceAction.TextTyped) { Text = "Mira" });
        Tap(Key.Tab);
        Host.Report(new DeviceEvent(DeviceAction.TextTyped) { Text = "secret" });
        Host.RunFrames(2);
        Assert.That((name.Text, password.Text), Is.EqualTo(("Mira", "secret")));

        Host.Click(password);
        Press(Key.Tab);
        Assert.That(Ringed, Is.EqualTo("Done"));
    }

    [Test]
    public void One_Escape_does_one_thing([Values] bool isList, [Values] bool isByKeys)
    {
        Selectable control = isList ? quality : name;
        Host.Click(control);
        // The gamepad takes over from the mouse here, and the control has to stay open or in
        // editing.
        if (isByKeys)
            Host.Press(GamepadButton.North);
        Assert.That(control.State.IsOn);

        // The first Escape only closes the list or ends the typing. The second one is free to mean
        // "back".
        Press(Key.Escape);
        Assert.That((control.State.IsOn, happened.Count), Is.EqualTo((false, 0)));
        Press(Key.Escape);
        Assert.That(happened, Is.EqualTo(new[] { "back" }));
    }

    [Test]
    public void Keys_take_over_a_list_that_the_mouse_has_opened()
    {
        Press(Key.Tab);
        Host.Click(quality);

        Press(Key.Down, Key.Down, Key.Enter);

        // The length is still 0, so the keys went to the open list and not to the form behind it.
        Assert.That((quality.Value, length.Value, Ringed), Is.EqualTo((1, 0, "Quality")));
    }

    [Test]
    public void The_focus_comes_back_to_where_it_was_not_to_the_first_control()
    {
        // Makes the first control differ from the one that had the focus last. A focus that merely
        // started over would end on "Length" instead of "Quality".
        FocusRank.MarkFirst(length);
        Press(Key.Tab, Key.Down);
        var cover = InputContext.GetBlockingInputContext();

        Contexts.AddContext(cover);
        // While the blocking context is on top, these keys must neither select anything nor reach
        // the form's way back.
        Press(Key.Tab, Key.Down, Key.Escape);
        Assert.That((Selected, happened.Count), Is.EqualTo(("nothing", 0)));
        Contexts.RemoveContext(cover);
        Assert.That(Ringed, Is.EqualTo("Quality"));
    }

    [Test]
    public void Arrows_go_through_rows_that_came_later_and_never_into_those_behind_a_button()
    {
        AddRows(6);
        Host.Click(done);

        // The first Down shows the ring on the clicked button. The second finds nothing below and
        // must not jump to rows that are scrolled out of view behind the button.
        Press(Key.Down, Key.Down);
        Assert.That(Ringed, Is.EqualTo("Done"));
        Press(Key.Up);
        Assert.That(Ringed, Is.EqualTo("1"));
        // Four steps from row 1 reach row 5, the last of six, and the list has to scroll along on
        // the way.
        Press(Key.Down, Key.Down, Key.Down, Key.Down);
        Assert.That(Ringed, Is.EqualTo("5"));
        Press(Key.Down);
        Assert.That(Ringed, Is.EqualTo("Done"));
    }

    [TestCase(0.25f, "Scroll bar", true)]
    [TestCase(1f, "Done", false)]
    public void Keys_scroll_a_text_by_its_bar_unless_all_of_it_is_in_view(float inView, string ringed, bool scrolls)
    {
        var bar = new ScrollBar { Size = inView, Value = 1 };
        Screen.Add(Lists.SelectableBar(bar).At(440, 320));
        Settle();
        Host.Click(done);

        // Tab shows the ring on the button, Right goes to the bar if it can be used, and Down then
        // scrolls. With a size of 1 the ring stays on the button and the value at 1.
        Press(Key.Tab, Key.Right, Key.Down);

        Assert.That((Ringed, bar.Value < 1), Is.EqualTo((ringed, scrolls)));
    }

    [TestCase("1", GamepadAxis.VerticalRight)]
    [TestCase("Done", GamepadAxis.VerticalRight)]
    [TestCase("Done", GamepadAxis.HorizontalRight)]
    public void The_right_stick_scrolls_the_list_round_or_beside_the_focus(string focused, GamepadAxis axis)
    {
        AddRows(9);
        // Brings the gamepad into use before the focus is set by hand.
        Host.Press(GamepadButton.Down);
        EventSystem.Current!.SelectIfAllowed(Selectable.All.First(control => control.Name == focused));
        Settle();

        Host.Push(axis, -1);
        Host.RunSeconds(0.1f);
        // Read on the way, to show that the list glides and does not jump to its end. A push along
        // the other axis leaves it at 1, the top.
        var position = list.VerticalPosition;
        Host.RunSeconds(2);

        Assert.That((position is > 0 and < 1, list.VerticalPosition), Is.EqualTo(axis == GamepadAxis.VerticalRight ? (true, 0f) : (false, 1f)));
        Assert.That(Ringed, Is.EqualTo(focused));
    }

    [Test]
    public void The_right_stick_turns_for_the_innermost_list_and_for_none_behind_the_screen([Values] bool isBehind)
    {
        var deed = new Button();
        var inner = Lists.Scrolling(Lists.Row(deed), Lists.Row(new Button()), Lists.Row(new Button())).Sized(250, 90).Its(out ScrollView innerView);
        list.Content!.gameObject.Add(inner);
        AddRows(3);
        // The cover has a higher layer and its own button, which replaces the one in the inner
        // list as the target of the focus. Both lists then lie behind the screen in use and must
        // stay at the top.
        if (isBehind)
            Screen.Add(new SceneObject("Cover") { new CreateHeirarchicalInputContext { layer = 10 }, new SceneObject("Deed") { (deed = new Button()) } });
        Settle();
        Host.Press(GamepadButton.Down);
        EventSystem.Current!.SelectIfAllowed(deed);

        Host.Push(GamepadAxis.VerticalRight, -1);
        Host.RunSeconds(1);

        // Position 0 is the end of the inner list. The outer one stays at 1 in both cases, even
        // when the focus is inside it.
        Assert.That((innerView.VerticalPosition, list.VerticalPosition, deed.IsSelected), Is.EqualTo((isBehind ? 1f : 0f, 1f, true)));
    }

    [Test]
    public void A_click_sounds_once_and_its_release_does_not_tick()
    {
        Host.MoveMouse(done);
        // Settling between moving, pressing and releasing gives each its own chance to sound, so a
        // tick at the release would be a third entry.
        Settle();
        Host.HoldMouse();
        Settle();
        Host.ReleaseMouse();

        Assert.That(Heard, Is.EqualTo(new[] { GameSounds.Hover, GameSounds.Button }));
    }

    [Test]
    public void At_rest_neither_module_allocates([Values] bool isByKeys)
    {
        Host.MoveMouse(done);
        if (isByKeys)
            Press(Key.Tab);
        // Lets everything come to rest first, so that effects of the pointer or the key are not
        // counted below.
        Host.RunSeconds(2);

        // Counts only what this thread allocates, so the frames must be run on it.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.RunFrames(30);

        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.Zero);
    }

    /// <summary>
    /// Names the rows from "0" upwards, by which tests find them, and settles so that they are laid
    /// out before the next input.
    /// </summary>
    private void AddRows(int count)
    {
        for (var row = 0; row < count; row++)
            list.Content!.gameObject.Add(Lists.Row(new Button()).Named($"{row}"));
        Settle();
    }

    /// <summary>Down and up before the next frame.</summary>
    private void Tap(Key key)
    {
        Host.Report(new DeviceEvent(DeviceAction.KeyPressed) { Key = key });
        Host.Report(new DeviceEvent(DeviceAction.KeyReleased) { Key = key });
    }

    private void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Host.Press(key);
            Settle();
        }
    }

    /// <summary>
    /// Volume only has to have risen, as a pointer and a key move it by different amounts. The list
    /// must hold both words once and in this order.
    /// </summary>
    private void ExpectFilledIn(string typed)
    {
        Assert.That((volume.Value > 0, length.Value, quality.Value, name.Text), Is.EqualTo((true, 2, 1, typed)));
        Assert.That(happened, Is.EqualTo(new[] { "done", "back" }));
    }
}
