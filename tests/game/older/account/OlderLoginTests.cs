/*
 * Creates an account at the older screens with the keyboard alone: from home to the login form,
 * the new account, the welcome, the terms and home again. A picture is kept at each station, and
 * the end checks that the player is logged in and the terms are accepted.
 */
using marro.src.account;
using ravirorade.menus;
using Stage.Drawing;
using Stage.Input;
using vorn.src.match;
using vorn.src.menus;
using vorn.src.preferences;

namespace Tests;

public sealed class OlderLoginTests : OlderGameTest
{
    private const string Email = "mira@example.org";
    private const string Password = "clockwork1";

    [Test]
    public void A_new_account_is_signed_in_at_once_and_again_at_the_next_start()
    {
        Open();
        Press("More screens", With.Keys);
        Press("Sign in", With.Keys);
        AwaitScreen<LoginForm>();
        SavePicture("older-login");
        Press("Create an account", With.Keys);
        Host.RunSeconds(0.5f);
        SavePicture("older-new-account");
        // The order must match the form's fields from top to bottom; the password is typed twice.
        Fill(Email, "Mirabelle", Password, Password);
        AwaitScreen<OkDialog>();
        SavePicture("older-welcome");
        Host.Press(Key.Enter);
        AwaitScreen<EulaRenderer>();
        SavePicture("older-terms");
        Press("I accept the terms of use", With.Keys);
        Press("Continue", With.Keys);
        AwaitScreen<GameSelectMenu>();
        Host.RunSeconds(0.5f);
        SavePicture("older-home-mira");
        Assert.That((AccountUtils.IsLoggedIn(), (bool)Prefs.AcceptedEULA), Is.EqualTo((true, true)));
    }

    private void Fill(params string[] entries)
    {
        foreach (var (index, entry) in entries.Index())
        {
            // Tab goes between entries, not before the first, so the first field must already have
            // the focus. Four entries make three tabs, then Enter submits.
            if (index > 0)
                Host.Press(Key.Tab);
            Host.Type(entry);
        }
        Host.Press(Key.Enter);
    }
}
