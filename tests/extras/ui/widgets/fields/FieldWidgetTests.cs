/*
 * Checks the helpers around a text field: sending on enter, filters for typed characters, and the
 * tab key. The field tests get a focused field from TypeInto, which attaches the given widgets
 * first and then clicks and types as a user would. The tab test builds a column of four buttons
 * instead and starts from the second.
 */
using core.ui;
using marro;
using ravirorade;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.input.ui.selectable.advancedNavigation;
using zyv.core.ui.zelu;
using zyv.core.ui.zelu.inputfield;

namespace Tests.ui.widgets.fields;

public sealed class FieldWidgetTests : WidgetTest
{
    [TestCase(Key.Enter, "sent hello", "")]
    [TestCase(Key.Escape, "", "hello")]
    public void Only_enter_sends_what_was_typed_and_then_empties_the_field(Key key, string happened, string left)
    {
        var submit = new GlxSubmitOnEnter();
        var field = TypeInto("hello", submit, new SingleLineTextHack(), new GlxResetCaret());
        // The listener reads the field itself, so "sent hello" proves that it is called before the
        // field is emptied.
        submit.SubmitAction.Add(() => Happened.Add($"sent {field.Text}"));
        Host.Press(key);
        Assert.That((TakeHappened(), field.Text, field.IsEditing), Is.EqualTo((happened, left, false)));
    }

    [Test]
    public void A_sender_that_is_switched_off_silences_nobody_else()
    {
        var submit = new SubmitOnEnter();
        var field = TypeInto("hello", submit);
        submit.SubmitAction.Add(() => Happened.Add("sent"));
        field.onEditEnded.Add(text => Happened.Add($"heard {text}"));

        // Switching the sender off may take away only its own listener; the one added to the field
        // beside it must still hear the text.
        submit.enabled = false;
        Host.Press(Key.Enter);

        Assert.That(TakeHappened(), Is.EqualTo("heard hello"));
    }

    /// <summary>
    /// The card sign lies outside the Basic Multilingual Plane and takes two UTF-16 units, so the
    /// validator drops it. The accented letter takes one and stays.
    /// </summary>
    [TestCase(true, "aé")]
    [TestCase(false, "a🂡é")]
    public void Emoji_are_kept_out_while_the_validator_is_enabled(bool enabled, string text)
    {
        var validator = new Utf16BmpValidator();
        var field = TypeInto("", validator);
        validator.enabled = enabled;
        Host.Type("a🂡é");
        Assert.That(field.Text, Is.EqualTo(text));
        // Once destroyed, the component must leave no validator behind on the field, whether it
        // was enabled or not.
        validator.DestroyNow();
        Assert.That(field.Validator, Is.Null);
    }

    /// <summary>
    /// Without a list every typed character is let in; with "abc1" the comma is dropped.
    /// </summary>
    [TestCase("abc1", "a1")]
    [TestCase(null, "a,1")]
    public void A_list_of_characters_lets_no_others_in(string? allowed, string text)
    {
        var field = TypeInto("");
        field.Validator = new RaviroradeTextInputValidator(allowed is null ? null : new TextAsset("Allowed", allowed)).Validate;
        Host.Type("a,1");
        Assert.That(field.Text, Is.EqualTo(text));
    }

    [TestCase("down", "C")]
    [TestCase("up", "A")]
    [TestCase("nowhere", "B")]
    [TestCase("to a wish", "A")]
    [TestCase("over a hidden one", "D")]
    [TestCase("in a hidden circle", "B")]
    public void Tab_leads(string way, string selected)
    {
        var column = "ABCD".Select((name, i) => Screen.Add(new SceneObject($"{name}") { Place.Top(0, i * 60, 100, 40), new TabNavigation() }).Add<Button>()).ToArray();
        var (b, c, d) = (column[1], column[2], column[3]);
        if (way == "nowhere")
            b.Get<TabNavigation>()!.desiredDirection = MoveDirection.None;
        // A target named for the way down goes before the button that lies below, so tab leads
        // from B up to A.
        if (way == "to a wish")
            b.gameObject.Add<AdvancedSelectableNavigation>().NavigateDown.TargetSelectables = [column[0]];
        if (way.Contains("hidden"))
        {
            (b.Navigation, c.Navigation, d.Navigation) = (DownTo(c), DownTo(d), DownTo(c));
            (c.gameObject.IsActive, d.gameObject.IsActive) = (false, !way.Contains("circle"));
        }
        b.Select();
        Host.RunFrames(2);

        Host.Press(way == "up" ? [Key.Shift, Key.Tab] : [Key.Tab]);
        Assert.That(EventSystem.Current!.Selected!.Name, Is.EqualTo(selected));

        // Explicit navigation with Down alone, so that the position of the buttons plays no part.
        static Navigation DownTo(Selectable next) => new(NavigationMode.Explicit) { Down = next };
    }

    private TextField TypeInto(string text, params Component[] widgets)
    {
        var field = new TextField { Label = new Label() };
        var holder = new SceneObject { Place.Centre(300, 50), new HitArea(), field, new SceneObject { field.Label } };
        foreach (var widget in widgets)
            holder.Add(widget);
        Screen.Add(holder);
        // The click gives the field the focus; without it the typed text would go nowhere.
        Host.Click(field);
        Host.Type(text);
        return field;
    }
}
