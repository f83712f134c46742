/*
 * Checks a component that selects a control below it, either the last one used or one by its
 * index, and reports success or failure by events. The selected name or "failed" is written for
 * each attempt.
 */
using Stage.Drawing;
using Stage.Input;
using Tests.ui.input;
using zyv.core.input.ui.selectable;

namespace Tests.ui.navigation;

public class SelectInHierarchyTests : ModuleTest
{
    private SelectInHierarchy selector = null!;

    [SetUp]
    public void AddSelector()
    {
        selector = Screen.Add(new SelectInHierarchy { reuseLastSelected = true });
        selector.onSelectionSucceeded.Add(() => Happened.Add(Selected));
        selector.onSelectionFailed.Add(() => Happened.Add("failed"));
        // Stands first in the row, so that counting it would shift every index: without it A is 0
        // and B is 1.
        AddButton("Disabled", 100, 300).Interactable = false;
        AddButton("A", 200, 300);
        AddButton("B", 300, 300);
    }

    [Test]
    public void It_goes_back_to_the_last_control_until_that_is_forgotten_and_fails_for_a_pointer()
    {
        TakeGamepad();
        Host.Press(GamepadButton.Right);
        // B was reached with the gamepad and not through the selector, which must have noticed it
        // all the same.
        Events.Select(null);

        selector.Event_SelectInHierarchy();
        selector.Event_ResetLastSelected();
        selector.Event_SelectInHierarchy();
        NudgeMouse();
        selector.Event_SelectInHierarchy();

        Assert.That(TakeHappened(), Is.EqualTo("B, A, failed"));
    }

    [Test]
    public void An_index_counts_the_usable_controls_and_those_that_came_later()
    {
        TakeGamepad();

        foreach (var index in new[] { 1, 2, -1 })
            selector.Event_SelectIndexInHierarchy(index);
        // Index 2 failed a moment ago and now finds C, so the controls are looked up anew and not
        // kept from the first call.
        AddButton("C", 400, 300);
        selector.Event_SelectIndexInHierarchy(2);

        Assert.That(TakeHappened(), Is.EqualTo("B, failed, failed, C"));
    }
}
