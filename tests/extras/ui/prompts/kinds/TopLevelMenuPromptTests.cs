/*
 * Checks that a top-level menu leaves once another prompt is shown, whatever its kind.
 */
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class TopLevelMenuPromptTests : PromptTest
{
    [TestCase(true, "Menu Menu", "Menu")]
    [TestCase(false, "Menu", "Note")]
    public void It_leaves_for_any_other_prompt_and_another_menu_opens_over_it_meanwhile(bool isMenu, string atOnce, string later)
    {
        Animated("Menu");
        Animated("Note");
        Show(new Menu());
        Host.RunSeconds(1);

        // Shown is read before another frame runs: a second menu already stands beside the first,
        // while a note has to wait until the menu is gone.
        Show(isMenu ? new Menu() : new Note());
        Assert.That(Shown, Is.EqualTo(atOnce));
        Host.RunSeconds(2);
        Assert.That(Shown, Is.EqualTo(later));
    }

    private sealed class Note : DismissablePrompt;

    private sealed class Menu : TopLevelMenuPrompt;
}
