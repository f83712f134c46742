/*
 * Drives a text field with keys, typed text and the clipboard and checks what it holds and reports
 * afterwards. Most cases assign Marked, which begins an edit, sets text and selection and clears
 * Happened, then run a script through Play and read Marked back. Limits, validators and extra
 * handlers are put on the field before that assignment. TakeHappened joins the events noted since
 * then, in order, and empties the list.
 */
using Stage.Drawing;
using Stage.Input;
using Stage.UI;

namespace Tests;

public class TextFieldKeysTests : TypingTest
{
    /// <summary>
    /// One letter to the player but eight chars: three surrogate pairs and two joiners. Accented is
    /// one letter of two chars, so stepping by char would split either.
    /// </summary>
    private const string Family = "👨‍👩‍👧";
    private const string Accented = "e\u0301";

    /// <summary>
    /// Going back stops at the start of a word, going on at its end. In "it's my turn!" three steps
    /// back stop before "!", "turn" and "my"; one step on stops behind "it's", whose apostrophe
    /// doesn't split it, and Control+Delete then takes " my".
    /// </summary>
    [TestCase("a|c", "'b_'", "ab |c")]
    [TestCase("a[bc]d", "'x'", "ax|d")]
    [TestCase("|ab", "Backspace Left Delete", "|b")]
    [TestCase("ab|", "Delete Right Backspace", "a|")]
    [TestCase("a[bc]d", "Left", "a|bcd")]
    [TestCase("a[bc]d", "Right", "abc|d")]
    [TestCase("a|bc", "Shift+Right Shift+Home", "[a]bc")]
    [TestCase("a|bc", "Shift+End Delete", "a|")]
    [TestCase("it's my turn!|", "Control+Left Control+Left Control+Shift+Left", "it's [my ]turn!")]
    [TestCase("|it's my turn", "Control+Right Control+Delete", "it's| turn")]
    [TestCase("my turn |", "Control+Backspace", "my |")]
    [TestCase("a|b", "Tab Control+Alt+A", "a|b")]
    [TestCase($"a{Family}|b", "Backspace", "a|b")]
    [TestCase($"a|{Accented}{Family}", "Right Shift+Right", $"a{Accented}[{Family}]")]
    [TestCase("🇩🇪🇫🇷|", "Left Backspace", "|🇫🇷")]
    [TestCase("[ab]c", "Control+X End Control+V Shift+Insert", "cabab|")]
    [TestCase("a|b", "Control+A Command+C Right Control+C Control+V", "abab|")]
    [TestCase("|", "'my_turn' Control+Z", "my |")]
    [TestCase("|", "'my_turn' Control+Z Control+Z Control+Z Control+Y Control+Shift+Z", "my turn|")]
    [TestCase("a[bc]d", "'xy' Control+Z", "a[bc]d")]
    [TestCase("|", "'abc' Backspace Backspace Control+Z", "abc|")]
    [TestCase("|", "'ab' Left 'x' Control+Z 'y' Control+Y", "ay|b")]
    [TestCase("ab|", "Enter Control+A 'x'", "x|")]
    [TestCase("a|bc", "Enter Delete Escape Home 'x'", "x|ac")]
    [TestCase("ab|", "Backspace Enter Control+Z", "ab|")]
    public void Keys_edit_as_on_any_desktop(string before, string keys, string after)
    {
        Marked = before;
        // Undo goes by steps, not by keys. Typing "my turn" makes two, "my " and "turn"; a run of
        // Backspaces makes one, and so does typing over a selection. Typing after an undo drops
        // what could be redone, so in "ay|b" Control+Y changes nothing.
        Play(keys);
        Assert.That(Marked, Is.EqualTo(after));
    }

