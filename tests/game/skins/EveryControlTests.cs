/*
 * Holds the kinds of control to the same rules: visible answers to pointer and focus, a return to
 * rest, silence when disabled, and copies that work like their template. Kinds maps names to
 * factories, and the tests that take KindNames run once for each entry. Looks are compared as
 * whole pictures, so a pointer or focus left over from an earlier step would make them differ; the
 * tests therefore move the mouse to Nowhere or click there in between.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;

namespace Tests;

public class EveryControlTests : SkinTest
{
    private static readonly Dictionary<string, Func<SceneObject>> Kinds = new()
    {
        ["brass button"] = () => Buttons.Brass("Next").ThatCanWait(),
        ["button on the table"] = () => Buttons.RoundOnTable("chat").With(Marks.Dot()),
        ["link"] = () => Buttons.Link("Help"),
        ["switch"] = () => Toggles.Switch(),
        ["slider"] = () => Sliders.WithNumber(new Slider { Value = 0.2f }),
        ["stepper"] = () => Steppers.Of(["Short", "Long"]),
        ["tabs"] = () => Tabs.Of(("One", new Toggle()), ("Two", new Toggle()), ("Three", new Toggle { IsOn = true })),
        ["drop-down"] = () => DropDowns.Of(["Low", "High"]),
        ["field"] = () => Fields.Secret("Password"),
        ["row"] = () => Lists.Row(new Toggle(), Texts.Line("Mira", Tricks.Look.Letters.Label)),
    };

    private static IEnumerable<string> KindNames => Kinds.Keys;

    [TestCaseSource(nameof(KindNames))]
    public void It_answers_the_pointer_and_keys_and_comes_back_to_rest(string kind)
    {
        var control = Show(Kinds[kind]()).GetBelow<Selectable>()!;
        var atRest = Look();

        // A stepper is hovered by its arrow; the other kinds are hovered as a whole.
        Host.MoveMouse(control is Stepper stepper ? stepper.Next! : control);
        var hovered = Look();
        Host.MoveMouse(Nowhere);
        Assert.That(Look(), Is.EqualTo(atRest), "after the pointer has left");

        // With nothing focused, the first arrow key brings the focus to the control, and the click
        // on empty ground below takes it away again.
        Host.Press(Key.Down);
        var focused = Look();
        Host.Click(Nowhere);
        Assert.That(Look(), Is.EqualTo(atRest), "after the focus has left");

        control.Interactable = false;
        // The four states must differ from one another, so that a player can tell rest, hover,
        // focus and disabled apart.
        Assert.That(new[] { atRest, hovered, focused, Look() }, Is.Unique);
    }

    [TestCaseSource(nameof(KindNames))]
    public void Disabled_it_neither_stirs_nor_sounds(string kind)
    {
        // Disables from above, through a group on the screen, and leaves the control's own
        // Interactable flag alone.
        Screen.Add(new CanvasGroup { Interactable = false });
        var piece = Show(Kinds[kind]());
        // Taken before the clicks, which leave the mouse on a control: a disabled one must not
        // show a hover look either.
        var before = Look();

        foreach (var control in piece.GetAllBelow<Selectable>())
            Host.Click(control);
        Host.Press(Key.Enter);

        Assert.That(Look(), Is.EqualTo(before));
        Assert.That(Heard, Is.Empty);
    }

    [TestCaseSource(nameof(KindNames))]
    public void A_copy_does_all_that_its_template_does_and_leaves_that_alone(string kind)
    {
        // The template stays outside the scene while its copy is tried at the same place. The copy
        // is destroyed before the template is added, so neither appears in the other's pictures. A
        // copy that still worked on parts of its template would give other pictures.
        var template = Kinds[kind]().At(30, 30);
        var copy = template.Copy(Screen.transform);
        var ofCopy = LooksInUse(copy);
        copy.DestroyNow();

        Assert.That(LooksInUse(Screen.Add(template)), Is.EqualTo(ofCopy));
        // Without this, a control that never changed its look would pass, as two lists of equal
        // pictures.
        Assert.That(ofCopy.Distinct().Count(), Is.GreaterThan(1));
    }

    [Test]
    public void The_focus_ring_is_for_keys_and_gamepads_not_for_the_mouse()
    {
        var button = Show(Buttons.Plain("Rules"));
        var atRest = Look();

        // The click may focus the button, but with the pointer gone no trace of that may show.
        Host.Click(button);
        Host.MoveMouse(Nowhere);
        Assert.That(Look(), Is.EqualTo(atRest));

        Host.Press(GamepadButton.Down);
        Assert.That(Look(), Is.Not.EqualTo(atRest));
    }

    [Test]
    public void What_a_screen_sets_while_it_opens_is_there_at_once_and_later_changes_glide()
    {
        // Added without Show, since that would settle first: the switch is set here while it is
        // still opening.
        var piece = Screen.Add(Toggles.Switch().Its(out Toggle toggle));
        var knob = Part(piece, "Body/Track/Knob").transform;
        var off = knob.LocalPosition.X;

        toggle.IsOn = true;
        // Read without running a frame, so the knob must have jumped to its new place at once.
        var on = knob.LocalPosition.X;
        Assert.That(on, Is.GreaterThan(off));

        Settle();
        toggle.IsOn = false;
        // After a single frame the knob must be on its way, neither still at one end nor already
        // at the other.
        Host.RunFrames(1);
        Assert.That(knob.LocalPosition.X, Is.GreaterThan(off).And.LessThan(on));
    }

    /// <summary>
    /// Takes one picture at rest and then two for each control: while the mouse holds it, and after
    /// release with a letter typed, which shows in a text field that the press has focused. The
    /// result depends on the order, so two lists are equal only if the pieces have the same
    /// controls in the same order.
    /// </summary>
    private List<Shot> LooksInUse(SceneObject piece)
    {
        Host.MoveMouse(Nowhere);
        List<Shot> looks = [Look()];
        foreach (var control in piece.GetAllBelow<Selectable>())
        {
            Host.MoveMouse(control);
            Host.HoldMouse();
            looks.Add(Look());
            Host.ReleaseMouse();
            Host.Type("a");
            looks.Add(Look());
        }
        return looks;
    }
}
