/*
 * Checks small widgets that make a control follow some state: tabs, a disabled label, a stored
 * number, validators and the current selection. Most tests add the widget to Screen, change the
 * state, run a few frames and look at the control. Verdict serves as a validator with a fixed
 * answer and as an observer that counts its updates, and TabLooks supplies an animator whose state
 * names the last look asked for.
 */
using marro;
using marro.selection;
using marro.ui;
using ravirorade.src.ui;
using ravirorade.ui;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.UI;
using zyv.core;
using zyv.core.ui;
using static ravirorade.src.ui.ActivateWithIntPrefDefinition;

namespace Tests.ui.widgets.controls;

public sealed class ControlWidgetTests : WidgetTest
{
    /// <summary>
    /// Looked up on each use, because one test replaces the manager and a kept reference would
    /// point to the destroyed one.
    /// </summary>
    private UpdateManager Updates => Managers.Get<UpdateManager>()!;

    [Test]
    public void A_click_selects_another_tab_and_does_nothing_on_the_selected_one()
    {
        var tabs = "AB".Select((name, i) =>
        {
            var tab = new AnimatedToggle();
            tab.onSelected.Add(() => Happened.Add($"{name}"));
            Screen.Add(new SceneObject { Place.Centre(90, 40, i * 100), new EmptyImage(), new Animator { Controller = TabLooks() }, tab });
            return tab;
        }).ToList();
        Screen.Add(new AnimatedToggleGroup { toggles = tabs });
        Host.Click(tabs[0]);
        Host.Click(tabs[1]);
        // The second click on B must add nothing to what happened.
        Host.Click(tabs[1]);

        Assert.That(TakeHappened(), Is.EqualTo("A, B"));
        Assert.That(tabs.Select(tab => tab.Get<Animator>()!.State), Is.EqualTo(["Normal", "Highlighted"]));
    }

    [Test]
    public void A_label_is_grey_while_its_button_is_disabled()
    {
        var (button, label) = (new Button { Interactable = false }, new Label { Colour = Colour.Magenta });
        Screen.Add(new SceneObject { button, new SceneObject { label, new DisableButtonText() } });
        Host.RunFrames(3);
        // The label's own magenta has to be remembered meanwhile, since it returns once the button
        // is usable.
        Assert.That(label.Colour, Is.EqualTo(new Colour(0.5f, 0.5f, 0.5f, 1)));
        button.Interactable = true;
        Host.RunFrames();
        Assert.That(label.Colour, Is.EqualTo(Colour.Magenta));
    }

    /// <summary>
    /// The stored numbers tried are 2, 3 and 4; the string joins those for which the target is
    /// active, so "34" means 3 and 4.
    /// </summary>
    [TestCase(pattern.equals, "3")]
    [TestCase(pattern.greaterThan, "4")]
    [TestCase(pattern.lessThan, "2")]
    [TestCase(pattern.greaterThanOrEqual, "34")]
    [TestCase(pattern.lessThanThanOrEqual, "23")]
    public void An_object_shows_for_the_stored_numbers_that_compare_so_with_three(pattern comparison, string shownFor)
    {
        var target = Screen.Add(new SceneObject());
        Assert.That(string.Concat(Enumerable.Range(2, 3).Where(stored =>
        {
            // Stored before the definition is added, since the target is read straight afterwards
            // with no frame between.
            ZYVPlayerPrefs.SetInt("Level", stored);
            Screen.Add(new ActivateWithIntPrefDefinition { prefKey = "Level", matchPattern = comparison, matchValue = 3, activeTarget = target });
            return target.IsActive;
        })), Is.EqualTo(shownFor));
    }

    /// <summary>
    /// The first validator always says yes, so the second decides under All and makes no difference
    /// under Any.
    /// </summary>
    [TestCase(ActiveType.All, true, true)]
    [TestCase(ActiveType.All, false, false)]
    [TestCase(ActiveType.Any, false, true)]
    public void A_control_follows_its_validators_when_one_reports_a_change(ActiveType type, bool second, bool interactable)
    {
        // The button starts as the opposite of what is expected, so that only a real change can
        // pass the test.
        var (button, first) = (new Button { Interactable = !interactable }, new Verdict(true));
        Screen.Add(new SceneObject { button, first, new Verdict(second), new DirtySelectableValidator { type = type } });
        Host.RunFrames(2);
        Assert.That(button.Interactable, Is.EqualTo(!interactable));
        // Reports the validator as changed. Until then the button stays as it was, even after two
        // frames.
        Updates.Add(first);
        Host.RunFrames();
        Assert.That(button.Interactable, Is.EqualTo(interactable));
    }

    [Test]
    public void Observers_hear_once_of_a_new_selection_also_when_a_new_scene_has_brought_its_own_update_manager()
    {
        var (selection, observer) = (Screen.Add<CurrentEventSystemSelection>(), Screen.Add(new Verdict(true)));
        Host.RunFrames(2);
        Updates.DestroyNow();
        Managers.Add<UpdateManager>();
        // Registers with the new manager. The selection was added under the old one and must still
        // get its change through to the observer here, once in three frames.
        Updates.UpdateMeWhenThisIsDirty(observer, selection);
        Screen.Add(new SceneObject("Play")).Add<Button>().Select();
        Host.RunFrames(3);
        Assert.That((observer.Runs, selection.CurrentSelectedObject?.Name), Is.EqualTo((1, "Play")));
    }

    /// <summary>
    /// Each look gets a trigger, a state of the same name and a transition to it from anywhere, so
    /// State reveals which trigger was fired last.
    /// </summary>
    private static AnimatorController TabLooks() => new[] { "Normal", "Pressed", "Highlighted" }.Aggregate(
        new AnimatorController(), (looks, look) => looks.Trigger(look).State(look).GoFromAnywhere(look, When.Triggered(look)));

    private sealed class Verdict(bool isValid) : DirtyBehaviour, IDirtyValidator
    {
        public int Runs { get; private set; }

        public bool Validate() => isValid;

        public override void DirtyUpdate() => Runs++;
    }
}
