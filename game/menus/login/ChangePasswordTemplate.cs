/*
 * Registers the factory for the form of ChangePasswordPrompt. The factory creates the fields, the
 * buttons and one sign per possible mistake, then hands them to Panel for the layout and attaches
 * the behaviour to the frame. The behaviour activates the signs, and the Complaint line in Panel
 * turns the active one into words. Panel itself takes plain controls and knows no behaviour.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;

[assembly: RunAtStart(typeof(ChangePasswordTemplate), nameof(ChangePasswordTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The old password once and the new one twice.</summary>
internal static class ChangePasswordTemplate
{
    public static void Register() => Templates.For<ChangePasswordPrompt>(static () =>
    {
        // The fields are set in the initializer because each sign made below needs its field to
        // exist.
        var form = new ChangePasswordPromptBehaviour
        {
            oldPasswordField = new TextField(), passwordField = new TextField(), retypePasswordField = new TextField(),
        };
        form.submitButton = new Button().Calls(form, static form => form.Event_Submit());
        // Each sign has a key, so Complaint writes the words and the form's behaviour only has to
        // switch signs on and off.
        form.invalidOldPasswordIcon = Complaint.About(form.oldPasswordField, "changepassword.error.old");
        form.mismatchedPasswordIcon = Complaint.About(form.retypePasswordField, "login.error.passwordMismatch");
        form.invalidPasswordIcon = Complaint.About(form.passwordField, "changepassword.error.new");
        var close = new Button().Calls(form, static form => form.Event_Dismiss());

        // The order of the signs is their priority, as only one is spoken of at a time. If the old
        // password is wrong and the new ones differ, the old one is named first.
        var panel = Panel(close, form.oldPasswordField, form.passwordField, form.retypePasswordField, form.submitButton,
            form.invalidOldPasswordIcon, form.mismatchedPasswordIcon, form.invalidPasswordIcon);
        return Frames.Panel(panel, first: form.oldPasswordField, back: close)
            .With(form, new PanelCrossFade(), new EscapeFromEmptyForm { Field = form.oldPasswordField, Back = close });
    });

    /// <param name="complaints">See <see cref="Complaint.Line(SceneObject[])"/>.</param>
    public static SceneObject Panel(Button close, TextField old, TextField password, TextField again, Button submit, params SceneObject[] complaints)
    {
        submit.Sends(old, password, again);
        // Rows start at 100, 212 and 324, and the last ends at 400. The complaint takes 446 to
        // 470, just above the button at 476. The width is 44 + 460 + 44 = 548.
        var panel = Panels.Titled("changepassword.title", close).Localized().Sized(548, 572).With(
            Row(0, "changepassword.old", Fields.Secret("changepassword.old.hint", old)),
            Row(1, "changepassword.new", Fields.Secret("changepassword.new.hint", password)),
            Row(2, "register.again", Fields.Secret("register.again.hint", again)),
            Complaint.Line(complaints).At(Place.TopLeft(SignInRoom.Left, 446, SignInRoom.Width, 24)),
            Buttons.Brass("changepassword.confirm", submit).Localized().Sized(SignInRoom.Width, 56).At(SignInRoom.Left, 476));
        // SignInRoom.Build makes this link for forms in its room. This panel stands outside it and
        // has to link its own top field.
        old.LeadsUpTo(close);
        return panel;

        static SceneObject Row(int number, string captionKey, SceneObject field) => SignInRoom.Captioned(captionKey, 100 + number * SignInRoom.FieldStep, field);
    }
}
