/*
 * Checks how the input modules share one event system: which device is current, what happens to
 * selection and typing when it changes, and which registered actions run. The tests feed in device
 * events through the host and the helpers of the base class, then read the current type, the
 * selection and the list of happenings. Tests that provoke logged errors set ExpectedErrors, as
 * the teardown compares it with the log.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.compositeModule.activation;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.compositeModule.inputLocks;
using zyv.core.input.context;

namespace Tests.ui.input;

public class CompositeInputModuleTests : ModuleTest
{
    private string Type => Events.Get<CurrentInputModuleType>()!.CurrentType;

    [Test]
    public void The_device_that_was_last_touched_decides_and_keys_decide_nothing()
    {
        (Action Input, string Type)[] story =
        [
            (() => Host.Press(Key.Down), Pointing),
            (TakeGamepad, Steering),
            (() => Host.Press(Key.A), Steering),
            (TurnWheel, Pointing),
            (TakeGamepad, Steering),
            (NudgeMouse, Pointing),
            (() => Host.Push(GamepadAxis.VerticalRight, 0.3f), Steering),
            (() => Host.PutFinger(Beside), Pointing),
        ];
        // The steps build on each other: a key pressed while pointing leaves it at pointing, and
        // one pressed while steering leaves it at steering. The index in the message tells which
        // step broke the chain.
        foreach (var (step, (input, type)) in story.Index())
        {
            input();
            Assert.That(Type, Is.EqualTo(type), $"step {step}");
        }
    }

    [Test]
    public void The_turn_of_the_wheel_that_wakes_the_pointer_counts()
    {
        Host.MoveMouse(Add("List", 400, 300, new DragEar(Happened)));
        Host.RunFrames(2);
        TakeGamepad();
        Assert.That(Type, Is.EqualTo(Steering));

        TurnWheel();
        // The turn arrives while the gamepad module is still current. The extra frames give the
        // pointer module time to take over, and would also show a scroll that was handed on twice.
        Host.RunFrames(3);

        Assert.That(Happened, Has.Exactly(1).EqualTo("List scrolls 1"));
    }

    [Test]
    public void A_new_event_system_goes_on_with_the_device_of_the_old_one()
    {
        TakeGamepad();
        // The old system has to go first, so that the new one cannot ask it for the device. One
        // frame without input must then be enough to be steering again.
        Events.gameObject.DestroyNow();
        MakeEvents();
        Host.RunFrames();
        Assert.That(Type, Is.EqualTo(Steering));

        NudgeMouse();
        Host.RunFrames(3);
        Assert.That(Type, Is.EqualTo(Pointing));
    }

    [Test]
    public void A_module_with_two_strategies_for_one_job_says_so_once_and_stands_aside()
    {
        Events.gameObject.DestroyNow();
        // The mouse strategy is given no name, yet it counts for Pad as well, so the module finds
        // two activation strategies where it needs exactly one.
        var events = new SceneObject("Events")
        {
            new EventSystem(), new CurrentInputModuleType(), new TamsaInputDetector(), new CompositeInputModule { activationStrategy = "Pad" },
            new ActivateModuleOnGamepadInput { activationStrategy = "Pad" }, new ActivateModuleOnMouseOrTouchInput(),
        }.EnterScene();
        TakeGamepad();

        // Single also proves that the error is not logged again in later frames.
        Assert.That(Logged.Single(), Does.Contain($"Did not find exactly one {typeof(IModuleActivationStrategy).FullName} strategy matching strategy name Pad."));
        Assert.That(events.Get<EventSystem>()!.CurrentModule, Is.Null);
        ExpectedErrors = 1;
    }

    [Test]
    public void A_gamepad_finds_its_selection_again_after_the_mouse_had_a_turn()
    {
        AddButton("A", 100, 300);
        AddButton("B", 200, 300);
        TakeGamepad();
        Host.Press(GamepadButton.Right);
        NudgeMouse();
        Assert.That(Selected, Is.EqualTo("nothing"));

        // This press only wakes the gamepad module: B is selected again, but its click is not
        // written down, so the press is not handed on to it.
        Host.Press(GamepadButton.South);
        Assert.That((Selected, TakeHappened()), Is.EqualTo(("B", "")));
    }

    [Test]
    public void Code_may_select_only_within_the_context_and_for_a_pointer_only_a_text_field()
    {
        var (button, text) = (AddButton("Button", 100, 300), Add("Field", 200, 300, new TextField()));
        var outside = new SceneObject("Outside") { new Button() }.EnterScene();
        SceneObject?[] targets = [button.gameObject, outside, null, text.gameObject];

        // While pointing, the button is refused although it is in the context, and only null and
        // the text field pass. While steering, the button passes too, and the one outside is still
        // refused.
        Assert.That(targets.Select(target => Events.SelectIfAllowed(target)), Is.EqualTo(new[] { false, false, true, true }));
        TakeGamepad();
        Assert.That(targets.Select(target => Events.IsSelectionAllowed(target)), Is.EqualTo(new[] { true, false, true, true }));
    }

    [Test]
    public void A_nudge_of_the_mouse_neither_ends_typing_nor_loses_a_letter()
    {
        var text = Add("Field", 200, 300, new TextField());
        text.onEditEnded.Add(Happened.Add);
        TakeGamepad();

        // Nothing selects the field by hand: taking the gamepad selects the only control there is,
        // and that starts the edit.
        Host.Type("Mi");
        Host.MoveMouse(Beside);
        Host.Type("ra");

        Assert.That((Type, text.Text, text.IsEditing, TakeHappened()), Is.EqualTo((Pointing, "Mira", true, "")));
    }

    [Test]
    public void The_tap_that_wakes_the_pointer_ends_an_edit_for_good()
    {
        var text = Add("Field", 200, 300, new TextField());
        TakeGamepad();

        // Unlike a mere move of the mouse, a tap beside the field takes the selection away, and
        // the change of module must not bring it back.
        Host.Tap(Beside);

        Assert.That((text.IsEditing, Selected), Is.EqualTo((false, "nothing")));
    }

    [Test]
    public void Of_the_actions_for_an_id_the_highest_of_the_current_type_runs()
    {
        Register("Cancel", "low", Steering, priority: 1);
        Register("Cancel", "high", Steering, priority: 2);
        // The pointer's action has the highest priority of all, so it would win the second press
        // too if the type were not looked at first. Among the two for the gamepad, 2 beats 1.
        Register("Cancel", "pointer", Pointing, priority: 3);

        Host.Press(Key.Escape);
        TakeGamepad();
        Host.Press(Key.Escape);

        Assert.That(TakeHappened(), Is.EqualTo("pointer 0, high 0"));
    }

    /// <summary>
    /// Hold takes one frame and two more follow, so a holdable button fires 3 times and any other
    /// just once, at the press.
    /// </summary>
    [TestCase(false, 1)]
    [TestCase(true, 3)]
    public void A_held_button_fires_in_every_frame_only_if_it_is_holdable(bool isHoldable, int times)
    {
        Detector.holdableButtons = isHoldable ? ["Cancel"] : [];
        Register("Cancel", "cancel", Pointing);

        Host.Hold(Key.Escape);
        Host.RunFrames(2);

        Assert.That(Happened, Has.Count.EqualTo(times));
    }

    /// <summary>
    /// A typed space is what triggers Submit here. The second case clicks the field first, so the
    /// space belongs to the text; the third turns hotkeys off.
    /// </summary>
    [TestCase(true, false, "submit 0")]
    [TestCase(true, true, "")]
    [TestCase(false, false, "")]
    public void A_hotkey_rests_while_the_player_types_or_hotkeys_are_off(bool areEnabled, bool isTyping, string happened)
    {
        (Detector.hotkeys, Detector.HotkeysEnabled) = (["Submit"], areEnabled);
        Register("Submit", "submit", Pointing);
        var text = Add("Field", 200, 300, new TextField());
        if (isTyping)
            Host.Click(text);

        Host.Type(" ");

        Assert.That(TakeHappened(), Is.EqualTo(happened));
    }

    [Test]
    public void An_action_that_has_gone_leaves_no_warning_behind()
    {
        var action = Register("Cancel", "cancel", Pointing);
        Host.Press(Key.Escape);
        Events.Get<GlobalInputDispatcher>()!.UnregisterInput(action);
        // The second press finds no action for its id. That must log nothing, which the teardown
        // checks, as ExpectedErrors stays 0.
        Host.Press(Key.Escape);

        Assert.That(TakeHappened(), Is.EqualTo("cancel 0"));
    }

    [Test]
    public void What_a_control_uses_reaches_no_action_unless_navigation_is_off()
    {
        AddButton("Button", 100, 300);
        Register("Submit", "action", Steering);
        TakeGamepad();

        // The first press is used up by the selected button. With navigation off the button no
        // longer gets it, so the same press reaches the action.
        Host.Press(GamepadButton.South);
        Events.SendsNavigation = false;
        Host.Press(GamepadButton.South);

        Assert.That(TakeHappened(), Is.EqualTo("Button, action 0"));
    }

    [Test]
    public void A_lock_stops_even_typing_and_can_be_registered_only_once()
    {
        // The cast needs a current module, which the frames run in the setup provide.
        var (module, inputLock, text) = ((CompositeInputModule)Events.CurrentModule!, new Lock(), Add("Field", 200, 300, new TextField()));
        Host.Click(text);

        module.RegisterInputProcessingLock(inputLock);
        module.RegisterInputProcessingLock(inputLock);
        Host.Type("no");
        module.UnregisterInputProcessingLock(inputLock);
        module.UnregisterInputProcessingLock(inputLock);
        Host.Type("yes");

        Assert.That(text.Text, Is.EqualTo("yes"));
        // The second registration and the second removal log one error each. The lock does not
        // pile up, so after the removals typing works again.
        ExpectedErrors = 2;
    }

    private void TurnWheel() => InOneFrame(new DeviceEvent(DeviceAction.WheelTurned) { Way = Vector2.Up });

    /// <summary>
    /// Each run is written down as the name and the value passed in, for instance "cancel 0", so a
    /// test can tell both which action ran and how often.
    /// </summary>
    private InputAction Register(string id, string name, string type, int priority = 100)
    {
        var action = new InputAction { InputId = id, inputModuleType = type, PriorityNum = priority };
        action.Action.Add(value => Happened.Add($"{name} {value}"));
        Events.Get<GlobalInputDispatcher>()!.RegisterInput(action);
        return action;
    }

    private sealed class Lock : ILockInputProcessing
    {
        public bool IsInputLocked => true;
    }
}
