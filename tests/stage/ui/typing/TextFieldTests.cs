/*
 * Works a text field with the mouse and from code: clicks, drags, scrolling, the blinking caret,
 * the end of an edit and a copied field. The mouse is aimed through Gap, which finds the place
 * between two letters while the label is unscrolled, or through At for a fixed point. Results are
 * read from Marked, from the events in Happened, or from the painted picture and the requests for
 * one.
 */
using System.Globalization;
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;

namespace Tests;

public class TextFieldTests : TypingTest
{
    [TestCase(1, "my t|urn, then\nyours")]
    [TestCase(2, "my [turn], then\nyours")]
    [TestCase(3, "[my turn, then]\nyours")]
    public void Clicks_take_a_gap_a_word_or_a_paragraph(int clicks, string expected)
    {
        (Field.Lines, Field.Text) = (FieldLines.Several, "my turn, then\nyours");
        // No time passes between the clicks, so they count up: gap 4 lies inside "turn", the
        // second click takes that word and the third the paragraph without its line break.
        for (var click = 0; click < clicks; click++)
            Host.Click(Gap(4));
        Assert.That((Marked, Field.IsEditing), Is.EqualTo((expected, true)));
    }

    [Test]
    public void Two_quick_clicks_on_different_words_are_no_double_click()
    {
        Field.Text = "my turn, then";
        Host.Click(Gap(1));
        Host.Click(Gap(11));
        Assert.That(Marked, Is.EqualTo("my turn, th|en"));
    }

    [Test]
    public void A_drag_selects_and_Shift_moves_its_end()
    {
        Field.Text = "my turn, then";
        Field.onSelectionChanged.Add(selection => Happened.Add($"{selection}"));
        Host.Drag(Gap(7), to: Gap(3));
        Assert.That((Marked, Happened[^1]), Is.EqualTo(("my [turn], then", "(3, 7)")));

        Host.Hold(Key.Shift);
        // The drag ran from 7 back to 3, though it was reported in rising order. Its fixed end is
        // 7, so Shift with a click at 10 selects 7 to 10.
        Host.Click(Gap(10));
        Assert.That(Marked, Is.EqualTo("my turn[, t]hen"));
    }

    [TestCase("Ada Lovelace")]
    [TestCase("אחת שתיים")]
    [TestCase("Ada אחת שתיים Bob")]
    [TestCase("אחת Ada")]
    public void A_selection_is_marked_whichever_way_its_letters_are_read(string text)
    {
        (Field.Text, Field.SelectionColour, Label.Colour) = (text, Colour.White, Colour.White);
        Host.Click(Field);
        Host.Press(Key.Control, Key.A);
        Host.RunFrames(1);

        using var picture = SKBitmap.Decode(Host.TakePicture());
        // Pixel rows count down from the top, screen points up from the bottom, hence 600 minus y.
        var row = (int)(600 - Gap(0).Y);
        var marked = Enumerable.Range(0, picture.Width).Where(x => picture.GetPixel(x, row).Red == 255).ToList();
        // White letters on a white selection leave one unbroken run of white pixels; a gap would
        // show where words of opposite direction meet.
        Assert.That(marked, Is.EqualTo(Enumerable.Range(marked[0], marked.Count)));
        Assert.That(marked, Has.Count.EqualTo(Label.Layout.Size.X).Within(2));
    }

    [Test]
    public void A_pointer_held_beyond_the_edge_selects_what_was_out_of_view()
    {
        Field.Text = new string('m', 60);
        // The field ends at 300, so the pointer is held 20 pixels beyond it, and the passing
        // second scrolls on to the last letter.
        Host.Drag(Gap(2), to: At(320, 110), release: false);
        Host.RunSeconds(1);
        Assert.That(Field.Selection, Is.EqualTo((2, 60)));
    }

    [Test]
    public void A_press_elsewhere_ends_the_edit_before_the_click_and_gives_the_keyboard_back()
    {
        var send = AddButton("Send", Place.TopLeft(400, 100, 200, 60));
        Host.Click(Field);
        Host.Type("hi");
        Assert.That(Host.Screen.TypingPlace, Is.Not.Null);
        Host.Click(send);
        Assert.That(TakeHappened(), Is.EqualTo("end hi, Send"));

        Host.Click(Field);
        Host.Click(At(700, 500));
        Host.Type("!");
        Assert.That((TakeHappened(), Field.Text, Host.Screen.TypingPlace), Is.EqualTo(("end hi", "hi", (Rect?)null)));
    }

    /// <summary>
    /// Each run tries one way: with hides the object is switched off but stays interactable,
    /// without it the field is locked but stays active.
    /// </summary>
    [Test]
    public void A_field_that_is_hidden_or_locked_ends_its_edit([Values] bool hides)
    {
        Marked = "a|";
        Host.RunFrames(1);
        (Field.gameObject.IsActive, Field.Interactable) = (!hides, hides);
        Host.Type("b");
        Assert.That((TakeHappened(), Field.Text, Host.Screen.TypingPlace), Is.EqualTo(("end a", "a", (Rect?)null)));
    }

