/*
 * Changes, resets and forgets a password through the older forms, and compares what the service
 * holds with what the device remembers. The private LogIn makes the account and signs in by the
 * form, so the device remembers Password before each change or sign-out. The reset starts from the
 * login form instead, without a login.
 */
using marro.src.account;
using Services;
using Stage.Drawing;
using Tricks.Older;
using vorn.src.menus;
using vorn.src.menus.friendList;
using vorn.src.preferences;
using zyv.core.account;

namespace Tests;

public sealed class OlderPasswordTests : OlderAccountTest
{
    private const string NewPassword = "wheelwork5";

    [Test]
    public void A_new_password_takes_the_old_ones_place_on_this_device_too()
    {
        LogIn();
        Press("settings", With.Keys);
        Press("Change password", With.Keys);
        AwaitScreen<ChangePasswordDialog>();
        FillIn(Password, NewPassword, NewPassword);
        Read<OkDialog>("new password");
        AwaitScreen<GameSelectMenu>();
        // The service and the device must both have the new password; a device that kept the old
        // one would fail at its next remembered login.
        Assert.That((Services.FindAccount(Email)!.Password, AccountUtils.RememberedPassword), Is.EqualTo((NewPassword, NewPassword)));
    }

    /// <summary>
    /// The first case has a working service and a wrong old password. The others have the right
    /// password and a broken service, and all four faults give the same message.
    /// </summary>
    [TestCase("wrong1", null, "don't match")]
    [TestCase(Password, Fault.Slow, "internet connection")]
    [TestCase(Password, Fault.Refusing, "internet connection")]
    [TestCase(Password, Fault.Cut, "internet connection")]
    [TestCase(Password, Fault.Garbled, "internet connection")]
    public void A_change_that_fails_says_why_and_leaves_the_form(string old, Fault? fault, string message)
    {
        LogIn();
        if (fault is { } broken)
            Services.Break(broken, "changepassword");
        Press("settings", With.Keys);
        Press("Change password", With.Keys);
        AwaitScreen<ChangePasswordDialog>();
        FillIn(old, NewPassword, NewPassword);
        Read<ErrorDialog>(message);
        AwaitScreen<ChangePasswordDialog>();
        // After a failed change the old password must still be remembered, since it is the one
        // that the account still has.
        Assert.That(AccountUtils.RememberedPassword, Is.EqualTo(Password));
        Game.TakeErrors();
    }

    [Test]
    public void A_mail_with_a_new_password_can_be_asked_for_by_a_gamepad()
    {
        AddMira();
        OpenLogin();
        // Typed without choosing a field, so this relies on the form giving the keys to the
        // address first. The space at the end is carried over to the next dialog as it is, and the
        // mail must be sent all the same.
        Host.Type($"{Email} ");
        Press("Forgot your password?", With.Gamepad);
        Assert.That(AwaitScreen<ResetPasswordDialog>().email.Text, Is.EqualTo($"{Email} "));
        Press("Send the e-mail", With.Gamepad);
        Assert.That(AwaitScreen<OkDialog>().title!.Text, Is.EqualTo("Done"));
        Host.RunUntil(() => Services.Mails.Count > 0);
    }

    /// <summary>
    /// Runs with and without a lobby, because signing out has to work even if the lobby was never
    /// reached. The lobby must be broken before LogIn, which would otherwise enter it.
    /// </summary>
    [Test]
    public void Signing_out_forgets_the_password_but_not_the_address([Values] bool hasLobby)
    {
        if (!hasLobby)
            Services.Break(Fault.Refusing, "lobby");
        LogIn(hasLobby);
        Press("More screens", With.Keys);
        AwaitScreen<MoreScreens>();
        Press("Sign out", With.Keys);
        AwaitScreen<LogOutConfirmation>();
        Press("Sign out", With.Keys);
        AwaitScreen<GameSelectMenu>();
        Assert.That(Words, Has.None.Contains("Mirabelle"));
        // The address stays for the next login, while the password and the session are gone.
        Assert.That((AccountProvider.Find().Initialized, AccountUtils.RememberedPassword, (string)Prefs.RememberedUser), Is.EqualTo((false, "", Email)));
        Game.TakeErrors();
    }

    /// <summary>
    /// Without a lobby, a message comes before the terms and has to be read first; AcceptTerms
    /// would otherwise wait for a screen that isn't on top.
    /// </summary>
    private void LogIn(bool hasLobby = true)
    {
        AddMira();
        OpenLogin();
        FillIn(Email, Password);
        if (!hasLobby)
            Read<ErrorDialog>("other players are out of reach");
        AcceptTerms();
        AwaitScreen<GameSelectMenu>();
    }
}
