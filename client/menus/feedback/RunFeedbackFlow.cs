using System.Collections;
using marro;
using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.providers;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.settings;

/// <summary>Lets the player write to us, says whether it arrived, and leads back to the settings.</summary>
public sealed class RunFeedbackFlow : Command
{
    // What wasn't or couldn't be sent waits for the next prompt, but not for the next player. It is never written to the disk.
    private static (string? Email, string? Text) unsent;

    private static string writer = "";

    static RunFeedbackFlow() => Host.Made += static () => (unsent, writer) = (default, "");

    /// <summary>
    /// As the device remembers the player, which outlasts a lost connection and ends when the player signs out. Empty for a guest, but not
    /// for whoever came by a link.
    /// </summary>
    private static string Player => Prefs.RememberedUser != "" ? Prefs.RememberedUser : PlatformProvider.Token?.Username ?? "";

    /// <summary>Whoever signs in only to send a text still has it, but from then on it is nobody else's.</summary>
    internal static void HandOver(string player) => writer = writer == "" ? player : writer;

    protected override IEnumerator execute()
    {
        var prompter = RunSettingsFlow.FindPrompter();
        yield return SendFeedback.HasService ? LetPlayerWrite() : Say("network.noservices");

        // If the scene has ended meanwhile, so have the settings.
        if (prompter.IsLive())
            CommandUtil.Execute(new RunSettingsFlow(SettingsPromptTab.General));
    }

    private static IEnumerator LetPlayerWrite()
    {
        if (writer != "" && !string.Equals(writer, Player, StringComparison.OrdinalIgnoreCase))
            unsent = default;
        var form = new FeedbackPrompt { Draft = unsent };
        yield return RunSettingsFlow.Show(form);
        (unsent, writer) = (form.Result.Text is null ? form.Draft : form.Result, Player);
        if (form.Result is not (var email, { } text))
            yield break;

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
            yield return Say(hasArrived ? "dialogmessages.feedback.success" : "dialogmessages.feedback.timeout");
    }

    private static Command Say(string key) => RunSettingsFlow.Show(new FlavoredDismissablePrompt(key, title: null));
}
