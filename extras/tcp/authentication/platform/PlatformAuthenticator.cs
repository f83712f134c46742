/*
 * Runs the platform login after the base class has checked session and credentials: it announces
 * the type, waits for the token request, sends the token and stores the server's result in the
 * session.
 */
using zyv.core.trellServer.authentication.platform.incoming;
using zyv.core.trellServer.authentication.platform.outgoing;
using zyv.core.trellServer.messages;

namespace zyv.core.trellServer.authentication.platform;

/// <summary>Logs in with the token that the platform service has given the player.</summary>
public sealed class PlatformAuthenticator : BaseTrellAuthenticator<IPlatformCredentials>
{
    public const string AuthType = "platform";

    protected override string authType => AuthType;

    protected override bool authenticate(TrellSession session, IPlatformCredentials credentials)
    {
        session.Write(Outgoing.StartAuthentication(AuthType));
        var answer = waitForMessage<RequestAuthToken>(session);
        // The wait also ends on a login result; then no token is sent, and that result stands.
        if (answer is RequestAuthToken)
        {
            session.Write(new AuthenticateWithPlatformToken(credentials.Token));
            answer = waitForMessage<AuthenticationResultMessage>(session);
        }
        session.Authentication = AuthenticationResult.FromMessage(answer);
        return session.Authentication.Succeeded;
    }
}
