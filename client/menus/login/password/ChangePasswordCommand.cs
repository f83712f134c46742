using System.Collections;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace ravirorade.menus.commands;

/// <summary>Gives the account that is logged in another password. What the device remembers is up to the caller.</summary>
public sealed class ChangePasswordCommand(string oldPassword, string newPassword) : Command
{
    public const string CHANGE_PASSWORD_URL = "/account/v2/changepassword";

    public string OldPassword => oldPassword;

    /// <summary>The new one.</summary>
    public string Password => newPassword;

    public bool Complete { get; private set; }

    public bool success { get; private set; }

    /// <inheritdoc cref="ResetPasswordCommand.errorMessage"/>
    public string? errorMessage { get; private set; }

    protected override IEnumerator execute()
    {
        Finder.FindOrThrow<PlatformProvider>().ChangePassword(
            Prefs.PlatformAuthURL + CHANGE_PASSWORD_URL, oldPassword, newPassword, (ok, text) => (success, errorMessage, Complete) = (ok, text, true));
        while (!Complete)
            yield return null;
    }
}
