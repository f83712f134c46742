using ravirorade.menus.prompts;
using Stage.Drawing;
using Stage.Input;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The forms and menus round an account, as a player without a mouse goes through them.</summary>
public abstract class AccountTest : OnlineGameTest
{
    protected void Go(params string[] controls)
    {
        foreach (var words in controls)
            Press(words, With.Keys);
    }

    /// <inheritdoc cref="WholeGameTest.FillIn"/>
    protected void Fill<TForm>(params string[] entries) where TForm : class, IPrompt
    {
        Await<TForm>();
        FillIn(entries);
    }

    protected void AcceptTerms()
    {
        Await<EulaPrompt>();
        Go("I accept the terms of use", "Continue");
    }

    /// <summary>Awaits a message with those words in it, and takes note of it by keys alone.</summary>
    protected void Acknowledge(string words)
    {
        Await<FlavoredDismissablePrompt>();
        Assert.That(Words, Has.Some.Contains(words));
        Host.Press(Key.Enter);
    }
}
