/*
 * Builds the sign-in panel and hands its inputs, buttons and labels to a LoginForm, which does the
 * work. One panel serves both signing in and registering: the animator hides, shows and moves its
 * named children when the NewAccount flag changes. Build makes the form first, then the buttons
 * and icons that refer to it, then the panel that holds them, and lastly the room around that. The
 * names in the clips must match those given to the children, or the clips have nothing to act on.
 */
using core.ui;
using ravirorade.utils;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>Two forms in one panel. For a new account, the fields of the first make room for those of the second.</summary>
internal static class LoginScreen
{
    /// <summary>
    /// Names both an animator state and the child shown in it. The flag that switches states is
    /// "NewAccount", without a space, so it is not the same string as the constant below.
    /// </summary>
    private const string LogIn = "Log in";
    private const string NewAccount = "New account";
    /// <summary>
    /// The email field's distance from the top when signing in. Clips count upwards, so for a new
    /// account the move of 18 brings it to 120, which is where Row would put number 0.
    /// </summary>
    private const float FirstField = 138;
    /// <summary>
    /// The top of the complaint line when signing in. For a new account it moves by 346 - 562 =
    /// -216, down to 562. Being 24 high it then ends at 586, just above the register button at 592.
    /// </summary>
    private const float Complaints = 346;

    /// <summary>Its flag is that of <see cref="LoginForm.formAnimator"/>.</summary>
    private static AnimatorController Forms => field ??= new AnimatorController { IsUnscaled = true }
        .State(LogIn, new Clip().At(0).On(NewAccount).Active(false).On("Name").Active(false).On("Again").Active(false).On(LogIn).Active(true)
            .On("Email").Move(0, 0).On("Password").Move(0, 0).On("Complaint").Move(0, 0))
        .State(NewAccount, new Clip().At(0).On(LogIn).Active(false).On(NewAccount).Active(true).On("Name").Active(true).On("Again").Active(true)
            .On("Email").Move(0, 18).On("Password").Move(0, 18 - SignInRoom.FieldStep).On("Complaint").Move(0, Complaints - 562))
        .Go(LogIn, NewAccount, When.On("NewAccount"))
        .Go(NewAccount, LogIn, When.Off("NewAccount"));

    public static SceneObject Build()
    {
        var form = new LoginForm
        {
            emailInput = new TextField(), usernameInput = new TextField(), passwordInput = new TextField(), retypePasswordInput = new TextField(),
            client = ZOVConstants.PlatformClient, loginRequiresEULA = true, formAnimator = new Animator { Controller = Forms },
        };
        form.loginButton = new Button().Calls(form, static form => form.Login());
        form.registerButton = new Button().Calls(form, static form => form.Register());
        form.invalidEmailIcon = Complaint.About(form.emailInput);
        form.mismatchedPasswordIcon = Complaint.About(form.retypePasswordInput);
        form.invalidPasswordIcon = Complaint.About(form.passwordInput);
        form.emailInput.onSubmit.Call(form, static form => form.Event_LoginOrRegister());
        form.usernameInput.onSubmit.Call(form, static form => form.Event_LoginOrRegister());
        // Two components with the same call, because each goes on the last field of its form: this
        // one on the password, the next on the repeated password.
        form.loginFormSubmit = Submitting(form);
        form.registrationFormSubmit = Submitting(form);
        var forgot = new Button().Calls(form, static form => form.ForgotPassword());
        var register = new Button().Calls(form, static form => form.ToNewAccountForm());
        var back = form.GoingBack();

        var welcome = SignInRoom.Heading("register.heading", "login.passwordrules");
        // Takes the last object of the heading as the one with the password rules, so the order in
        // which Heading returns its objects matters here.
        form.passwordRules = welcome[^1].Get<Label>();
        var panel = new SceneObject("Panel")
        {
            Room.PanelPlace(), new Panel(Surfaces.Panel), form.formAnimator,

            // Tab goes by this order.
            SignInRoom.Captioned("signin.email", FirstField, Fields.OneLine("signin.email.example", form.emailInput)).Named("Email"),
            Row(1, "register.name", Fields.OneLine("register.name.hint", form.usernameInput)).Named("Name"),
            SignInRoom.Captioned("signin.password", FirstField + SignInRoom.FieldStep,
                Fields.Secret("signin.password.hint", form.passwordInput, hasEye: false).With(form.loginFormSubmit)).Named("Password"),
            Row(3, "register.again", Fields.Secret("register.again.hint", form.retypePasswordInput, hasEye: false).With(form.registrationFormSubmit)).Named("Again"),
            Complaint.Line(out form.errorField, form.invalidEmailIcon, form.mismatchedPasswordIcon, form.invalidPasswordIcon)
                .At(Place.TopLeft(SignInRoom.Left, Complaints, SignInRoom.Width, 24)),
            new SceneObject(LogIn)
            {
                Place.Fill(), SignInRoom.Heading("signin.heading", "signin.reason"),
                LoginTemplate.Ways(Buttons.Brass("signin.confirm", form.loginButton), forgot, register),
            },
            new SceneObject(NewAccount, active: false)
            {
                Place.Fill(), welcome,
                Buttons.Brass("signin.register", form.registerButton).Localized().Sized(SignInRoom.Width, 56).At(SignInRoom.Left, 592),
            },
        };
        var room = SignInRoom.Build("", back, panel);
        // The label is looked up beneath the finished room, so this can't come before the room is
        // built.
        form.titleLabel = room.GetBelow<Label>();
        return Frames.Menu(room, first: form.emailInput, back).With(new EscapeFromEmptyForm { Field = form.emailInput, Back = back }).For(form);
    }

    /// <summary>
    /// Places a field as the new account form shows it, at 120 + number * FieldStep. Numbers 1 and
    /// 3 are used here; the password gets to number 2 by its clip, which lowers it from 138 +
    /// FieldStep by FieldStep - 18.
    /// </summary>
    private static SceneObject Row(int number, string captionKey, SceneObject field) =>
        SignInRoom.Captioned(captionKey, FirstField - 18 + number * SignInRoom.FieldStep, field);

    private static GlxSubmitOnEnter Submitting(LoginForm form)
    {
        var submit = new GlxSubmitOnEnter { clearText = false };
        submit.SubmitAction.Call(form, static form => form.Event_LoginOrRegister());
        return submit;
    }
}
