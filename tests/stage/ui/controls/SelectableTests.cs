/*
 * Drives a button through mouse, touch, keys and code, and checks both its clicks and the state it
 * shows. Look sits beside the button and turns each ControlState it is told into a line of words,
 * so a test can compare the whole state at once. Clicks land in Happened, where their order can be
 * checked. The last test covers how a copied object is wired.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;

namespace Tests;

public class SelectableTests : InterfaceTest
{
    private Button play = null!;
    private Look look = null!;

    [SetUp]
    public void AddPlay()
    {
        play = AddButton("play", Place.TopLeft(100, 100, 200, 50));
        look = play.gameObject.Add<Look>();
    }

    [Test]
    public void A_press_that_slips_off_springs_back_and_clicks_nothing()
    {
        Host.MoveMouse(play);
        Assert.That(look.Shown, Is.EqualTo("hovered"));
        Host.HoldMouse();
        Assert.That(look.Shown, Is.EqualTo("hovered pressed selected"));
        // Leaving with the button held drops hover and press but keeps the selection; letting go
        // out here is no click.
        Host.MoveMouse(At(500, 500));
        Assert.That(look.Shown, Is.EqualTo("selected"));
        Host.ReleaseMouse();
        Assert.That(Happened, Is.Empty);
    }

    [Test]
    public void Only_the_left_button_and_fingers_click()
    {
        Host.Click(play, PointerButton.Right);
        // The right button doesn't select either; hover remains because the mouse is still there.
        Assert.That((TakeHappened(), look.Shown), Is.EqualTo(("", "hovered")));
        Host.Click(play);
        Host.Tap(play);
        Assert.That(TakeHappened(), Is.EqualTo("play, play"));
    }

    [Test]
    public void The_focus_shows_from_the_first_arrow_until_the_next_press()
    {
        play.Select();
        Assert.That(look.Shown, Is.EqualTo("selected"));
        // Nothing lies below, so the selection stays and the key merely brings out the focus.
        Host.Press(Key.Down);
        Assert.That(look.Shown, Is.EqualTo("selected focused"));
        Host.Click(At(500, 500));
        Assert.That(look.Shown, Is.EqualTo("selected"));
    }

    [Test]
    public void A_submit_clicks_once_and_sinks_the_button_for_a_moment()
    {
        play.Select();
        Host.Hold(Key.Enter);
        Assert.That(look.Shown, Is.EqualTo("pressed selected"));
        Host.Repeat(Key.Enter);
        // Enter is still held and has repeated, yet the button has come up by itself and the click
        // was counted once.
        Host.RunSeconds(0.2f);
        Assert.That((TakeHappened(), look.Shown), Is.EqualTo(("play", "selected")));
    }

    [Test]
    public void A_group_above_disables_it_and_leaves_its_own_flag()
    {
        var group = Screen.Add(new CanvasGroup { Interactable = false });
        play.Select();
        Host.Click(play);
        Host.Press(Key.Enter);
        // Code may still select it, but neither click nor key gets through. The button's own flag
        // stays true, so lifting the group's ban is enough to restore it.
        Assert.That((TakeHappened(), look.Shown, play.Interactable), Is.EqualTo(("", "selected disabled", true)));

        group.Interactable = true;
        // The mouse has been over the button since the click; hover was held back while it was
        // disabled.
        Assert.That(look.Shown, Is.EqualTo("hovered selected"));
    }

    [Test]
    public void One_that_is_hidden_in_the_middle_of_a_press_comes_back_at_rest()
    {
        Host.MoveMouse(play);
        Host.HoldMouse();
        play.gameObject.IsActive = false;
        Assert.That((Selected, Selectable.All.Count), Is.EqualTo(((string?)null, 0)));

        // The mouse leaves and lets go while the button is inactive and can't hear of it, so hover
        // and press must have been cleared by then.
        Host.MoveMouse(At(500, 500));
        Host.ReleaseMouse();
        play.gameObject.IsActive = true;
        Assert.That(look.Shown, Is.Empty);
    }

    [Test]
    public void The_selected_object_hears_of_a_press_elsewhere_before_what_was_pressed()
    {
        var field = Add("field", Place.TopLeft(100, 300, 200, 50), new Field(Happened));
        Host.Click(field);
        // A second press on the selected field itself is not elsewhere.
        Host.Click(field);
        Assert.That(Happened, Is.Empty);
        // A press on empty ground tells the field but leaves it selected, so the click on play
        // tells it once more, before play's own click.
        Host.Tap(At(500, 500));
        Host.Click(play);
        Assert.That(TakeHappened(), Is.EqualTo("elsewhere, elsewhere, play"));
    }

    [Test]
    public void The_wires_and_named_neighbours_of_a_copy_lead_into_the_copy()
    {
        var counter = new Counter();
        // The lambda is static and is handed its target, so a copy can put its own counter there.
        // A captured counter would remain the template's.
        var plus = new Button().Calls(counter, 2, static (counter, step) => counter.Count += step);
        var minus = new Button { Navigation = new Navigation(NavigationMode.Explicit) { Right = plus } };
        var template = new SceneObject("Stepper")
        {
            Place.TopLeft(400, 300, 200, 50),
            counter,
            new SceneObject("minus") { Place.AlongLeft(50), new HitArea(), minus },
            new SceneObject("plus") { Place.AlongRight(50), new HitArea(), plus },
        };

        var copy = template.Copy(Screen.transform);
        Host.Click(copy.transform.Find("minus")!);
        // Clicking minus has selected it, and its named neighbour must now be the plus of the
        // copy. Space and the click then add 2 each, giving 4, while the template's counter stays
        // at 0.
        Host.Press(Key.Right);
        Host.Press(Key.Space);
        Host.Click(copy.transform.Find("plus")!);

        Assert.That((copy.Get<Counter>()!.Count, counter.Count), Is.EqualTo((4, 0)));
    }

    private sealed class Counter : Component
    {
        public int Count { get; set; }
    }

    private sealed class Field(List<string> happened) : Selectable, IOnPressedElsewhere
    {
        public void OnPressedElsewhere(EventData press) => happened.Add("elsewhere");
    }

    private sealed class Look : Component, IOnControlChanged
    {
        public string Shown { get; private set; } = "";

        /// <summary>
        /// The words come in this fixed order, whichever flag changed last; at rest the string is
        /// empty.
        /// </summary>
        public void OnControlChanged(ControlState state) => Shown = string.Join(' ', new[]
        {
            (state.IsHovered, "hovered"), (state.IsPressed, "pressed"), (state.IsSelected, "selected"),
            (state.IsFocused, "focused"), (state.IsDisabled, "disabled"),
        }.Where(part => part.Item1).Select(part => part.Item2));
    }
}
