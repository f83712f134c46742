using System.Collections;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.commands;

/// <summary>Runs some work under a spinner, and ends with that work's status once the spinner has closed.</summary>
/// <param name="waitForDisplayed">The work begins only when the spinner has fully opened, or has turned out not to open.</param>
public class ShowSpinnerWhile<T>(T innerEnumerator, ModalScope? scope, Spinner? spinner = null, bool waitForDisplayed = false)
    : FailableCommand where T : IEnumerator
{
    public T InnerEnumerator { get; } = innerEnumerator;

    public ModalScope? Scope { get; } = scope;

    public Spinner Spinner { get; } = spinner ?? new Spinner();

    public bool WaitForDisplayed { get; } = waitForDisplayed;

    protected override IEnumerator execute()
    {
        var display = new DisplayGenericPrompt(Scope, Spinner);
        CommandUtil.Execute(display);
        try
        {
            while (WaitForDisplayed && !Spinner.TheySeenMe && !display.Completed)
                yield return null;
            foreach (var wait in InnerEnumerator)
                yield return wait;
            if (InnerEnumerator is IFailable work)
                Outcome = work.Status();
        }
        finally
        {
            Spinner.Stop();
        }

        while (!display.Completed)
            yield return null;
    }
}
