/*
 * Builds two prompts, the offer of a tutorial with three answers and the note about a queue with
 * one. Each makes its renderer first, wires the buttons to it, and gives the finished panel to it
 * at the end with For.
 */
using Stage;
using Stage.UI;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>Small panels that the older home screens lay over themselves.</summary>
internal static class Notes
{
    public static SceneObject TutorialOffer()
    {
        var offer = new PromptForTutorialMenu();
        var yes = new Button().Calls(offer, static offer => offer.Yes());
        // This button is also the way back below, so leaving the prompt counts as "not right now"
        // and not as "never".
        var later = new Button().Calls(offer, static offer => offer.NotRightNow());
        var panel = PromptWords.Box("older.tutorial.title", "older.tutorial.message",
            Buttons.Plain("older.tutorial.never", new Button().Calls(offer, static offer => offer.Never())).Localized().Sized(132, 54),
            Buttons.Plain("button.later", later).Localized().Sized(132, 54),
            Buttons.Brass("button.yes", yes).Localized().Sized(132, 54));
        return Frames.Panel(panel, first: yes, back: later).For(offer);
    }

    public static SceneObject Queue()
    {
        var note = new QueuePopup();
        var ok = note.GoingBack();
        // The popup receives only the title label to write into, so the message label of the box
        // is switched off.
        var panel = PromptWords.Box(out note.title, out var message, Buttons.Brass("common.dialog.ok", ok).Localized());
        message.gameObject.IsActive = false;
        return Frames.Panel(panel, first: ok, back: ok).EnterPresses(ok).For(note);
    }
}
