using System.Collections;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace ravirorade.menus.commands;

/// <summary>Has the service send a mail that leads to a new password.</summary>
/// <param name="username">The account's e-mail address.</param>
public sealed class ResetPasswordCommand(string username) : Command
{
    public const string RECOVER_PASSWORD_URL = "/account/v2/recoverpassword?username={0}";

    public string Username => username;

    public bool Complete { get; private set; }

    public bool success { get; private set; }

    /// <summary>What the service has said to a failure; none if it wasn't reached.</summary>
    public string? errorMessage { get; private set; }

    protected override IEnumerator execute()
    {
        var url = Prefs.PlatformAuthURL + string.Format(RECOVER_PASSWORD_URL, Uri.EscapeDataString(username));
        Finder.FindOrThrow<PlatformProvider>().ForgotPassword(url, (ok, text) => (success, errorMessage, Complete) = (ok, text, true));
        while (!Complete)
            yield return null;
    }
}
