/*
 * Registers two templates that look alike: the form for LoginPrompt and the waiting screen for two
 * flavors of FlavoredSpinner. Both go through the same Panel and SignInRoom.Build, so nothing
 * shifts when one takes the other's place. BuildForm wires its controls to a behaviour, while
 * BuildWaiting makes controls that can't be used and only shows the address through TypedAddress.
 * A change to Panel or Ways therefore changes both screens.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.data;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(LoginTemplate), nameof(LoginTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The screen before anything online, and what it becomes while the service thinks: the form rests, and the key turns.</summary>
internal static class LoginTemplate
{
    // As many as anybody's password: a picture must not tell how long it is.
    private const string HiddenPassword = "**********";

    /// <summary>
    /// The spinner's template is tied to these two flavors only; a wait with another flavor doesn't
    /// get this screen from here.
    /// </summary>
    public static void Register()
    {
        Templates.For<LoginPrompt>(BuildForm);
        Templates.For<FlavoredSpinner>(BuildWaiting, PromptFlavors.WaitingForServer, PromptFlavors.SigningIn);
    }

    /// <summary>
    /// Fields and buttons are made first, then placed by Panel, and the behaviour that holds them
    /// is attached last.
    /// </summary>
    private static SceneObject BuildForm()
    {
        var form = new LoginPromptBehaviour { emailField = new TextField(), passwordField = new TextField() };
        form.loginButton = new Button().Calls(form, static form => form.Event_Login());
        form.loginButton.Sends(form.emailField, form.passwordField);
        // The only sign on this form. It has a key, so Complaint finds the words by itself.
        form.badEmailIcon = Complaint.About(form.emailField, "login.error.invalidEmail");
        var forgot = new Button().Calls(form, static form => form.Event_ForgotPassword());
        var register = new Button().Calls(form, static form => form.Event_NewAccount());
        var back = new Button().Calls(form, static form => form.Event_Cancel());

        // The complaint is added here and not in Panel, since the waiting screen has nothing to
        // complain about. It fits between the password block, which ends at 250 + 76 = 326, and
        // the confirm button at 384.
        var panel = Panel(form.emailField, form.passwordField, Buttons.Brass("signin.confirm", form.loginButton), forgot, register)
            .With(Complaint.Line(form.badEmailIcon).At(Place.TopLeft(SignInRoom.Left, 346, SignInRoom.Width, 24)));
        // FirstGap chooses where typing begins. With a remembered address and nobody logged in,
        // that is the password; if the address is that of the player who is logged in, it is the
        // address again.
        return Frames.Menu(SignInRoom.Build("signin.title", back, panel), back: back)
            .With(form, SignInRoom.StandsMeanwhile(), FirstGap.Of(form.emailField, form.passwordField), new EscapeFromEmptyForm { Field = form.passwordField, Back = back });
    }

    /// <summary>
    /// Its buttons call nothing and its controls are not interactable, so the screen is only a
    /// picture of the form at rest.
    /// </summary>
    private static SceneObject BuildWaiting()
    {
        var (email, password) = (Resting(new TextField()), Resting(new TextField { Text = HiddenPassword }));
        var signingIn = Buttons.Brass("signin.waiting").Sized(SignInRoom.Width, 60).ThatCanWait().Its(out Waiting waiting);
        var panel = Panel(email, password, signingIn, Resting(new Button()), Resting(new Button()));
        waiting.IsWaiting = true;
        // TypedAddress looks for the text field on its own object, so it must be added to this one
        // and not to the panel.
        email.gameObject.Add(new TypedAddress());
        return Frames.Curtain(SignInRoom.Build("signin.title", Resting(new Button()), panel, keyTurns: true));

        // Returns the control with its own type, so that it can be wrapped right where it is made
        // and passed on.
        static T Resting<T>(T control) where T : Selectable
        {
            control.Interactable = false;
            return control;
        }
    }

    /// <summary>
    /// The captions stand at 138 and 138 + 112 = 250. The confirm button comes as a finished object
    /// because the two screens need different ones: a plain one and one that can wait.
    /// </summary>
    private static SceneObject Panel(TextField email, TextField password, SceneObject confirm, Button forgot, Button register) =>
        SignInRoom.Panel("signin.heading", "signin.reason").With(
            SignInRoom.Captioned("signin.email", 138, Fields.OneLine("signin.email.example", email)),
            SignInRoom.Captioned("signin.password", 138 + SignInRoom.FieldStep, Fields.Secret("signin.password.hint", password)))
            .With(Ways(confirm, forgot, register));

    /// <summary>The lower part of the panel.</summary>
    public static SceneObject[] Ways(SceneObject confirm, Button forgot, Button register) =>
    [
        confirm.Localized().Sized(SignInRoom.Width, 60).At(SignInRoom.Left, 384),
        Buttons.Link("signin.forgot", forgot).Localized().At(144, 464),
        Or().At(Place.TopLeft(SignInRoom.Left, 514, SignInRoom.Width, 28)),
        Buttons.Plain("signin.register", register).Localized().Sized(SignInRoom.Width, 52).At(SignInRoom.Left, 566),
    ];

    /// <summary>
    /// The two lines share what the word leaves: 460 - 30 - 2 × 18 = 394, so 197 each, which keeps
    /// the word in the middle.
    /// </summary>
    private static SceneObject Or()
    {
        var look = PanelLook.Plain(Palette.BrassDark.At(0.5f));
        return new SceneObject("Or")
        {
            new HorizontalLayout { Spacing = 18, Alignment = Alignment.Centre },
            Line(), Texts.Line("signin.or", Letters.Text(16).In(Palette.QuietInk), Alignment.Centre).Localized().With(LayoutElement.Fixed(30, 26)), Line(),
        };

        // Makes a new object on each call, as the line is needed on both sides of the word; the
        // look is shared by both.
        SceneObject Line() => new("Line") { Parts.Coat(look), new LayoutElement { FlexibleWidth = 1, PreferredHeight = 1.5f } };
    }

    /// <summary>The spinner's message is the address that signs in.</summary>
    private sealed class TypedAddress : VersionedSubscriber<DescriptionLookup>
    {
        /// <summary>
        /// Replaces the whole text of the field, which the player can't edit here, so no typing is
        /// lost.
        /// </summary>
        protected override void dirtyUpdate() => Get<TextField>()!.Text = Model.Description;
    }
}
