/*
 * Registers at start the panel for the generic dismissable prompt: a boxed message with a single
 * brass button that closes it.
 */
using Stage;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(MessageTemplate), nameof(MessageTemplate.Register))]

namespace Tricks.Prompts;

/// <summary>News, good or bad, that the player only has to take note of.</summary>
internal static class MessageTemplate
{
    public static void Register() => Templates.For<FlavoredDismissablePrompt>(static () =>
    {
        var reading = new DismissablePromptBehaviour();
        var ok = reading.Dismissing();
        // One button is first focus, way back and target of EnterPresses, so all three end in the
        // same dismissal.
        return Frames.Panel(PromptWords.Box(Buttons.Brass("common.dialog.ok", ok).Localized()), first: ok, back: ok).EnterPresses(ok).With(reading);
    }, PromptFlavors.GenericPrompt);
}
