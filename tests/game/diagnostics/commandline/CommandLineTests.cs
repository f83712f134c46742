/*
 * Tests two helpers of a command field on their own: ConsoleBuffer, which brings back submitted
 * commands, and FilterInputWithRegex, which refuses characters.
 */
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Stage.Drawing;
using Tricks.Diagnostics;

namespace Tests;

public sealed class CommandLineTests : DiagnosticsTest
{
    [Test]
    public void It_goes_back_31_commands_and_never_onto_the_slot_that_is_written_next()
    {
        var field = new TextField();
        var history = new ConsoleBuffer { textField = field };
        Screen.Add(new SceneObject("Field") { new RectangleTransform(), field, history });
        // With no commands yet, Up has nothing to bring back and the field stays empty.
        Host.Press(Key.Up);
        Assert.That(field.Text, Is.Empty);
        Host.Press(Key.Down);

        // Of 33 commands the last 31 stay in reach, so the oldest is 33 - 31 + 1 = 3.
        for (var i = 1; i <= 33; i++)
        {
            field.Text = $"{i}";
            history.Event_OnSubmit();
        }
        // Down without an Up before it must not wipe what is being typed.
        field.Text = "half a comm";
        Host.Press(Key.Down);
        Assert.That(field.Text, Is.EqualTo("half a comm"));
        // 40 presses are more than the history holds; it must stop at the oldest and not come
        // round.
        for (var i = 0; i < 40; i++)
            Host.Press(Key.Up);
        Assert.That(field.Text, Is.EqualTo("3"));
    }

    [TestCase("a\nb", "[\n]", "ab")]
    [TestCase("4 of Keys", "[0-9]", " OF KEYS")]
    [TestCase("a🂡b", "[\n]", "AB")]
    public void A_filter_refuses_what_matches_it_after_the_checks_that_were_there(string typed, string filter, string admitted)
    {
        // The field takes several lines, so it is the filter that must refuse the line break.
        var field = new TextField { Lines = FieldLines.Several, Validator = static (_, _, character) => char.ToUpperInvariant(character) };
        Screen.Add(new SceneObject("Field") { new RectangleTransform(), field, new FilterInputWithRegex { regexValidation = filter } });
        new SceneObject("Events") { new EventSystem(), new PlainInputModule() }.EnterScene();
        Host.RunFrames(1);
        field.BeginEditing();
        Host.Clipboard.Text = typed;
        Host.Press(Key.Control, Key.V);
        // Case is ignored, so what counts is which characters got in.
        Assert.That(field.Text, Is.EqualTo(admitted).IgnoreCase);
    }
}
