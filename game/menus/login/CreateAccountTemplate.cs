/*
 * Registers the factory for the registration form of CreateAccountPrompt. It makes four fields,
 * the button that sends them and a sign for each kind of mistake, and sets them all on one
 * behaviour. Unlike the forms whose signs have keys, this one lets its behaviour write the
 * complaint into errorField, while Complaint decides where and how those words show. SignInRoom
 * supplies the surroundings.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;

[assembly: RunAtStart(typeof(CreateAccountTemplate), nameof(CreateAccountTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The form for a new account, in the room where it will be used first.</summary>
internal static class CreateAccountTemplate
{
    public static void Register() => Templates.For<CreateAccountPrompt>(static () =>
    {
        var form = new CreateAccountPromptBehaviour
        {
            emailField = new TextField(), screenNameField = new TextField(), passwordField = new TextField(), retypePasswordField = new TextField(),
        };
        form.registerButton = new Button().Calls(form, static form => form.Event_CreateAccount());
        form.registerButton.Sends(form.emailField, form.screenNameField, form.passwordField, form.retypePasswordField);
        // None of these signs has a key. Complaint changes the words only for signs with one, so a
        // key here would overwrite what the behaviour wrote.
        form.invalidEmailIcon = Complaint.About(form.emailField);
        form.invalidScreenNameIcon = Complaint.About(form.screenNameField);
        form.mismatchedPasswordIcon = Complaint.About(form.retypePasswordField);
        form.invalidPasswordIcon = Complaint.About(form.passwordField);
        // The out argument gives the behaviour the very label that Complaint shows. The order of
        // the signs decides which field gets the red words: with both passwords signs active, it
        // is the repeated one.
        var complaint = Complaint.Line(
            out form.errorField, form.invalidEmailIcon, form.invalidScreenNameIcon, form.mismatchedPasswordIcon, form.invalidPasswordIcon);
        var back = new Button().Calls(form, static form => form.Event_Dismiss());

        // Rows start at 120, 232, 344 and 456, and the last ends at 532. The complaint follows at
        // 562 and the button at 592, so another row would move both.
        var panel = SignInRoom.Panel("register.heading", "register.reason").With(
            Row(0, "signin.email", Fields.OneLine("signin.email.example", form.emailField)),
            Row(1, "register.name", Fields.OneLine("register.name.hint", form.screenNameField)),
            Row(2, "signin.password", Fields.Secret("register.password.hint", form.passwordField)),
            Row(3, "register.again", Fields.Secret("register.again.hint", form.retypePasswordField)),
            complaint.At(Place.TopLeft(SignInRoom.Left, 562, SignInRoom.Width, 24)),
            Buttons.Brass("signin.register", form.registerButton).Localized().Sized(SignInRoom.Width, 56).At(SignInRoom.Left, 592));
        // No first control is named, because FirstGap picks it from what the fields hold, and so
        // it comes after the form. An empty e-mail field is chosen first; if neither field is a
        // gap, the name, being last, is.
        return Frames.Menu(SignInRoom.Build("register.title", back, panel), back: back).With(
            form, SignInRoom.StandsMeanwhile(), FirstGap.Of(form.emailField, form.screenNameField), new EscapeFromEmptyForm { Field = form.screenNameField, Back = back });

        static SceneObject Row(int number, string captionKey, SceneObject field) => SignInRoom.Captioned(captionKey, 120 + number * SignInRoom.FieldStep, field);
    });
}