    /// <summary>
    /// The column is remembered across a shorter line: from the end of "one two", Down stops behind
    /// "1" and the second Down is back at column 7. End stops where the line wraps, even when
    /// pressed again.
    /// </summary>
    [TestCase("one two|\n1\none two", "Down Down", "one two\n1\none two|")]
    [TestCase("one\ntw|o", "Up Shift+Up", "[on]e\ntwo")]
    [TestCase("one\nt|wo\nthree", "Home Shift+End", "one\n[two]\nthree")]
    [TestCase("one\nt|wo\nthree", "Control+End Enter", "one\ntwo\nthree\n|")]
    [TestCase("|1\n2\n3\n4", "PageDown", "1\n2\n|3\n4")]
    [TestCase("|mmmmmmmm mmmmmmmm", "End End", "mmmmmmmm| mmmmmmmm")]
    public void In_several_lines_the_caret_follows_the_lines_as_they_are_shown(string before, string keys, string after)
    {
        AddButton("Below", Place.TopLeft(100, 200, 200, 40));
        Field.Lines = FieldLines.Several;
        Marked = before;
        Play(keys);
        Assert.That(Marked, Is.EqualTo(after));
    }

    /// <summary>
    /// The second of three Enters only begins the edit again and reports nothing. With Several,
    /// Enter breaks the line and Control+Enter submits; with SeveralEnterSubmits, Shift+Enter
    /// breaks it and Enter submits.
    /// </summary>
    [TestCase(FieldLines.One, "Enter", "submit a, end a")]
    [TestCase(FieldLines.One, "Escape", "end a")]
    [TestCase(FieldLines.One, "Enter Enter Enter", "submit a, end a, submit a, end a")]
    [TestCase(FieldLines.One, "Enter 'b' Enter", "submit a, end a, submit ab, end ab")]
    [TestCase(FieldLines.Several, "Enter Control+Enter", "submit a\n, end a\n")]
    [TestCase(FieldLines.SeveralEnterSubmits, "Shift+Enter Enter", "submit a\n, end a\n")]
    public void Enter_and_Escape_end_an_edit(FieldLines lines, string keys, string expected)
    {
        Field.Lines = lines;
        Marked = "a|";
        Play(keys);
        Assert.That((TakeHappened(), Field.IsEditing, Selected), Is.EqualTo((expected, false, "Field")));
    }

    [Test]
    public void Enter_ends_the_edit_in_its_own_frame_and_presses_nothing_else()
    {
        var next = AddButton("Next", Place.TopLeft(100, 200, 200, 40));
        Field.onEditEnded.Add(_ => Happened.Add($"Enter is new: {Keyboard.WasPressed(Key.Enter)}"));
        Field.onSubmit.Add(_ => Field.Text = "");
        // Selects a button while Enter still counts as pressed; if the button took the same press
        // as a click, "Next" would be among the events.
        Field.onSubmit.Add(_ => next.Select());
        Marked = "a|";

        Host.Press(Key.Enter);

        Assert.That(TakeHappened(), Is.EqualTo("submit a, end a, Enter is new: True"));
    }

    [Test]
    public void A_held_key_repeats_but_the_Enter_that_led_to_the_field_submits_nothing()
    {
        var rename = AddButton("Rename", Place.TopLeft(400, 100, 200, 60));
        rename.onClick.Add(() => Marked = "abcd|");
        rename.Select();
        Host.Hold(Key.Enter);
        // The click began the edit while Enter was down, so this repeat reaches the field, which
        // must not submit.
        Host.Repeat(Key.Enter);
        Host.Release(Key.Enter);

        Host.Hold(Key.Backspace);
        Host.Repeat(Key.Backspace);
        Host.Hold(Key.Right);
        // Repeats come from the host's events, not from passing time, so Backspace, though still
        // held, deletes no more than "d" and "c".
        Host.RunSeconds(1);

        Assert.That((Marked, Field.IsEditing, TakeHappened()), Is.EqualTo(("ab|", true, "")));
    }

    [Test]
    public void Up_and_down_and_a_gamepad_lead_through_a_single_line_and_select_its_text()
    {
        AddButton("Below", Place.TopLeft(100, 200, 200, 40));
        AddButton("Beside", Place.TopLeft(400, 100, 200, 60));
        Marked = "a|b";

        Play("Down Up");
        Assert.That((TakeHappened(), Marked), Is.EqualTo(("end ab", "[ab]")));

        Host.Press(GamepadButton.South);
        Host.Press(GamepadButton.Right);
        Assert.That((TakeHappened(), Selected), Is.EqualTo(("submit ab, end ab", "Beside")));
    }

