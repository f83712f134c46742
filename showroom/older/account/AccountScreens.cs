/*
 * Builds the forms for accepting the terms, changing a password and asking for a new one. Each
 * method makes the dialog and its controls, connects the buttons, and hands the same controls to a
 * template that lays them out. They must be the same instances, or the dialog would read fields
 * that the player never sees.
 */
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.match;
using vorn.src.menus;
using vorn.src.menus.friendList;

namespace Tricks.Older;

/// <summary>The smaller forms round an account. They look like their twins.</summary>
internal static class AccountScreens
{
    public static SceneObject Terms()
    {
        var terms = new EulaRenderer { proceedWithRequirementsButton = new Button(), acceptTerms = new Toggle(), requestUpdates = new Toggle() };
        terms.proceedWithRequirementsButton.Calls(terms, static terms => terms.Event_AcceptTerms());
        var close = terms.GoingBack();
        var panel = TermsTemplate.Panel(close, terms.acceptTerms, terms.requestUpdates, terms.proceedWithRequirementsButton);
        return Frames.Panel(panel, first: terms.acceptTerms, back: close).For(terms);
    }

    public static SceneObject ChangePassword()
    {
        var form = new ChangePasswordDialog { oldPassword = new TextField(), password1 = new TextField(), password2 = new TextField() };
        form.button = new Button().Calls(form, static form => form.ChangePassword());
        // The complaints need their fields, so those are made first. A mismatch is shown at the
        // repeated password, a broken rule at the new one.
        form.retypeInvalidPasswordIcon = Complaint.About(form.password2, "login.error.passwordMismatch");
        form.invalidPasswordIcon = Complaint.About(form.password1, "login.passwordrules");
        var close = form.GoingBack();
        var panel = ChangePasswordTemplate.Panel(
            close, form.oldPassword, form.password1, form.password2, form.button, form.invalidPasswordIcon, form.retypeInvalidPasswordIcon);
        // With comes before For, so that the helper sits on the frame and is active only while the
        // form shows. What For returns is the outer object, which stays active.
        return Frames.Panel(panel, first: form.oldPassword, back: close).With(new EscapeFromEmptyForm { Field = form.oldPassword, Back = close }).For(form);
    }

    public static SceneObject ResetPassword()
    {
        var form = new ResetPasswordDialog { email = new TextField() };
        form.resetPassword = new Button().Calls(form, static form => form.ResetPassword());
        var back = form.GoingBack();
        // This form fills a whole room, like a menu, where the other two are panels.
        return Frames.Menu(ForgotPasswordTemplate.Room(back, form.email, form.resetPassword), first: form.email, back)
            .With(new EscapeFromEmptyForm { Field = form.email, Back = back }).For(form);
    }
}
