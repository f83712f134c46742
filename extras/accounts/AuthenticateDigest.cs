using System.Collections;
using zyv.core;
using zyv.core.commands;
using zyv.core.trellServer;
using zyv.core.trellServer.authentication.digest;
using zyv.platformCore.authentication;

namespace platformCore.authentication;

/// <summary>Logs in to a session with a name and a password. Why the server refused them is in <see cref="TrellSession.Authentication"/>.</summary>
public sealed class AuthenticateDigest(TrellSession session, string username, string password) : FailableCommand
{
    protected override IEnumerator execute()
    {
        var login = session.LogIn(new DigestAuthenticator(), new DigestCredentials { Username = username, Password = password });
        yield return login;
        Outcome = login.Status().Succeeded && !login.Result ? CoreErrors.UNEXPECTED_EXCEPTION : login.Status();
    }
}
