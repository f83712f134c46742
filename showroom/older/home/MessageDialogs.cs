/*
 * Builds the small dialogs for messages and questions, all on the message layer. Each method
 * creates the dialog that does the work, binds the buttons to it and hands it the labels it must
 * fill. Ok and Error share one layout, while the questions differ in their buttons and in where
 * their words come from: Quit has fixed ones, the others get theirs through the dialog.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The messages and questions that any older screen may push over itself.</summary>
internal static class MessageDialogs
{
    private const float ButtonWidth = 206;

    public static SceneObject Ok() => Message(new OkDialog());

    public static SceneObject Error() => Message(new ErrorDialog());

    public static SceneObject ConfirmOrCancel()
    {
        var question = new ConfirmOrCancelDialog();
        var yes = new Button().Calls(question, static question => question.Event_Confirm());
        var no = new Button().Calls(question, static question => question.Event_Cancel());
        // The labels of both buttons go to the question along with the message, so whoever asks
        // decides all the words. The title has no such place in it and is hidden below.
        var panel = PromptWords.Box(out var title, out question.message,
            Buttons.Plain("", no).Sized(ButtonWidth, 54).Its(out question.cancelButtonLabel),
            Buttons.Brass("", yes).Sized(ButtonWidth, 54).Its(out question.confirmButtonLabel));
        title.gameObject.IsActive = false;
        // Confirmed may mean given up.
        return Frames.Panel(panel, first: no, back: no).For(question, OlderDialogs.MessageLayer);
    }

    /// <summary>Its buttons are made from templates when the first question is asked.</summary>
    public static SceneObject ContinueOrRestart()
    {
        var question = new ContinueOrRestartDialog { buttonTemplates = [Buttons.Danger("").Sized(ButtonWidth, 54), Buttons.Brass("").Sized(ButtonWidth, 54)] };
        var cancel = question.GoingBack();
        // The box is made without buttons, since they come later, so the cross is the only way out
        // that is built here. For the same reason the frame gets no first choice.
        var panel = PromptWords.Box(out var title, out question.message).WithCross(cancel);
        title.gameObject.IsActive = false;
        // Single throws if the box has no child called "Buttons", or more than one, so that name
        // is an agreement with PromptWords.Box.
        question.buttonParent = panel.transform.Children.Single(static child => child.Name == "Buttons");
        return Frames.Panel(panel, back: cancel).For(question, OlderDialogs.MessageLayer);
    }

    public static SceneObject Quit()
    {
        var question = new QuitConfirmDialog();
        var quit = new Button().Calls(question, static question => question.Confirm());
        var stay = new Button().Calls(question, static question => question.Deny());
        var panel = PromptWords.Box("quitapplication.confirm.title", "quitapplication.confirm.message",
            Buttons.Danger("menu.quit", quit).Localized().Sized(ButtonWidth, 54),
            Buttons.Brass("quitapplication.confirm.stay", stay).Localized().Sized(ButtonWidth, 54));
        // Staying is both the first choice and the way back, so leaving the question never quits.
        return Frames.Panel(panel, first: stay, back: stay).For(question, OlderDialogs.MessageLayer);
    }

    /// <summary>
    /// Works for any ConfirmDialog, as it only needs the title, the message and Ok.
    /// </summary>
    private static SceneObject Message(ConfirmDialog dialog)
    {
        var ok = new Button().Calls(dialog, static dialog => dialog.Ok());
        var panel = PromptWords.Box(out dialog.title, out dialog.message, Buttons.Brass("common.dialog.ok", ok).Localized());
        // The one button serves as first choice, as way back and for Enter, so however the message
        // is left, Ok is called.
        return Frames.Panel(panel, first: ok, back: ok).EnterPresses(ok).For(dialog, OlderDialogs.MessageLayer);
    }
}
