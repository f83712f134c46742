/*
 * Checks how FilteredPressEventActions sorts the starts and ends of presses by its filters. Filter
 * puts a filter and the actions on the object of Hand, and wires success to "yes" and failure to
 * "no". The tests play presses through Host and compare the words in the order in which they came.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using zyv.core.input;
using static zyv.core.input.FilterPressByTouch;
using static zyv.core.input.MouseButtonFilter;

namespace Tests.ui.presses;

public sealed class FilteredPressEventActionsTests : PressTest
{
    [Test]
    public void A_start_is_judged_by_where_it_went_down_and_an_end_by_where_it_came_up()
    {
        var actions = Filter(new FilterPressWithinHierarchy());
        Host.Drag(Middle, Beside);
        Host.Drag(Beside, Middle);
        Assert.That(TakeHappened(), Is.EqualTo("yes, no, no, yes"));

        // With starts ignored, the drag gives just the "no" of its end beside the card. The click
        // while disabled gives nothing, and the last click the "yes" of its end.
        actions.handlePressStart = false;
        Host.Drag(Middle, Beside);
        actions.enabled = false;
        Host.Click(Middle);
        actions.enabled = true;
        Host.Click(Middle);
        Assert.That(TakeHappened(), Is.EqualTo("no, yes"));
    }

    [Test]
    public void Buttons_are_told_apart_and_a_finger_is_none()
    {
        // Ends are ignored, so a press gives one word: three for the buttons in the order of their
        // enum values, then one for the tap.
        Filter(new MouseButtonFilter { mouseFlags = MouseButtonFlags.Left | MouseButtonFlags.Middle }).handlePressEnd = false;

        foreach (var button in Enum.GetValues<PointerButton>())
            Host.Click(Beside, button);
        Host.Tap(Beside);

        Assert.That(TakeHappened(), Is.EqualTo("yes, no, yes, no"));
    }

    [TestCase(PressType.Touch, 0, "no, yes")]
    [TestCase(PressType.Click, 0, "yes, no")]
    [TestCase(PressType.Click, -1, "yes, yes")]
    public void A_click_is_whatever_happens_while_there_is_a_cursor(PressType type, float mouseTimeout, string expected)
    {
        // With 0 the tap that follows the click counts as a touch; with -1 it still passes as a
        // click.
        Input.mouseTimeout = mouseTimeout;
        Filter(new FilterPressByTouch { RespondsTo = type }).handlePressEnd = false;

        Host.Click(Beside);
        Host.Tap(Beside);

        Assert.That(TakeHappened(), Is.EqualTo(expected));
    }

    private FilteredPressEventActions Filter(PressFilter filter) => Hand.gameObject.Add(new FilteredPressEventActions
    {
        matchAll = [Hand.gameObject.Add(filter)],
        onSuccess = new WiredEvent<Press>().Call(Happened, static happened => happened.Add("yes")),
        onFail = new WiredEvent<Press>().Call(Happened, static happened => happened.Add("no")),
    });
}
