using zyv.core.trellServer;
using zyv.core.trellServer.authentication;

namespace zyv.platformCore.authentication;

/// <summary>Logs in without making a frame wait. A login that is stopped closes its session, where its thread would go on reading.</summary>
internal static class SessionLogin
{
    public static BlockingWork<bool> LogIn(this TrellSession session, ITrellAuthenticator authenticator, ICredentials credentials) =>
        new(() => Authenticate(session, authenticator, credentials), giveUp: () => session.Close(TrellSession.DisconnectReasons.Timeout));

    private static bool Authenticate(TrellSession session, ITrellAuthenticator authenticator, ICredentials credentials)
    {
        // Between two attempts nobody reads, and so nobody has mended it.
        if (session.Reconnecting)
            session.AttemptReconnect();
        return authenticator.Authenticate(session, credentials);
    }
}
