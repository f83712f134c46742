/*
 * Checks that a display command finds its prompter by the prompt type, here string, and by the
 * scope if one is given. Parrot plays both kinds of prompter and accepts scope 1 only, so the
 * command for scope 2 must end in a single logged message.
 */
using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class DisplayModalPromptTests : ClientTest
{
    [Test]
    public void A_prompter_of_its_own_kind_is_found_with_and_without_a_scope()
    {
        var parrot = Managers.Add<Parrot>();
        CommandUtil.Execute(new DisplayModalPrompt<string>("anywhere"));
        CommandUtil.Execute(new DisplayScopedModalPrompt<int, string>(1, "in scope"));
        CommandUtil.Execute(new DisplayScopedModalPrompt<int, string>(2, "out of scope"));

        Assert.That(parrot.Said, Is.EqualTo(["anywhere", "in scope"]));
        Assert.That(Host.Logged.Single().ToString(), Does.Contain("scope 2 for displaying prompt type System.String"));
    }

    private sealed class Parrot : Component, IModalPrompter<string>, IScopedModalPrompter<int>
    {
        public List<string> Said { get; } = [];

        public bool IsPrompting => false;

        public IPrompt? CurrentPrompt => null;

        public bool HandlesScope(int scope) => scope == 1;

        /// <summary>
        /// The word is added by the returned routine, so Said also proves that the command ran it.
        /// </summary>
        public IEnumerator Prompt(string prompt) => new AtomicAction(() => Said.Add(prompt));
    }
}
