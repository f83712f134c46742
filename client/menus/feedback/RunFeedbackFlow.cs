using System.Collections;
using marro;
using Stage;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.settings;

/// <summary>Lets the player write to us, says whether it arrived, and leads back to the settings.</summary>
public sealed class RunFeedbackFlow : Command
{
    // What couldn't be sent waits for the next prompt. It is never written to the disk.
    private static (string? Email, string? Text) unsent;

    static RunFeedbackFlow() => Host.Made += static () => unsent = default;

    protected override IEnumerator execute()
    {
        var prompter = RunSettingsFlow.FindPrompter();
        var form = new FeedbackPrompt { Draft = unsent };
        yield return RunSettingsFlow.Show(form);

        if (form.Result is (var email, { } text))
        {
            unsent = form.Result;
            var hasArrived = false;
            if (SendFeedback.HasSomewhereToGo)
            {
                var sending = new SendFeedback(email, text).WithExceptionHandling().WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));
                yield return sending;
                hasArrived = sending.Status().Succeeded;
            }
            if (hasArrived)
                unsent = default;

            // The news may follow the player into the next scene, but between two there is no place for it.
            if (RunSettingsFlow.FindPrompter() is not null)
                yield return RunSettingsFlow.Show(new FlavoredDismissablePrompt(hasArrived ? "dialogmessages.feedback.success" : "dialogmessages.feedback.timeout", title: null));
        }

        // If the scene has ended meanwhile, so have the settings.
        if (prompter.IsLive())
            CommandUtil.Execute(new RunSettingsFlow(SettingsPromptTab.General));
    }
}
