/*
 * Checks the forms for a new account and for a new password by filling their fields, initializing
 * them with a prompt and reading what they show. Both judge the fields as soon as they are
 * initialized. A form can be incomplete without a fault: then it shows nothing, but its button
 * stays off.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using vorn.src.preferences;

namespace Tests;

/// <summary>What the forms round an account let pass, and what they say to the rest.</summary>
public sealed class FormsTests : ClientTest
{
    private const string Mira = "mira@example.org";

    /// <summary>
    /// The order is e-mail, name, retyped password, password, and the first that fails is named.
    /// Four letters are too few for a name and 25 too many, while 24 pass. "cogs4" is too short,
    /// "cogsforever" has no digit, and "cogs4e" will do. An empty retyped field is no mismatch yet,
    /// just not enough to go on.
    /// </summary>
    [TestCase("", "", "", "", "invalidEmail")]
    [TestCase("mira@example", "Mirabelle", "cogs4ever", "cogs4ever", "invalidEmail")]
    [TestCase(Mira, "Mira", "cogs", "cogs", "invalidUsername")]
    [TestCase(Mira, "Clementine of Woodcutters", "cogs4ever", "cogs4ever", "invalidUsername")]
    [TestCase(Mira, "Mirabelle", "cogs4", "cogs4never", "passwordMismatch")]
    [TestCase(Mira, "Mirabelle", "cogs4", "cogs4", "invalidPassword")]
    [TestCase(Mira, "Mirabelle", "cogsforever", "cogsforever", "invalidPassword")]
    [TestCase(Mira, "Mirabelle", "cogs4ever", "", null)]
    [TestCase(Mira, "Clementine of Woodcutter", "cogs4e", "cogs4e", null, true)]
    public void A_registration_names_its_first_fault(string email, string name, string password, string retyped, string? fault, bool canGo = false)
    {
        var form = new CreateAccountPromptBehaviour
        {
            emailField = new TextField(), screenNameField = new TextField { Text = name },
            passwordField = new TextField { Text = password }, retypePasswordField = new TextField { Text = retyped },
            registerButton = new Button(), errorField = new Label("", default!),
            invalidEmailIcon = new(), invalidScreenNameIcon = new(), invalidPasswordIcon = new(), mismatchedPasswordIcon = new(),
        };
        // The field was left empty above, so the address that is judged is the one from the
        // prompt.
        form.Initialize(new CreateAccountPrompt(email));

        Assert.That((form.errorField.Text, form.registerButton.Interactable), Is.EqualTo((fault is null ? "" : $"login.error.{fault}", canGo)));
    }

    /// <summary>
    /// "wheel" fails and "whee1" passes, so a digit is what counts. The old password is compared
    /// with the stored one and not held to these rules, or "cogs" could never be replaced. With the
    /// new fields empty, just the old one is marked.
    /// </summary>
    [TestCase("cogs", "wheel", "wheel", " new")]
    [TestCase("cogs", "whee1", "whee1", "", true)]
    [TestCase("cogs", "whee1", "", "")]
    [TestCase("cogs", "whee1", "wheel", " mismatch")]
    [TestCase("cogs5ever", "whee1", "whee1", " old")]
    [TestCase("", "", "", " old")]
    public void A_password_is_changed_only_by_who_knows_the_old_one(string old, string password, string retyped, string faults, bool canGo = false)
    {
        // The service may have given it out, by rules of its own.
        Prefs.RememberedPassword.Set("cogs");
        // The icons are named after their faults, so the names of the active ones, joined in this
        // order, spell the expected text.
        var form = new ChangePasswordPromptBehaviour
        {
            oldPasswordField = new TextField { Text = old }, passwordField = new TextField { Text = password }, retypePasswordField = new TextField { Text = retyped },
            invalidOldPasswordIcon = new(" old"), invalidPasswordIcon = new(" new"), mismatchedPasswordIcon = new(" mismatch"), submitButton = new Button(),
        };
        var prompt = new ChangePasswordPrompt();
        form.Initialize(prompt);
        // Submit is called even when the button is off; the prompt must then stay without a
        // result.
        form.Event_Submit();

        SceneObject[] signs = [form.invalidOldPasswordIcon, form.invalidPasswordIcon, form.mismatchedPasswordIcon];
        Assert.That(string.Concat(signs.Where(sign => sign.IsActive).Select(sign => sign.Name)), Is.EqualTo(faults));
        Assert.That((form.submitButton.Interactable, prompt.Result), Is.EqualTo((canGo, canGo ? password : null)));
    }
}
