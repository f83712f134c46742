/*
 * Runs up to two logins in turn and stops at the first failure. The platform login is needed only
 * without a valid token, and only if the session lists this authentication type. Its token reaches
 * the session login through the shared PlatformProvider, not as a return value.
 */
using System.Collections;
using System.Security.Authentication;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform;
using zyv.core.platform.auth;
using zyv.core.platform.providers;
using zyv.core.trellServer;
using zyv.core.trellServer.authentication.platform;

namespace zyv.platformCore.authentication;

/// <summary>Logs in to a session with the platform service's token, and gets that first if nobody is logged in there.</summary>
/// <param name="platformAuthURL">The whole address of the platform service's login.</param>
public sealed class AuthenticatePlatform(TrellSession session, string platformAuthURL, string username, string password) : FailableCommand
{
    protected override IEnumerator execute()
    {
        if (!PlatformProvider.Token.IsValid() && session.ValidAuthTypes.Contains(PlatformAuthenticator.AuthType))
        {
            var platformLogin = new AuthenticatePlatformNoSession(platformAuthURL, username, password);
            yield return platformLogin;
            Outcome = platformLogin.Status();
        }
        // Also reached when the platform login was skipped: with no token and an unlisted type, it
        // ends here, before session.LogIn.
        if (Outcome.Succeeded && !PlatformProvider.Token.IsValid())
            Outcome = new AuthenticationException("Invalid Authentication Token");
        if (Outcome.Failed)
            yield break;

        var login = session.LogIn(new PlatformAuthenticator(), new PlatformCredentials { Token = PlatformProvider.TokenString });
        yield return login;
        Outcome = login.Status().Failed ? login.Status() : Answer();
    }

    /// <summary>
    /// Read only after the login has run without failing. A null reason still matches the second
    /// case, so Forbidden remains for a null Authentication or Error.
    /// </summary>
    private ErrorInfo Answer() => session.Authentication switch
    {
        { Succeeded: true } => ErrorInfo.NONE,
        { Error.Reason: var reason } => new AuthenticationException(reason),
        _ => (int)ApiStatus.Forbidden,
    };
}
