/*
 * Checks components that turn conditions, button presses and calls into events. Callbacks write
 * words into Happened, and the tests add markers such as "held" or "asked" between the steps, so
 * that the joined text shows when each event came as well as how often.
 */
using brenn.util.CircuitBehaviours;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using zyv.core.conditions;
using zyv.core.input.context;
using zyv.core.widgets.input;

namespace Tests.ui.contexts.events;

public sealed class EventComponentTests : ContextTest
{
    /// <summary>
    /// Empty lists set no condition, so the first case passes. With "ab" and "xb", a and b are both
    /// in abc, and b is enough for the second list. "ax" fails on x although b matches, and "xy"
    /// fails because neither letter is there.
    /// </summary>
    [TestCase("", "", "success")]
    [TestCase("ab", "xb", "success")]
    [TestCase("ax", "b", "fail")]
    [TestCase("a", "xy", "fail")]
    public void An_item_passes_when_all_of_one_list_match_and_any_of_the_other(string all, string any, string outcome)
    {
        var check = new LetterCheck { matchAll = Letters(all), matchAny = Letters(any), onSuccess = new(), onFail = new() };
        check.onSuccess.Add(item => Happened.Add($"success {item}"));
        check.onFail.Add(item => Happened.Add($"fail {item}"));
        check.CheckConditions("abc");
        Assert.That(TakeHappened(), Is.EqualTo($"{outcome} abc"));

        static HasLetter[] Letters(string letters) => [.. letters.Select(letter => new HasLetter(letter))];
    }

    /// <summary>
    /// Without OnDown the press is heard only on release, after "held". With it, one press is heard
    /// on the way down and another on release. A selected text field silences both.
    /// </summary>
    [TestCase(false, false, "held, press")]
    [TestCase(true, false, "press, held, press")]
    [TestCase(true, true, "held")]
    public void A_button_is_heard_in_any_context_unless_a_field_is_selected(bool onDown, bool inField, string happened)
    {
        AddContext(0, inField ? [Screen.Add(new SceneObject { new TextField() }).Get<TextField>()!] : []);
        Screen.Add(new EventOnButtonPress { OnDown = onDown }).OnPress.Add(_ => Happened.Add("press"));
        Host.Hold(GamepadButton.South);
        // The button stays down for three frames, so an event repeated on each frame would show up
        // before "held".
        Host.RunFrames(3);
        Happened.Add("held");
        Host.Release(GamepadButton.South);
        Assert.That(TakeHappened(), Is.EqualTo(happened));
    }

    [Test]
    public void A_global_button_is_heard_once_for_each_press_but_not_while_it_is_disabled_or_suppressed()
    {
        var listener = Screen.Add(new EventOnGlobalButtonPress { ActionName = "Cancel" });
        listener.OnPress.Add(_ => Happened.Add("press"));
        Assert.That((AfterEscape(), AfterEscape()), Is.EqualTo(("press", "press")));

        listener.enabled = false;
        Assert.That(AfterEscape(), Is.Empty);
        listener.enabled = true;
        Assert.That(AfterEscape(), Is.EqualTo("press"));
        // A blocking context silences even the global listener, though it is enabled again by now.
        Contexts.AddContext(InputContext.GetBlockingInputContext());
        Assert.That(AfterEscape(), Is.Empty);
    }

    [Test]
    public void Many_calls_in_a_frame_give_one_event_at_its_end()
    {
        var circuit = Screen.Add<EventAtEndOfFrameCircuit>();
        circuit.Output_OnEndOfFrame.Add(() => Happened.Add("end"));
        circuit.Input_BeginEndOfFrameWait();
        circuit.Input_BeginEndOfFrameWait();
        // The marker must come first in the result, which shows that the event is not raised
        // within the calls. Further frames bring no second one.
        Happened.Add("asked");
        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("asked, end"));
    }

    private sealed class HasLetter(char letter) : Condition<string>
    {
        public override bool Matches(string item) => item.Contains(letter);
    }

    /// <summary>
    /// Needs no body: it only fixes the types, and the base class compares the item with both lists
    /// and raises the events.
    /// </summary>
    private sealed class LetterCheck : TamsaEventConditions<string, HasLetter, WiredEvent<string>>;
}
