/*
 * Tests the commands around a prompter: how a scope finds the one that serves it, and how work
 * runs beneath a spinner. WithSpinner wraps a command, shows the spinner meanwhile, and takes over
 * the status of the work. The tests follow both commands by their Completed flags and check that
 * no spinner is left in Shown.
 */
using System.Collections;
using marro;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class DisplayCommandsTests : PromptTest
{
    [Test]
    public void A_scope_that_nobody_serves_goes_to_the_default_prompter_or_is_an_error()
    {
        Animated("Spinner");
        var elsewhere = new ModalScope { Name = "Menus" };
        var lost = new DisplayGenericPrompt(elsewhere, new Spinner());
        CommandUtil.Execute(lost);
        Assert.That((lost.Completed, Shown), Is.EqualTo((true, "")));
        Assert.That(Host.Logged.Single().ToString(), Does.Contain("No such prompter exists with scope Menus"));

        // With this flag the same unserved scope is accepted, so the second attempt shows its
        // spinner.
        Prompter.allowNoScope = true;
        CommandUtil.Execute(new DisplayGenericPrompt(elsewhere, new Spinner()));
        Assert.That(Shown, Is.EqualTo("Spinner"));
    }

    [Test]
    public void Two_prompters_for_one_scope_are_an_error()
    {
        NewPrompter(new GenericPrompter { scopes = [Scope] });
        Assert.That(() => new DisplayGenericPrompt(Scope, new Spinner()).MoveNext(), Throws.InvalidOperationException);
    }

    [Test]
    public void Work_under_a_spinner_may_wait_until_that_has_opened_and_gives_its_status([Values] bool waits)
    {
        Animated("Spinner");
        var work = new FallThroughCommand(CoreErrors.GENERIC_DISCONNECTED);
        var spinning = work.WithSpinner(Scope, new Spinner(), waits);

        CommandUtil.Execute(spinning);
        Host.RunFrames(2);
        // Two frames are fewer than the fade of 0.2 seconds needs, so the work has finished only
        // if it did not wait for the opening.
        Assert.That((work.Completed, spinning.Completed), Is.EqualTo((!waits, false)));

        Host.RunUntil(() => spinning.Completed);
        Assert.That((spinning.Status().Code, Shown), Is.EqualTo((CoreErrors.GENERIC_DISCONNECTED, "")));
    }

    [Test]
    public void Work_does_not_wait_for_a_spinner_that_cannot_be_shown()
    {
        var work = new Noop();
        // No template is registered here, so the spinner never opens and a strict wait for it
        // would hang.
        var spinning = work.WithSpinner(Scope, new Spinner(), waitForDisplayed: true);
        CommandUtil.Execute(spinning);
        Host.RunFrames(1);
        Assert.That((work.Completed, spinning.Completed), Is.EqualTo((true, true)));
    }

    [Test]
    public void Work_that_throws_or_is_stopped_takes_its_spinner_along([Values] bool throws)
    {
        Animated("Spinner");
        var spinning = Work().WithSpinner(Scope, new Spinner());
        var routine = CommandUtil.Execute(spinning);
        Host.RunSeconds(1);
        routine.Stop();

        Host.RunSeconds(1);
        Assert.That((spinning.Status().Failed, Shown, IsInputBlocked), Is.EqualTo((true, "", false)));

        IEnumerator Work()
        {
            // With throws the loop yields once and the exception then ends the work; without it
            // the loop never ends, and only Stop finishes the work.
            do
                yield return null;
            while (!throws);
            throw new InvalidOperationException("broken work");
        }
    }
}
