/*
 * Checks, for pairs of prompts shown one after the other, whether the second opens at once, waits
 * or replaces the first.
 */
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class GenericPrompterTests : PromptTest
{
    /// <summary>
    /// A spinner lets another spinner join it but holds back a note, and a note holds back a
    /// spinner, even after two seconds. A menu goes away by itself, so its successor is left alone.
    /// </summary>
    [TestCase("Spinner", "Spinner", "Spinner Spinner", "Spinner Spinner")]
    [TestCase("Spinner", "Note", "Spinner", "Spinner")]
    [TestCase("Note", "Spinner", "Note", "Note")]
    [TestCase("Menu", "Menu", "Menu Menu", "Menu")]
    [TestCase("Menu", "Note", "Menu", "Note")]
    public void The_current_prompt_decides_when_the_next_begins(string first, string second, string atOnce, string later)
    {
        foreach (var kind in (string[])["Spinner", "Note", "Menu"])
            Animated(kind);
        Show(Make(first));
        Host.RunSeconds(1);

        Show(Make(second));
        Assert.That(Shown, Is.EqualTo(atOnce));
        Host.RunSeconds(2);
        Assert.That((Shown, IsInputBlocked), Is.EqualTo((later, false)));

        static IPrompt Make(string kind) => kind switch { "Spinner" => new Spinner(), "Note" => new Note(), _ => new Menu() };
    }

    private sealed class Note : DismissablePrompt;

    private sealed class Menu : TopLevelMenuPrompt;
}