    [TestCase("a1b", "[x]", "AB|")]
    [TestCase("12", "[x]", "[x]")]
    [TestCase("abcdefg", "x|y", "xABC|y")]
    [TestCase($"abcd{Accented}", "|", "ABCD|")]
    [TestCase($"a🌙{Family}b", "|", "AB|")]
    [TestCase("a\r\nb\u0007\n", "|", "A B|")]
    public void What_comes_in_passes_the_validator_and_the_limit_letter_by_letter(string pasted, string before, string after)
    {
        Field.MaxLength = 5;
        // A '\0' leaves the character out. The moon's first char, U+D83C, passes and its second
        // doesn't, so the letter is dropped whole. After "abcd" one char of the five is free, too
        // few for Accented, which stays out whole as well.
        Field.Validator = static (_, _, character) => char.IsDigit(character) || character >= '\uD83D' ? '\0' : char.ToUpperInvariant(character);
        Marked = before;
        Host.Clipboard.Text = pasted;
        Play("Control+V");
        Assert.That(Marked, Is.EqualTo(after));
    }

    [TestCase("[x]", "ab", "ab|", false)]
    [TestCase("123|", "abc", "123ab|", true)]
    [TestCase("12|345", "a", "12|345", true)]
    [TestCase("12[34]5", "abc", "12ab|5", true)]
    [TestCase("1234|", $"{Family}a", "1234|", true)]
    public void What_has_no_room_is_left_out_and_that_is_told(string before, string pasted, string after, bool isFull)
    {
        // A letter without room ends the paste, while one the validator refuses is skipped: with
        // one char free, Family doesn't fit and the "a" behind it stays out too. Selected text
        // counts as room, so "12[34]5" takes two.
        Field.MaxLength = 5;
        Field.onFull.Add(() => Happened.Add("full"));
        Marked = before;
        Host.Clipboard.Text = pasted;
        Play("Control+V");
        Assert.That((Marked, TakeHappened()), Is.EqualTo((after, isFull ? "full" : "")));
    }

    [Test]
    public void A_field_takes_only_as_much_as_can_still_be_typed_in()
    {
        Marked = "|";
        Host.Clipboard.Text = new string('x', 1_000_000);
        Play("Control+V");
        Assert.That(Field.Text.Length, Is.InRange(1000, 20_000));
    }

    [Test]
    public void The_validator_sees_the_text_that_each_character_would_join()
    {
        Field.Validator = (text, position, character) =>
        {
            // The selected "b" is gone before the first call, and the second already sees the "x".
            Happened.Add($"{text.Insert(position, "|")} {character}");
            return character;
        };
        Marked = "a[b]c";
        Host.Clipboard.Text = "xy";
        Play("Control+V");
        Assert.That(TakeHappened(), Is.EqualTo("a|c x, ax|c y"));
    }

    [TestCase(true, "cogs|")]
    [TestCase(false, " cogs |")]
    public void A_password_is_pasted_without_the_spaces_beside_it(bool isMasked, string after)
    {
        Field.IsMasked = isMasked;
        Marked = "|";
        Host.Clipboard.Text = " cogs ";
        Play("Control+V");
        Assert.That(Marked, Is.EqualTo(after));
    }

    [Test]
    public void A_masked_field_gives_away_neither_letters_nor_words()
    {
        Field.IsMasked = true;
        Host.Clipboard.Text = "before";
        Marked = $"my {Family} x|";

        Play("Control+Shift+Left Control+C Control+Insert Control+X Shift+Delete");

        // Six dots for six letters, though the text has 13 chars. Control+Shift+Left takes it
        // whole, since stopping at a blank would show where a word begins.
        Assert.That((Label.Text, Marked, Host.Clipboard.Text), Is.EqualTo(("••••••", $"[my {Family} x]", "before")));
    }

    [Test]
    public void Text_that_follows_a_Tab_within_one_frame_reaches_the_next_field()
    {
        var password = AddField("Password", Place.TopLeft(100, 200, 200, 60));
        Field.BeginEditing();

        Host.Do(Typed("ann"), new(DeviceAction.KeyPressed) { Key = Key.Tab }, Typed("secret"));
        // The selection moves on only after the three events were handed over, so "secret" must
        // wait behind the Tab, neither lost nor added to "ann".
        password.Select();
        Host.RunFrames(1);

        Assert.That((Field.Text, password.Text), Is.EqualTo(("ann", "secret")));

        static DeviceEvent Typed(string text) => new(DeviceAction.TextTyped) { Text = text };
    }
}
