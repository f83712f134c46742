/*
 * Checks controls that hold a value: slider, text fields, drop-down and scrolling list. The tests
 * act as a player would, with clicks, drags, typed text and pastes, and then compare the value
 * with what is displayed. Parts without a variable of their own, such as the eye or the notice of
 * a full field, are found by their path within the piece.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;

namespace Tests;

public class ValueControlsTests : SkinTest
{
    [Test]
    public void A_sliders_number_follows_the_wheel_and_is_no_part_of_the_track()
    {
        Show(Sliders.WithNumber(new Slider { Value = 0.4f }).Its(out Slider slider).Its(out Label number));

        // If the number belonged to the track, this click would move the slider away from 0.4.
        Host.Click(number);
        Assert.That(number.Text, Is.EqualTo("40"));

        // Aims near the right edge of the screen, which is 480 wide, so the value must stop at 1
        // and read "100".
        Host.Drag(slider.Handle!, new Vector2(470, 350));
        Assert.That((slider.Value, number.Text), Is.EqualTo((1f, "100")));
    }

    [Test]
    public void The_eye_shows_a_secret_without_ending_the_edit_and_only_until_the_field_is_closed()
    {
        var piece = Show(Fields.Secret("Password").Its(out TextField field));
        Host.Click(field);
        Host.Type("key");
        Assert.That(field.Label!.Text, Is.EqualTo("•••"));

        Host.Click(Part(piece, "Body/Eye"));
        // Typed without another click on the field: "key" becomes "keys" only if the click on the
        // eye left the edit open.
        Host.Type("s");
        Assert.That(field.Label.Text, Is.EqualTo("keys"));

        // Closing the field must hide the secret again but keep it, so four dots stand for "keys".
        piece.IsActive = false;
        piece.IsActive = true;
        Assert.That(field.Label.Text, Is.EqualTo("••••"));
    }

    [Test]
    public void An_error_leaves_no_trace_once_it_is_taken_back()
    {
        Show(Fields.OneLine("E-mail").Its(out FieldError error));
        var well = Look();

        error.Message = "This is no e-mail address.";
        Assert.That(Look(), Is.Not.EqualTo(well));

        // An empty message means no error. The whole picture is compared, so leftover colour or
        // space would be noticed.
        error.Message = "";
        Assert.That(Look(), Is.EqualTo(well));
    }

    [Test]
    public void A_field_says_that_a_paste_was_cut_until_the_text_changes()
    {
        var piece = Show(Fields.OneLine("Name", new TextField { MaxLength = 20 }).Its(out TextField field));
        Host.Click(field);
        // Exactly as long as the field allows: the first paste fits whole and gives no notice,
        // while the second finds no room and does.
        Host.Clipboard.Text = new string('m', 20);
        Host.Press(Key.Control, Key.V);
        Assert.That((field.Text.Length, Part(piece, "Full").IsActive), Is.EqualTo((20, false)));

        Host.Press(Key.Control, Key.V);
        Assert.That((field.Text.Length, Part(piece, "Full").IsActive), Is.EqualTo((20, true)));

        // The notice goes with the next change of the text, here from 20 letters to 19.
        Host.Press(Key.Backspace);
        Assert.That(Part(piece, "Full").IsActive, Is.False);
    }

    [Test]
    public void A_long_drop_down_scrolls_to_its_last_option()
    {
        var piece = Show(DropDowns.Of([.. Enumerable.Range(1, 20).Select(number => $"{number}")]).Its(out DropDown dropDown));

        Host.Click(piece);
        // Read only after the click, since the rows belong to the opened list.
        var rows = Selectable.All.OfType<DropDownRow>().ToList();
        Host.Scroll(rows[0], -20);
        // Lets the scrolling come to rest; a click on a row that still moves could miss it.
        Host.RunSeconds(1);
        Host.Click(rows[^1]);

        Assert.That(dropDown.Caption!.Text, Is.EqualTo("20"));
    }

    [Test]
    public void A_list_has_a_bar_only_while_its_rows_overflow()
    {
        // Stays outside the scene as a template for the rows that are added below.
        var row = Lists.Row(new Button());
        Show(Lists.Scrolling(Lists.Row(new Button())).Sized(300, 200).Its(out ScrollView view).Its(out ScrollBar bar));
        Assert.That(CanvasGroup.AlphaAt(bar.Handle), Is.Zero);

        var more = Enumerable.Range(0, 5).Select(_ => row.Copy(view.Content)).ToList();
        Settle();
        // Pulls the handle past the lower end; a vertical position of 0 is the end of the list.
        Host.Drag(bar.Handle!, new Vector2(320, 0));
        Assert.That((CanvasGroup.AlphaAt(bar.Handle), view.VerticalPosition), Is.EqualTo((1f, 0f)));

        more.ForEach(added => added.Destroy());
        Settle();
        Assert.That(CanvasGroup.AlphaAt(bar.Handle), Is.Zero);
    }
}
