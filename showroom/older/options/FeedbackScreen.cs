/*
 * Builds the feedback form around one FeedBackDialog, which holds both fields and sends the
 * letter. The twin's template lays out the panel and hands back the two parts for the address,
 * which go straight into the dialog's fields.
 */
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The letter to the makers, on the twin's paper.</summary>
internal static class FeedbackScreen
{
    public static SceneObject Build()
    {
        var form = new FeedBackDialog { input = new TextField(), email = new TextField() };
        form.submit = new Button().Calls(form, static form => form.SendFeedback());
        var close = form.GoingBack();
        var panel = FeedbackTemplate.Panel(close, form.input, form.email, form.submit, out form.emailUI, out form.invalidEmailIcon);
        // Escape is tied to the letter's field, not to the one for the address.
        return Frames.Panel(panel, first: form.input, back: close).With(new EscapeFromEmptyForm { Field = form.input, Back = close }).For(form);
    }
}
