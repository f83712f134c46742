/*
 * Checks how prompts deal with short and long messages, in the gallery that the base class opens.
 * Messages are one sentence repeated, shown in the modal scope and left to settle before anything
 * is measured. Short ones must leave the scroll bar idle, while long ones must scroll by wheel or
 * keys and still let their button resolve the prompt.
 */
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class PromptWordsTests : PromptSceneTest
{
    private static ScrollView Reading => Open[^1].GetBelow<ScrollView>()!;

    [Test]
    public void A_message_that_fits_has_no_bar([Values(0, 1, 30)] int sentences, [Values(800, 613)] int windowHeight)
    {
        Host.Screen.Height = windowHeight;
        Show(new ConfirmOrDenyPrompt(Sentences(sentences)), ModalScopes.Find().Modal);
        Settle();
        // A size of 1 means that the whole message is in view, so the bar has nothing to scroll.
        Assert.That((Control<ScrollBar>().Size, Control<ScrollBar>().IsUsable), Is.EqualTo((1f, false)));
    }

    [Test]
    public void A_long_message_scrolls_under_the_wheel_and_keeps_its_button_in_the_window()
    {
        var message = new FlavoredDismissablePrompt(Sentences(100), "Sorry");
        Show(message, ModalScopes.Find().Modal);
        Settle();
        // Position 1 is the top of the text and 0 its end, so a long message opens at its
        // beginning.
        Assert.That((Reading.VerticalPosition, Reading.GetBelow<Label>()!.Layout.IsTruncated), Is.EqualTo((1f, false)));

        Host.Scroll(Reading, -30);
        Settle();
        Assert.That(Reading.VerticalPosition, Is.Zero);

        Host.Click(Control<Button>());
        Assert.That(message.Resolved);
    }

    [Test]
    public void Keys_begin_at_the_button_read_a_long_message_and_find_back([Values(Key.Left, Key.Right, Key.Tab)] Key wayBack)
    {
        // Pressed before the prompt opens, so that keys are already in use and its button is
        // selected at once.
        Press(Key.Tab);
        var message = new FlavoredDismissablePrompt(Sentences(100), null);
        Show(message, ModalScopes.Find().Modal);
        Settle();
        Assert.That(Control<Button>().IsSelected);

        Press(Key.Up, Key.Down);
        Assert.That(Reading.VerticalPosition, Is.LessThan(1));

        // Enter resolves the message only if the way back has led from the text to the button.
        Press(wayBack, Key.Enter);
        Assert.That(message.Resolved);
    }

    /// <summary>
    /// A count of 0 gives an empty message, which the first test uses as its shortest case.
    /// </summary>
    private static string Sentences(int count) => string.Join(' ', Enumerable.Repeat("The clock has stopped.", count));
}
