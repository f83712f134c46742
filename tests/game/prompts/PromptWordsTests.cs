using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class PromptWordsTests : PromptSceneTest
{
    private static readonly string LongText = string.Join(' ', Enumerable.Repeat("The clock has stopped.", 100));

    private static ScrollView Reading => Open[^1].GetBelow<ScrollView>()!;

    [Test]
    public void A_long_message_scrolls_under_the_wheel_and_keeps_its_button_in_the_window()
    {
        var message = new FlavoredDismissablePrompt(LongText, "Sorry");
        Show(message, ModalScopes.Find().Modal);
        Settle();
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
        Press(Key.Tab);
        var message = new FlavoredDismissablePrompt(LongText, null);
        Show(message, ModalScopes.Find().Modal);
        Settle();
        Assert.That(Control<Button>().IsSelected);

        Press(Key.Up, Key.Down);
        Assert.That(Reading.VerticalPosition, Is.LessThan(1));

        Press(wayBack, Key.Enter);
        Assert.That(message.Resolved);
    }
}
