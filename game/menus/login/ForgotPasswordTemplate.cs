/*
 * Registers the factory for ForgotPasswordPrompt, a form with a single field for the address. The
 * factory wires field, button and sign to the behaviour, and Room lays them out inside SignInRoom
 * without needing to know that behaviour.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;

[assembly: RunAtStart(typeof(ForgotPasswordTemplate), nameof(ForgotPasswordTemplate.Register))]

namespace Tricks.Menus;

/// <summary>Where the mail with the way to a new password should go.</summary>
internal static class ForgotPasswordTemplate
{
    public static void Register() => Templates.For<ForgotPasswordPrompt>(static () =>
    {
        var form = new ForgotPasswordPromptBehaviour { emailField = new TextField() };
        form.submitButton = new Button().Calls(form, static form => form.Event_SendReset());
        form.badEmailIcon = Complaint.About(form.emailField, "login.error.invalidEmail");
        var back = new Button().Calls(form, static form => form.Event_Dismiss());

        // With one field there is no gap to look for, so it is named as first directly instead of
        // through FirstGap.
        return Frames.Menu(Room(back, form.emailField, form.submitButton, form.badEmailIcon), first: form.emailField, back)
            .With(form, SignInRoom.StandsMeanwhile(), new EscapeFromEmptyForm { Field = form.emailField, Back = back });
    });

    /// <param name="complaints">See <see cref="Complaint.Line(SceneObject[])"/>.</param>
    public static SceneObject Room(Button back, TextField email, Button send, params SceneObject[] complaints)
    {
        send.Sends(email);
        // The field's block ends at 136 + 76 = 212, the complaint takes 240 to 264, and the button
        // ends at 334 of the panel's 380.
        var panel = SignInRoom.Panel("signin.forgot", "reset.reason").With(
            SignInRoom.Captioned("signin.email", 136, Fields.OneLine("signin.email.example", email)),
            Complaint.Line(complaints).At(Place.TopLeft(SignInRoom.Left, 240, SignInRoom.Width, 24)),
            Buttons.Brass("reset.send", send, icon: "mail").Localized().Sized(SignInRoom.Width, 60).At(SignInRoom.Left, 274));
        // The place given here is for a panel smaller than the usual one from SignInRoom.Panel.
        // The e-mail field must already be in the panel, because Build looks for a field below it
        // and links that to the back button.
        return SignInRoom.Build("reset.title", back, panel.At(Place.TopLeft(676, 190, 548, 380)));
    }
}
