/*
 * Checks two helpers for text fields and one for toggles: StripEmojisValidator keeps emoji out and
 * tracks the selection, InputValidatorInitializer ties it to its field, and
 * RegisterToggleWithGroup puts a toggle into the group above it.
 */
using marro;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tests.ui.widgets;

namespace Tests.menus.controls;

public sealed class MenuControlTests : WidgetTest
{
    [TestCase("a😀é", "aé")]
    [TestCase("a🂡é", "aé", Description = "Its first half alone would pass.")]
    [TestCase("a\uE000♞", "a♞")]
    public void Emoji_stay_out_of_the_field_and_leave_no_half_behind(string typed, string text)
    {
        var field = FieldWith(new StripEmojisValidator());
        field.BeginEditing();
        Host.Type(typed);
        // The caret counts UTF-16 units. "a😀é" has four and the emoji takes two, so two remain and
        // the caret must stand at 2, not where the removed halves would have left it.
        Assert.That((field.Text, field.Caret), Is.EqualTo((text, text.Length)));
    }

    [Test]
    public void A_shared_validator_follows_the_selection_of_the_last_field()
    {
        var validator = new StripEmojisValidator();
        var (first, last) = (FieldWith(validator), FieldWith(validator));
        first.Text = last.Text = "words";
        first.SelectAll();
        // The validator went to the last field after this one, so a selection here no longer
        // reaches it.
        Assert.That(validator.isSelected, Is.False);
        last.SelectAll();
        Assert.That(validator.isSelected);
        last.Caret = 2;
        Assert.That(validator.isSelected, Is.False);
    }

    [Test]
    public void Toggles_join_the_group_above_them()
    {
        Toggle first = new() { IsOn = true }, second = new();
        Screen.Add(new SceneObject("List")
        {
            new ToggleGroup(), new SceneObject { first, new RegisterToggleWithGroup() }, new SceneObject { second, new RegisterToggleWithGroup() },
        });
        // The toggles join during this frame; without it they would not yet exclude each other.
        Host.RunFrames(1);
        second.IsOn = true;
        Assert.That(first.IsOn, Is.False);
    }

    private TextField FieldWith(StripEmojisValidator validator)
    {
        var field = new TextField { Validator = validator.Validate };
        Screen.Add(new SceneObject("Field") { field, new InputValidatorInitializer() });
        // Gives the initializer a frame to tie the validator to the field before a test uses it.
        Host.RunFrames(1);
        return field;
    }
}