    [Test]
    public void Every_new_text_is_told_and_one_from_code_leaves_nothing_to_undo()
    {
        Field.onChanged.Add(Happened.Add);
        Marked = "|";
        Assert.That(Field.Placeholder!.enabled);

        Play("'a' Left");
        // The same text again isn't told. The next one is, and it drops the undo steps, so
        // Control+Z brings nothing back; its three letters are shown as they are, not read as
        // markup.
        Field.Text = "a";
        Field.Text = "<b>";
        Play("Control+Z");

        Assert.That((TakeHappened(), Label.Layout.Lines[0].Length, Field.Placeholder.enabled), Is.EqualTo(("a, <b>", 3, false)));
    }

    [TestCase(FieldLines.One)]
    [TestCase(FieldLines.Several)]
    public void The_caret_stays_in_view_and_a_click_finds_the_scrolled_letters(FieldLines lines)
    {
        (Field.Lines, Label.Margins) = (lines, new Border(4));
        Marked = $"|{string.Concat(Enumerable.Repeat("long words ", 20))}end";
        foreach (var keys in new[] { "Control+End", "Control+Home", "Control+End Control+Left" })
        {
            Play(keys);
            var (caret, place) = (Field.Caret, Host.Screen.TypingPlace!.Value);
            // The field of 200 by 60 less 2 pixels on each side is 196 by 56. Joined with the
            // caret's place it keeps that size only if the caret lies within.
            Assert.That(Label.Rectangle.ScreenArea.Grown(-2).Union(place).Size, Is.EqualTo(new Vector2(196, 56)), keys);

            // Keeps this click apart from the one of the round before, as quick clicks can count
            // as a double click.
            Host.RunSeconds(0.5f);
            Host.Click(place.Centre + new Vector2(0.5f, 0));
            Assert.That(Field.Selection, Is.EqualTo((caret, caret)), keys);
        }
    }

    [Test]
    public void The_caret_blinks_for_a_while_and_then_lets_the_screen_rest()
    {
        Marked = "a|";
        Assert.That(PicturesWithin(2), Is.InRange(4, 5));
        Host.RunSeconds(10);
        // Called only to take a request that the ten seconds may have left, which would otherwise
        // be counted below.
        PicturesWithin(1);
        Assert.That(PicturesWithin(2), Is.Zero);

        int PicturesWithin(int seconds) => Enumerable.Range(0, seconds * 30).Count(_ =>
        {
            Host.RunFrames(1);
            return Redraw.TakeRequest();
        });
    }

    [TestCase(FieldLines.One, false)]
    [TestCase(FieldLines.One, true)]
    [TestCase(FieldLines.Several, false)]
    public void Whatever_the_player_does_no_letter_is_cut_in_half(FieldLines lines, bool isMasked)
    {
        string[] texts = ["word ", "\n", "👨‍👩‍👧", "🇩🇪", "\u0301", "שלום ", "日本語", "mmmmmmmmmmmmmmm", "a-b", "\u200B", "   "];
        Key[] keys = [Key.Left, Key.Right, Key.Up, Key.Down, Key.Home, Key.End, Key.PageUp, Key.Backspace, Key.Delete, Key.Z, Key.X, Key.V];
        // The fixed seed repeats the same steps, so the step named by a failure can be reached
        // again.
        var random = new Random(13);
        (Field.Lines, Field.IsMasked, Host.Screen.Width) = (lines, isMasked, 320);
        Marked = "from\r\n\tcode|";
        for (var step = 0; step < 600; step++)
        {
            switch (random.Next(5))
            {
                case 0 or 1:
                    Host.Type(texts[random.Next(texts.Length)]);
                    break;
                case 2:
                    Host.Drag(At(random.Next(100, 300), random.Next(101, 160)), to: At(random.Next(80, 320), random.Next(90, 170)));
                    break;
                default:
                    Host.Press([.. new[] { Key.Shift, Key.Control }.Where(_ => random.Next(3) == 0), keys[random.Next(keys.Length)]]);
                    break;
            }
            if (step % 20 == 0)
                Host.TakePicture();
            // The places where a letter begins, combining and joined chars included, and the end
            // of the text. A selection bound anywhere else would lie inside a letter.
            int[] gaps = [.. StringInfo.ParseCombiningCharacters(Field.Text), Field.Text.Length];
            Assert.That(gaps, Does.Contain(Field.Selection.Start).And.Contain(Field.Selection.End), $"step {step}");
        }
    }

    [Test]
    public void A_copy_types_into_its_own_label()
    {
        Marked = "a|";
        var copy = Field.Copy(Screen.transform);
        // The copy lies over the field, so the click lands on it, behind its "a". Typing must
        // change the copy's own label and leave the first one alone.
        Host.Click(At(290, 110));
        Host.Type("b");
        Assert.That((copy.Label!.Text, Label.Text), Is.EqualTo(("ab", "a")));
    }
}
